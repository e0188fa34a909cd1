/*
 * Draws the top of the feed: the child's name, the filter button with its count, and a row that
 * tells the time of the last update and loads the feed anew when pressed. It keeps no state;
 * values and actions come from useHomeFeed through the props, so a press changes the hook's state
 * and the new values come back down.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { getActiveFilterCount } from '../feedRequest';
import type { useHomeFeed } from './useHomeFeed';

const { navy, lighterGrey, white } = baseStylesV2.baseColor.neutral;

/**
 * Taken from the hook's return type, so a member renamed there fails to compile here. The import
 * is for types only and adds nothing at run time.
 */
type FeedHeadProps = Pick<
  ReturnType<typeof useHomeFeed>,
  'firstName' | 'filterData' | 'setIsFilterVisible' | 'lastUpdated' | 'startAnew'
>;

/** Whose feed it is, how it is filtered and how old it is. */
export function FeedHead({ firstName, filterData, lastUpdated, ...feed }: FeedHeadProps) {
  // The count decides label, colours and badge together. The default filter with its three types
  // already gives 3; 0 needs no type and no date. The badge tests count > 0 because a bare 0 would
  // be rendered as text outside a text element.
  const count = getActiveFilterCount(filterData);
  return (
    <View>
      <View style={styles.row}>
        <StyledText h2 role="heading" style={styles.title}>
          {`${firstName}'s Activities`}
        </StyledText>
        <Touch
          label={count ? `${t('common.filters')}, ${count}` : t('common.filters')}
          style={[styles.filter, { backgroundColor: count ? navy : lighterGrey }]}
          onPress={() => feed.setIsFilterVisible(true)}
        >
          <Icon set="material" name="filter-list" size={24} color={count ? white : navy} />
          {count > 0 && (
            <View style={[styles.badge, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
              <StyledText style={styles.count}>{count}</StyledText>
            </View>
          )}
        </Touch>
      </View>
      <Touch style={[styles.row, styles.refresh]} onPress={() => void feed.startAnew()}>
        <Icon set="material" name="arrow-downward" size={40} color={SharedConfig.Colors.primaryColor} />
        <View style={styles.title}>
          <StyledText h4>{t('common.homeFeedP2RText')}</StyledText>
          <StyledText caption>{t('common.lastUpdated', { dateTime: lastUpdated })}</StyledText>
        </View>
      </Touch>
    </View>
  );
}

/**
 * In the refresh row the later style wins, so its vertical padding is 8 instead of 12. The badge
 * is lifted 4 over the button's corner, and minWidth lets it grow with a longer number.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingVertical: 12 },
  title: { flex: 1 },
  filter: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: white, ...baseStylesV2.font.h9 },
  refresh: {
    borderTopWidth: 2,
    borderBottomWidth: 1,
    borderColor: baseStyles.platinumColor,
    paddingVertical: 8,
  },
});
