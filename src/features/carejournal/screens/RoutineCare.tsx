/*
 * Draws one day of care as a scrolling page: the child's tags, then a group for each kind with its
 * entries. The page object from `useCareJournal` brings the activities and the publishing rules;
 * the entries are filtered by those rules first, and what is left decides between the groups and
 * the empty state. Both the scroll view and the empty state ask for the data again through the
 * same `reload`.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { CareJournalIconList } from '../../../kit/carejournal/CareJournalIconList';
import { CareJournalTags } from '../../../kit/carejournal/CareJournalTags';
import { CustomScrollView } from '../../../kit/lists/CustomScrollView';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { discColour } from '../careJournalColours';
import { kinds, type Kind } from '../kinds';
import { filterCJData } from '../publishing';
import type { CareJournalActivity } from '../types';
import type { CareJournalPage } from './useCareJournal';
import { EntryBlock, NapBlock } from './EntryBlock';

/**
 * Functions rather than texts, so that `t` runs when a group is drawn and not once when the module
 * loads. The `Record` type makes the compiler ask for a caption as soon as a new group is added to
 * `Kind`.
 */
const captions: Record<Kind['group'], () => string> = {
  milkData: () => t('careJournal.pastMilkFeeds', { defaultValue: 'Past Milk Feeds:' }),
  solidData: () => t('careJournal.pastSoldFeeds', { defaultValue: 'Past Solid Feeds:' }),
  diaperData: () => t('careJournal.pastDiaperChanges', { defaultValue: 'Past diaper changes:' }),
  napData: () => t('careJournal.pastNapTimes', { defaultValue: 'Past Nap changes:' }),
};

/** What was done for the child on one day, by kind. */
export function RoutineCare({ page }: { page: CareJournalPage }) {
  const { activities, publishing, childTags, state, reload } = page;
  // A kind without entries keeps its place here, so that its group can say that there is no data.
  const groups = kinds.map(kind => ({ kind, entries: filterCJData(activities[kind.group], publishing) }));
  // Counted after filtering: a day whose entries are all held back looks like an empty one. The
  // state matters as well, since `useCareJournal` reports 'loading' while it isn't known whether
  // the child has gone home, and the entries it already holds must stay hidden until then. With 0
  // and 3 entries in two groups, both show if the state is 'known', neither if it is 'loading'.
  const hasEntries = state === 'known' && groups.some(({ entries }) => entries.length);
  return (
    <CustomScrollView
      style={styles.page}
      contentContainerStyle={hasEntries ? styles.content : styles.whole}
      onPageChangeCB={reload}
    >
      {hasEntries ? (
        <>
          {childTags.length > 0 && (
            <View style={styles.tags}>
              {childTags.map(({ id, label }) => (
                <CareJournalTags key={id} name={label} />
              ))}
            </View>
          )}
          {groups.map(({ kind, entries }) => (
            <Group key={kind.id} kind={kind} entries={entries} page={page} />
          ))}
        </>
      ) : (
        <EmptyList state={state} onRetry={reload} style={styles.whole}>
          <StyledText style={styles.toBeAdded}>{t('careJournal.toBeAdded')}</StyledText>
        </EmptyList>
      )}
    </CustomScrollView>
  );
}

/**
 * `entries` are the filtered ones. `page.activities` still holds the whole day, so a group must
 * not read its entries from there.
 */
interface GroupProps {
  kind: Kind;
  entries: CareJournalActivity[];
  page: CareJournalPage;
}

/**
 * The heading shows in either case; below it stands the caption with its entries, or the text for
 * no data.
 */
function Group({ kind, entries, page }: GroupProps) {
  // Both blocks are given the same props, so only the component differs. The capital letter is
  // needed: JSX would take a lower-case name for a built-in element.
  const Block = kind.group === 'napData' ? NapBlock : EntryBlock;
  return (
    <View style={styles.group}>
      <View style={styles.head}>
        <CareJournalIconList iconName={kind.icon} iconColor={discColour()} />
        <StyledText role="heading" style={styles.name}>
          {kind.name}
        </StyledText>
      </View>
      <StyledText style={entries.length ? styles.caption : styles.pending}>
        {entries.length ? captions[kind.group]() : t('careJournal.noDataText', { defaultValue: 'No data' })}
      </StyledText>
      {entries.map(entry => (
        <Block key={entry.id} entry={entry} kind={kind} users={page.activities} />
      ))}
    </View>
  );
}

const { font, baseColor } = baseStylesV2;
const { neutral } = baseColor;

/**
 * `whole` is used twice, on the scroll content and on the empty state inside it. Both have to grow
 * for the empty state to fill the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  whole: { flexGrow: 1, backgroundColor: neutral.lightestGrey },
  // The last entry can be scrolled clear of the add button.
  content: { paddingHorizontal: 16, paddingBottom: 90 },
  toBeAdded: { ...font.h6, color: neutral.grey, textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 12 },
  group: { paddingVertical: 14, gap: 8, borderTopWidth: 1, borderTopColor: neutral.lighterGrey },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { ...font.h6, color: neutral.darkestGrey },
  caption: { ...font.h8, color: neutral.darkestGrey },
  pending: { ...font.h10, color: neutral.darkGrey },
});
