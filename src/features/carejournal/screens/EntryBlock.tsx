/*
 * Draws one journal entry as a time beside lines of text: what happened, who added it, and any
 * edit or remark. EntryBlock makes one row of an entry and NapBlock makes two; both rest on Row
 * for the layout and on Changes for the last lines. A nap hands Changes to its second row only, so
 * its edit and remark appear once.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import {
  clockText,
  getActivityTypeValue,
  getAddedUserName,
  getNapDetails,
  quantityText,
} from '../activityTexts';
import type { Kind } from '../kinds';
import type { CareJournalActivities, CareJournalActivity } from '../types';
import { ExpandableText } from './ExpandableText';

interface BlockProps {
  entry: CareJournalActivity;
  kind: Kind;
  /** Who may have written it. */
  users: CareJournalActivities;
}

/** The parents' own entries stand out from the staff's. */
const ownColour = ({ fk_parent_user }: CareJournalActivity) =>
  fk_parent_user ? { color: baseColor.status.information } : undefined;

/**
 * Leaves out kind, as the callers have already turned the entry into time and text.
 */
interface RowProps extends Omit<BlockProps, 'kind'> {
  time: string;
  text: string;
  children?: ReactNode;
}

/**
 * ownColour comes last in each style list because later styles win. For a staff entry it gives
 * undefined, which leaves the usual colour.
 */
const Row = ({ entry, users, time, text, children }: RowProps) => (
  <View style={styles.row}>
    <StyledText style={[styles.text, styles.time, ownColour(entry)]}>{time}</StyledText>
    <View style={styles.lines}>
      <StyledText style={[styles.text, ownColour(entry)]}>{` - ${text}`}</StyledText>
      <StyledText style={[styles.name, ownColour(entry)]}>
        {`   Added By: ${getAddedUserName(entry, users)}`}
      </StyledText>
      {children}
    </View>
  </View>
);

/**
 * The !! turns an empty remark into false; a bare empty string would land in Row's View, and React
 * Native accepts text only inside a text component.
 */
function Changes({ entry, users }: Omit<BlockProps, 'kind'>) {
  const editor = getAddedUserName(entry, users, 'edit');
  // An empty result drops the ' at ' part and leaves only the editor's name.
  const editedAt = formatDate(entry.updated_at, 'hh:mm A');
  return (
    <>
      {!!entry.updated_by && (
        <StyledText style={[styles.name, ownColour(entry)]}>
          {`   Edited By: ${editor}${editedAt && ` at ${editedAt}`}`}
        </StyledText>
      )}
      {!!entry.remarks && (
        <ExpandableText text={entry.remarks} style={[styles.name, styles.remark, ownColour(entry)]} />
      )}
    </>
  );
}

/**
 * Nothing is put between the activity and its quantity, so any space has to come from those two
 * texts.
 */
export const EntryBlock = ({ entry, kind, users }: BlockProps) => (
  <Row
    entry={entry}
    users={users}
    time={clockText(entry.activity_time)}
    text={getActivityTypeValue(entry, kind) + quantityText(entry, kind)}
  >
    <Changes entry={entry} users={users} />
  </Row>
);

/** A nap from its end back to its start, as the whole day is told. */
export const NapBlock = ({ entry, users }: BlockProps) => (
  <>
    <Row
      entry={entry}
      users={users}
      time={getNapDetails(entry, 'nap_end_time')}
      text={t('careJournal.napEnd')}
    />
    <Row
      entry={entry}
      users={users}
      time={getNapDetails(entry, 'nap_start_time')}
      text={t('careJournal.napStart')}
    >
      <Changes entry={entry} users={users} />
    </Row>
  </>
);

const { font, baseColor } = baseStylesV2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  time: { minWidth: 64 },
  lines: { flex: 1, gap: 2 },
  text: { ...font.h8, color: baseColor.neutral.darkestGrey },
  name: { ...font.h10, fontStyle: 'italic', color: baseColor.neutral.darkGrey },
  remark: { marginLeft: 12 },
});
