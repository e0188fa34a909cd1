/*
 * Lists the teachers' notes page by page, each with its time, message, items, sender and a button
 * to confirm that it was read. The props are split in two: `requests` is the data, and everything
 * else stays together as `page`, which serves the list for paging and the button for its state.
 * The button is left out once the note carries `fk_ack_user` or its id was acknowledged on this
 * visit, and it is disabled while that note is being sent.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CareJournalIconList } from '../../../kit/carejournal/CareJournalIconList';
import { PagedList } from '../../../kit/lists/PagedList';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { discColour } from '../careJournalColours';
import type { ParentNote } from '../types';
import type { CareJournalPage } from './useCareJournal';

/** The clock of the teacher who wrote it, wherever the phone is. */
const writtenAt = (time = '') => formatDate(time.slice(0, 19), 'DD/MM/YYYY hh:mm A');

/** What the teachers ask the parents for, newest first. */
export const Requests = ({ requests = [], ...page }: CareJournalPage['requests']) => (
  <PagedList
    data={requests}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item: note }) => (
      <View style={styles.request}>
        <View style={styles.head}>
          <CareJournalIconList iconName="NOTE" iconColor={discColour()} />
          <StyledText style={styles.text}>{writtenAt(note.created_at)}</StyledText>
        </View>
        <ReplenishNote note={note} />
        <StyledText style={styles.sender}>{`Sent By: ${note.createdUserName ?? ''}`}</StyledText>
        {!note.fk_ack_user && !page.isAcknowledged(note.id) && (
          <CommonButton
            type="primary"
            textBold
            buttonHeight={baseStyles.textFieldHeight}
            name={t('careJournal.iHaveReadThis')}
            disabled={page.isSending(note.id)}
            handleClick={() => void page.acknowledgeNote(note.id)}
          />
        )}
      </View>
    )}
    contentContainerStyle={styles.content}
    tabIndex={0}
    empty={<StyledText style={styles.none}>{t('careJournal.noRequests')}</StyledText>}
    emptyStyle={styles.empty}
    paging={page}
  />
);

/**
 * Shows the message first, then one bullet per item. The index is the key because two items may
 * read the same, and the lines hold no state that could end up on the wrong one.
 */
function ReplenishNote({ note: { message, replenishItems = [], other_notes } }: { note: ParentNote }) {
  // A missing or empty description turns into an empty array, which `flatMap` flattens away, so no
  // bare bullet appears: "Wipes", "" and "Milk" give two items.
  const items = replenishItems.flatMap(({ description }) => description || []);
  // `flatMap` has made a new array, so this push leaves the note's own list as it was. The free
  // text comes last, after the listed items.
  if (other_notes) items.push(`${t('careJournal.others')}: ${other_notes}`);
  return (
    <>
      {!!message && <StyledText style={styles.text}>{message}</StyledText>}
      {items.map((item, index) => (
        <StyledText key={index} style={styles.text}>{`• ${item}`}</StyledText>
      ))}
    </>
  );
}

const { font, baseColor } = baseStylesV2;
const { neutral } = baseColor;

/**
 * `flexGrow` on `content` lets a short list fill the height that there is, while a long one can
 * still grow past it and scroll.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16 },
  request: { gap: 8, paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: neutral.lighterGrey },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...font.h8, color: neutral.darkestGrey },
  sender: { ...font.h10, fontStyle: 'italic', color: neutral.darkGrey },
  empty: { flexGrow: 1 },
  none: { ...font.h6, color: neutral.grey, textAlign: 'center' },
});
