/*
 * Shows a year's statements as a striped list in which a tap opens one into its bills. The year,
 * the months and the open month belong to the page, so this component only draws them and passes
 * taps back. The calendar button serves as a year display: it is disabled, its date callback does
 * nothing, and the arrows step by one year. For the current year the right arrow gets false
 * instead of a handler, so there is no stepping into the future.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CalendarButton } from '../../../kit/calendar/CalendarButton';
import { Icon } from '../../../kit/Icon';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { money } from '../money';
import { titleMonth } from '../statement';
import { AmountRow } from './AmountRow';
import { StatementDocuments } from './StatementDocuments';
import type { StatementPage } from './useStatement';

/** The statements of one year; each opens into its bills. */
export const StatementHistory = ({ page }: { page: StatementPage }) => (
  <ScrollView
    style={styles.page}
    tabIndex={0}
    refreshControl={<RefreshControl refreshing={page.isRefreshing} onRefresh={page.reload} />}
  >
    <View style={styles.year}>
      <CalendarButton
        disabled
        format="YYYY"
        date={String(page.year)}
        onDateChange={() => {}}
        onLeftArrowClicked={() => page.stepYear(-1)}
        onRightArrowClicked={!page.isThisYear && (() => page.stepYear(1))}
      />
    </View>
    {page.months.map((month, place) => {
      // The date is a month's identity: it goes into the key, is what toggleMonth receives and is
      // compared with openMonth. Two statements with one date would open together.
      const date = month.date ?? '';
      // openMonth is a single value, so months with different dates can't be open at once. The
      // bills are mounted only while their month is open.
      const isOpen = page.openMonth === date;
      return (
        <View key={date || place} style={place % 2 ? styles.odd : styles.even}>
          <Touch aria-expanded={isOpen} style={styles.month} onPress={() => page.toggleMonth(date)}>
            <View style={styles.title}>
              <StyledText style={styles.name}>
                {t('statementOfAccounts.asOf', { date: titleMonth(date) })}
              </StyledText>
              <Icon
                set="material"
                name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
                size={25}
                color={baseStyles.darkBlue}
              />
            </View>
            <AmountRow label={t('statementOfAccounts.totalBalance')} value={money(month.totalDue)} />
          </Touch>
          {isOpen && (
            <View style={styles.bills}>
              <StatementDocuments page={page} period={month} />
            </View>
          )}
        </View>
      );
    })}
    {!page.months.length && (
      <EmptyList state={page.state} onRetry={page.reload}>
        {t('statementOfAccounts.documentsAreNotAvailableForTheYear')}
      </EmptyList>
    )}
  </ScrollView>
);

const { neutral } = baseStylesV2.baseColor;

/**
 * even and odd follow the place counted from 0, so the first statement is white and the second
 * grey.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: neutral.white },
  year: { alignItems: 'center', paddingVertical: 12 },
  even: { backgroundColor: neutral.white },
  odd: { backgroundColor: neutral.lightestGrey },
  month: { gap: 6, paddingHorizontal: 20, paddingVertical: 14 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { ...baseStylesV2.font.h6, color: neutral.darkestGrey },
  bills: { borderTopWidth: 0.3, borderColor: neutral.grey },
});
