/*
 * Shows a child's name and the relationship side by side, with the days of validity below when
 * there is a first day. A pencil in the corner lets the logged-in user change the details.
 * `RelatedChildCard` lays out the rows, `Half` draws a label with its value, and `isOver` decides
 * whether the last day gets the error colour.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { now, readDate } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { StyledTextV2 } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';

const { neutral, status } = baseStylesV2.baseColor;

export interface RelatedChildCardProps {
  translate: Translate;
  childName: string;
  relationship: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Days as "DD MMMM YYYY". */
  validFrom?: string;
  /**
   * Shown only together with `validFrom`; alone it draws nothing.
   */
  validTo?: string;
  /** Offers the change. */
  isLoggedInUser?: boolean;
  /**
   * Called by the pencil, which appears on `isLoggedInUser` alone, so the two belong together.
   */
  editChildGuardianDetails?: () => void;
}

/**
 * Compared with the start of today, not with the present moment, so the last day itself still
 * counts: "02 March 2020" is over from 3 March on.
 */
const isOver = (day: string) => readDate(day, 'DD MMMM YYYY').isBefore(now().startOf('day'));

/** A child and what a parent or guardian is to it. */
export function RelatedChildCard({ translate: t, validFrom, validTo, ...props }: RelatedChildCardProps) {
  return (
    <View style={[styles.card, props.containerStyle]}>
      <View style={styles.row}>
        <Half label={t('accountAndSettings.relatedChild')} text={props.childName} />
        <Half label={t('accountAndSettings.relationship')} text={props.relationship} />
        {props.isLoggedInUser && (
          <Touch
            label={`${t('common.edit')} ${props.childName}`}
            style={styles.edit}
            onPress={props.editChildGuardianDetails}
          >
            <Icon set="community" name="pencil" size={20} color={SharedConfig.Colors.primaryTextColor} />
          </Touch>
        )}
      </View>
      {!!validFrom && (
        <View style={styles.row}>
          <Half label={t('common.validFrom')} text={validFrom} />
          {!!validTo && (
            <Half
              label={t('common.validTo')}
              text={validTo}
              color={isOver(validTo) ? status.error : undefined}
            />
          )}
        </View>
      )}
    </View>
  );
}

const Half = ({ label, text, color }: { label: string; text: string; color?: string }) => (
  <View style={styles.half}>
    <StyledTextV2 h8 style={styles.label}>
      {label}
    </StyledTextV2>
    <StyledTextV2 h7 style={{ color }}>
      {text}
    </StyledTextV2>
  </View>
);

/**
 * `edit` takes the pencil out of the row's flow, so the two halves keep their widths with or
 * without it.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 15, gap: 12 },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1, gap: 4 },
  label: { color: neutral.darkGrey },
  edit: { position: 'absolute', top: 0, right: 0 },
});
