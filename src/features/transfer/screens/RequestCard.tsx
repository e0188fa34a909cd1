/*
 * Draws one request as a card with a status chip, a grid of facts and a button. The chip comes
 * from `chipOf`, while the facts and the next step come from the caller, so the card itself makes
 * no difference between transfers and withdrawals. `dayOf` turns a time into a day for display.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_PICKER } from '../../../core/constants/app';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { chipOf, type NextStep } from '../requests';
import type { TransferDraft, WithdrawalDraft } from '../types';
import { factStyles } from './factStyles';

/**
 * Null, undefined and '' all give '', so `formatDate` is called only with a time.
 */
export const dayOf = (time?: string | null): string => (time ? formatDate(time, DATE_PICKER) : '');

interface Props {
  draft: TransferDraft | WithdrawalDraft;
  /**
   * The titles are translation keys. They serve as React keys as well, so no two facts of a card
   * may have the same title.
   */
  facts: [title: string, value: string | undefined][];
  /**
   * Without it the card has no button, and `onPress` is never called.
   */
  next?: NextStep;
  disabled?: boolean;
  onPress: () => void;
}

/** One request: how it stands, its facts two to a row, and what the parent can do about it. */
export function RequestCard({ draft, facts, next, disabled, onPress }: Props) {
  // When there is no chip, its label goes, too. `chip.color` is not a colour but a key into the
  // theme's `status` colours.
  const chip = chipOf(draft);
  return (
    <View style={styles.card}>
      {chip && (
        <View>
          <StyledText style={factStyles.label}>{t('transferAndWithdraw.requestStatus')}</StyledText>
          <View style={[styles.chip, { backgroundColor: status[chip.color] }]}>
            <StyledText style={[styles.chipText, { color: SharedConfig.Colors.secondaryTextColor }]}>
              {chip.text}
            </StyledText>
          </View>
        </View>
      )}
      <View style={styles.facts}>
        {facts.map(([title, value]) => (
          <InfoBox
            key={title}
            style={styles.fact}
            title={t(title)}
            desc={value}
            headerStyle={factStyles.label}
            descStyle={factStyles.value}
          />
        ))}
      </View>
      {next && <CommonButton type="secondary" name={next.label} disabled={disabled} handleClick={onPress} />}
    </View>
  );
}

const { neutral, status } = baseStylesV2.baseColor;

/**
 * A fact takes half the width, so five facts fill three rows. The space between the columns is
 * padding inside the fact: a column gap would push two halves past the full width and wrap each
 * onto its own row.
 */
const styles = StyleSheet.create({
  card: {
    gap: 16,
    padding: 20,
    backgroundColor: neutral.white,
    boxShadow: `0 1px 3px ${baseStyles.shadowColor}`,
  },
  chip: { alignSelf: 'flex-start', borderRadius: 14, paddingHorizontal: 14, paddingVertical: 5 },
  chipText: { fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size14 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  fact: { width: '50%', paddingRight: 10 },
});
