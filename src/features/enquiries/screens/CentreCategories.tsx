/*
 * Loads the centre's categories and draws them as rows, followed by a retry after a failure, a
 * link to the active chats if there are some, and the card that confirms a new chat. The
 * categories come first, because the names derived from them decide which chats are asked for. A
 * press on a high-touch row goes to `useStartChat`; its `isAsking` shows the card, and `proceed`
 * or `cancel` answers it.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { getChildName } from '../../../core/children';
import type { ChildRelation } from '../../../core/types';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useActiveChats } from '../../chat/useActiveChats';
import { highTouchNamesOf, useCategories } from '../../chat/useCategories';
import { listedCategories } from '../categories';
import { useStartChat } from '../useStartChat';
import { CategoryRows } from './CategoryRows';

/** What a child's own centre offers, and the chats that there are. */
export function CentreCategories({ child }: { child: ChildRelation }) {
  const navigation = useNavigation();
  const { state, data, reload } = useCategories();
  // Without data this stays empty-handed rather than an empty list, so "not known yet" differs
  // from "no chat topics", which is what a centre without `parentInteraction` gives.
  const chatNames = data && (data.parentInteraction ? highTouchNamesOf(data) : []);
  const chats = useActiveChats(chatNames).data ?? [];
  const chat = useStartChat(child);
  // All hooks have to run above this return, or their order would change between renders. A
  // failure doesn't stop here: the rows are still drawn, with the retry beneath them.
  if (state === 'loading' || chat.isOpening) return <FlatListLoader isVisible />;
  return (
    <>
      <CategoryRows categories={listedCategories(data, !!child.child.currentClass)} onChat={chat.start} />
      {state === 'failed' && <EmptyList state={state} onRetry={reload} />}
      {chats.length > 0 && (
        <Touch style={styles.chats} onPress={() => navigation.navigate('ActiveChats')}>
          <StyledText style={styles.link}>{`${t('common.activeChats')} (${chats.length})`}</StyledText>
        </Touch>
      )}
      <ModalCard
        modalVisible={chat.isAsking}
        hasBorderRadius
        modalBackground
        title={t('common.startChat')}
        desc={t('common.startChatModalDescription', { name: getChildName(child) })}
        cancelButton={t('common.cancel')}
        secondaryClick={chat.cancel}
        confirmButton={t('common.proceed')}
        primaryClick={chat.proceed}
        onRequestClose={chat.cancel}
        handleModal={() => {}}
      />
    </>
  );
}

const styles = StyleSheet.create({
  chats: { alignSelf: 'center', minHeight: 44, justifyContent: 'center' },
  link: {
    ...baseStylesV2.font.h6,
    textDecorationLine: 'underline',
    color: baseStyles.darkBlue,
  },
});
