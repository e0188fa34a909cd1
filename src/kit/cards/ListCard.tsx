/*
 * Draws one pressable row with an avatar, a name, optional lines of detail and a remark under the
 * whole row. ListCard lays out the row and leaves two parts to helpers: VerificationMark turns a
 * translated status into a coloured icon, and Validity builds one sentence from up to three
 * pieces. The row keeps no state; a press goes straight to the caller's onPress. Optional parts
 * are left out when their text is missing or empty, so the row needs no placeholder values.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '../base/Touch';
import { Icon } from '../Icon';
import { AvatarNavigator } from '../pictures/AvatarNavigator';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2 } from '../theme';

const { status, neutral } = baseStylesV2.baseColor;

export interface ListCardProps {
  title: string;
  /**
   * Handed to the avatar together with the title, which is its text.
   */
  thumbnailURL?: string | null;
  subTitle?: string;
  secondSubtitle?: string;
  /**
   * Has an effect only together with secondSubtitle, because the mark is drawn inside that line.
   */
  isShowExclamationMark?: boolean;
  /** One of the translated statuses. */
  guardianStatus?: string;
  /**
   * Must be the translator that produced guardianStatus, in the same language, since the two are
   * compared as finished text.
   */
  t?: (key: string) => string;
  validityDates?: {
    isActive?: boolean;
    validityStatus?: string;
    validityType?: string;
    validityDate?: string;
  };
  /**
   * Stands below the row and spans the card, not just the column of texts.
   */
  remarkText?: string;
  onPress: () => void;
  /**
   * Blocks the press and also removes the chevron, so the row doesn't look as if it led somewhere.
   */
  disabled?: boolean;
  testID?: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  secondSubtitleStyle?: StyleProp<TextStyle>;
  remarkTextStyle?: StyleProp<TextStyle>;
  customListItemStyle?: StyleProp<ViewStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * Tells three cases apart: verified gives a check, rejected an error icon in the error colour, and
 * any other status the same error icon in the draft colour. No status gives no mark.
 */
function VerificationMark({ guardianStatus, t }: Pick<ListCardProps, 'guardianStatus' | 't'>) {
  if (!guardianStatus) return null;
  // Without t the right side is undefined, which no non-empty status equals, so the mark falls
  // through to the draft colour.
  if (guardianStatus === t?.('common.verifiedByStaff')) {
    return <Icon set="material" name="check-circle" color={status.success} />;
  }
  const isRejected = guardianStatus === t?.('common.rejectedByStaff');
  return <Icon set="material" name="error" color={isRejected ? status.error : status.draft} />;
}

/**
 * Nests the type inside the outer text so that it flows on one line but keeps its own colour.
 * "Active", "until" and "5 Jan 2026" become "Active until 5 Jan 2026"; the spaces belong to the
 * type, so without it the status and the date touch.
 */
function Validity({
  isActive,
  validityStatus,
  validityType,
  validityDate,
}: NonNullable<ListCardProps['validityDates']>) {
  // Colours the status and the date; the type in between keeps the draft colour even when this one
  // is the error colour.
  const color = isActive ? status.draft : status.error;
  return (
    <StyledTextV2 h8 style={{ color }}>
      {validityStatus}
      {!!validityType && (
        <StyledTextV2 h8 style={{ color: status.draft }}>{` ${validityType} `}</StyledTextV2>
      )}
      {validityDate}
    </StyledTextV2>
  );
}

/** A row of a list of people. */
export function ListCard({
  title,
  subTitle,
  secondSubtitle,
  validityDates,
  remarkText,
  disabled,
  ...props
}: ListCardProps) {
  // The double negations below turn an empty string into false, because React Native doesn't
  // accept bare text directly inside a View.
  return (
    <Touch
      testID={props.testID}
      disabled={disabled}
      onPress={props.onPress}
      style={[styles.card, props.customContainerStyle]}
    >
      <View style={[styles.row, props.customListItemStyle]}>
        <AvatarNavigator
          image_url={props.thumbnailURL}
          avathar_text={title}
          customHeight={50}
          customWidth={50}
          customFontSize={30}
          useFirstLetter
        />
        <View style={styles.texts}>
          <View style={styles.line}>
            <StyledTextV2 h7 style={[styles.title, props.titleStyle]}>
              {title}
            </StyledTextV2>
            <VerificationMark guardianStatus={props.guardianStatus} t={props.t} />
          </View>
          {!!subTitle && (
            <StyledTextV2 h8 style={[styles.grey, props.subTitleStyle]}>
              {subTitle}
            </StyledTextV2>
          )}
          {!!secondSubtitle && (
            <View style={styles.line}>
              {props.isShowExclamationMark && (
                <Icon set="material" name="error" color={baseStyles.darkRed} style={styles.exclamation} />
              )}
              <StyledTextV2 h8 style={[styles.grey, props.secondSubtitleStyle]}>
                {secondSubtitle}
              </StyledTextV2>
            </View>
          )}
          {validityDates && <Validity {...validityDates} />}
        </View>
        {!disabled && <Icon set="community" name="chevron-right" size={30} color={neutral.navy} />}
      </View>
      {!!remarkText && (
        <StyledTextV2 h8 style={[styles.remark, props.remarkTextStyle]}>
          {remarkText}
        </StyledTextV2>
      )}
    </Touch>
  );
}

/**
 * The title and the grey texts may shrink, so a long name wraps within its line and leaves room
 * for the mark beside it.
 */
const styles = StyleSheet.create({
  card: {
    padding: 10,
    borderRadius: 5,
    borderBottomWidth: 0.2,
    borderBottomColor: baseStyles.textGreyColor,
    backgroundColor: neutral.white,
  },
  row: { minHeight: 80, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginLeft: 15 },
  line: { flexDirection: 'row', alignItems: 'center' },
  exclamation: { marginRight: 5 },
  title: { paddingRight: 5, flexShrink: 1 },
  grey: { color: 'grey', flexShrink: 1 },
  remark: { paddingHorizontal: 5, paddingBottom: 5 },
});
