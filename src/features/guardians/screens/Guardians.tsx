/*
 * Lists the parents and the registered guardians on one scrolling page. Both come from
 * `useGuardians`, each with its own state and reload, so one list can be shown while the other has
 * nothing to show yet. Guardians are drawn in groups by status, each under its own band. Adding
 * one takes two presses: the round button opens a notice, and its "continue" runs `addGuardian`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { FAB } from '../../../kit/buttons/FAB';
import { ListCard } from '../../../kit/cards/ListCard';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { guardianRow, parentRow } from '../guardianRows';
import { Bullets } from './Bullets';
import { Question } from './Question';
import { useGuardians } from './useGuardians';

export default function Guardians() {
  // `guardians` tells the state and whether there are any, while the cards are drawn from
  // `groups`. The two must agree: guardians that are in no group would leave just the heading.
  const { parents, guardians, groups, names, toast, isNoticeVisible, showNotice, ...handler } =
    useGuardians();
  // The sign for parents waits until guardians have left 'loading'. With both loading, the
  // guardians' sign stands alone; once guardians are 'known' and parents are not, the parents'
  // sign appears above them. Parents that are known but empty draw nothing, not even the title,
  // whereas an empty guardian list gets the explaining note. A parent without a user ID takes the
  // position in the list as key. Where `mayOpenParents` is false the parent cards still show but
  // cannot be pressed.
  return (
    <View style={styles.page}>
      <Header routeName={t('common.parentsAndGuardians')} backButton={handler.openMenu} />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={guardians.isReloading} onRefresh={handler.reload} />}
      >
        {parents.state === 'known' ? (
          parents.data?.length ? (
            <>
              <Title text={t('accountAndSettings.parents')} />
              {parents.data.map((parent, at) => (
                <ListCard
                  key={parent.user?.ID ?? at}
                  {...parentRow(parent, names.relationships)}
                  customContainerStyle={styles.row}
                  disabled={!handler.mayOpenParents}
                  onPress={() => handler.openParent(parent)}
                />
              ))}
            </>
          ) : null
        ) : (
          // One sign for both lists while they load.
          guardians.state !== 'loading' && <EmptyList state={parents.state} onRetry={parents.reload} />
        )}
        {guardians.state !== 'known' ? (
          <EmptyList state={guardians.state} onRetry={guardians.reload} />
        ) : !guardians.data?.length ? (
          <View style={styles.note}>
            <Bullets texts={[t('guardian.emptyGuardianText1'), t('guardian.emptyGuardianText2')]} />
            <StyledTextV2 h8 style={styles.centred}>
              {t('guardian.emptyGuardianText3')}
            </StyledTextV2>
          </View>
        ) : (
          <>
            <Title text={t('common.registeredGuardians')} />
            {groups.map(group => (
              <View key={group.status}>
                <StyledTextV2 h8 style={styles.band}>
                  {group.title}
                </StyledTextV2>
                {group.guardians.map(guardian => (
                  <ListCard
                    key={guardian.ID}
                    {...guardianRow(guardian, group, names)}
                    t={t}
                    remarkTextStyle={styles.remark}
                    customContainerStyle={styles.row}
                    onPress={() => handler.openGuardian(guardian)}
                  />
                ))}
              </View>
            ))}
          </>
        )}
      </ScrollView>
      <FAB addAction={() => showNotice(true)} />
      {toast && <ToastMessage {...toast} />}
      <Question
        isOpen={isNoticeVisible}
        title={t('common.notice')}
        desc={t('guardian.addGuardianInitPromptContent')}
        confirm={t('common.continue')}
        primaryClick={handler.addGuardian}
        onClose={() => showNotice(false)}
      />
    </View>
  );
}

/**
 * A constant may stand below its use here, because `Guardians` first reads it when it renders,
 * after the whole module has run.
 */
const Title = ({ text }: { text: string }) => (
  <StyledText h3 role="heading" style={styles.title}>
    {text}
  </StyledText>
);

/**
 * Must stay above `styles`, which reads both colours while the module loads.
 */
const { neutral, status } = baseStylesV2.baseColor;

/**
 * `flexGrow` lets the content fill a short page and still grow past the screen, where `flex: 1`
 * would tie it to the screen's height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  // The last row must not lie under the round button.
  content: { flexGrow: 1, paddingBottom: 100 },
  title: { paddingHorizontal: 15, paddingTop: 20, paddingBottom: 8 },
  band: { paddingHorizontal: 15, paddingVertical: 8, backgroundColor: neutral.lightestGrey },
  row: { borderRadius: 0, borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  remark: { color: status.error },
  note: { padding: 20, gap: 12 },
  centred: { marginTop: 12, textAlign: 'center' },
});
