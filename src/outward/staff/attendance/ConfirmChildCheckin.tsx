/*
 * Shows a child's name, a day and a time to be looked over, and runs verifyAction when the button
 * is pressed. isCheckIn picks the wording, and the translated texts have English fallbacks because
 * translate is optional. The button is disabled while useSave reports isVerifying. Verifying
 * doesn't call handleClose here, so it is for the host to turn visible off afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT } from '../../constants';
import { formatDate, now, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { getFullName } from '../../Utils';
import { CheckInStatusButton } from './CheckInStatusButton';
import { CloseButton } from '../parts/CloseButton';
import { Reminder } from '../parts/Reminder';
import { useSave } from '../parts/useSave';

const { DD_MMM_YYYY, HH_mm_ss } = DATE_TIME_FORMAT;

export interface ConfirmChildCheckinProps {
  visible: boolean;
  firstName?: string;
  lastName?: string;
  /** Today unless said. */
  date?: DateValue;
  /**
   * Left out, it counts as a check-out.
   */
  isCheckIn?: boolean;
  /** "HH:mm:ss" */
  checkInOutTime?: string;
  verifyAction?: () => unknown;
  handleClose: () => void;
  translate?: Translate;
}

/** Asks to verify one check-in or check-out, which can't be changed afterwards. */
export function ConfirmChildCheckin({ isCheckIn, translate: t, ...props }: ConfirmChildCheckinProps) {
  // The arrow lets verifyAction be missing: verify then has nothing to run, instead of failing on
  // an undefined function.
  const [verify, isVerifying] = useSave(() => props.verifyAction?.(), props.visible);
  const childName = getFullName(props.firstName, props.lastName);
  // These words come from constants and not from translate, even where they are put into a
  // translated title.
  const checkInOutText = isCheckIn ? KitConstants.CHECK_IN_TEXT : KitConstants.CHECK_OUT_TEXT;
  // Serves as the heading and as the label of the sheet. Without translate the parts are joined in
  // English word order.
  const title = t
    ? t('common.verifyCheckInOutMessage', { childName, checkInOutText })
    : `Verify ${childName} ${checkInOutText}`;
  // When translate is missing, the optional call gives undefined and ?? takes the English text. An
  // empty translation would be kept.
  const timeLabel = isCheckIn
    ? (t?.('common.checkInTime') ?? 'Check In Time')
    : (t?.('common.checkOuttime') ?? 'Check Out Time');
  // Drops whatever the sheet or the close button passes along, so handleClose gets no arguments.
  const close = () => props.handleClose?.();
  // The time comes in as "HH:mm:ss" and is turned into "h:mm A" for the picker, so 14:05:00
  // becomes 2:05 PM. The picker and both status buttons are passed as disabled, since this sheet
  // only confirms what was recorded.
  return (
    <Sheet
      visible={props.visible}
      isTall
      label={title}
      backdropColor={baseStyles.dimGray}
      onBack={close}
      contentStyle={styles.content}
      footer={
        <View style={styles.foot}>
          <Reminder
            text={t?.('common.warningTextConfirmModal') ?? 'The data cannot be edited after updated!'}
          />
          <CommonButton
            type="primary"
            name={t?.('common.verifyText') ?? 'Verify'}
            disabled={isVerifying}
            handleClick={() => void verify()}
          />
        </View>
      }
    >
      <CloseButton onPress={close} />
      <StyledText h3 role="heading">
        {title}
      </StyledText>
      <StyledText h4>{formatDate(props.date ?? now(), DD_MMM_YYYY)}</StyledText>
      <View style={styles.box}>
        <DateTimePicker
          pickerMode="time"
          pickerFomat={HH_mm_ss}
          pickerDisable
          showIcon
          baseColor={baseStyles.lightGray}
          labelText={timeLabel}
          dateTime={formatDate(props.checkInOutTime, 'h:mm A', HH_mm_ss)}
        />
        <View style={styles.row}>
          <CheckInStatusButton buttonType="temperature" disabled />
          <CheckInStatusButton disabled />
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  foot: { gap: 12 },
  box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 6, borderColor: baseStyles.borderColor },
  row: { flexDirection: 'row', justifyContent: 'space-around' },
});
