/*
 * Asks for the check-in and check-out times that a day lacks, for a child or for the user as
 * staff. The exported component only sets a key; the inner one gets its rows and handlers from
 * useMissingCheckinCheckout and draws one MultipleCheckinCheckout per row. Picks and reasons flow
 * from the rows back into that hook, which also tells whether the record can be submitted. Closing
 * goes through the hook as well, not straight to the caller's callback.
 */
import { StyleSheet } from 'react-native';
import { formatDate, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { getFullName } from '../../Utils';
import type { CheckInOutPair } from './AttendanceUtils';
import { CloseButton } from '../parts/CloseButton';
import { missingTexts, type Side } from './missingTimes';
import { MultipleCheckinCheckout } from './MultipleCheckinCheckout';
import { Reminder } from '../parts/Reminder';
import type { Named } from '../types';
import { useMissingCheckinCheckout } from './useMissingCheckinCheckout';

type ID = number | string;
/**
 * Callbacks may answer at once or with a promise.
 */
type Later<Reply> = Reply | Promise<Reply>;

export interface StaffEntryReply {
  data?: { addMissingCheckInOutForStaff?: { ID?: ID; status?: string } | null } | null;
}

/**
 * What a child's and a staff member's entry have in common. The child's adds childID, the staff
 * member's adds a reason.
 */
interface Entry {
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  fkCentre?: ID;
  attendanceType: Side;
}

export interface MissingCheckinCheckoutProps {
  /**
   * Null is accepted for a day whose records aren't there.
   */
  multipleCheckInOutData: CheckInOutPair[] | null;
  date?: DateValue;
  /** For the user's own record as a member of staff, not a child's. */
  updateStaffLeave?: boolean;
  childData?: { child?: (Named & { ID?: ID; currentLevel?: { fkCentre?: ID } | null }) | null } | null;
  fkCentre?: ID;
  /** The sides that are marked as required: "check_in", "check_out". */
  requiredFieldList?: string[];
  t?: Translate;
  checkInOutUpdate?: (entry: Entry & { childID: ID }) => Later<{ data?: unknown } | null | undefined | void>;
  StaffcheckInOutUpdate?: (
    entry: Entry & { reason: string },
  ) => Later<StaffEntryReply | null | undefined | void>;
  /**
   * Takes the ID of a staff entry, of the kind that StaffEntryReply can carry.
   */
  verifyCheckInOutForStaff?: (
    of: { id: ID },
    status: 'verified',
  ) => Later<{ data?: { verifyCheckInOutForStaff?: string } | null } | null | undefined | void>;
  updateCheckInOutList?: () => unknown;
  closeCheckInOutModal: () => void;
  showRecordUpdatedMessage: () => void;
}

/**
 * The times that a day lacks. It is open for as long as the caller draws it; what was picked never passes to another
 * child or day.
 */
export const MissingCheckinCheckout = (props: MissingCheckinCheckoutProps) => (
  <UpdateMultipleCheckinCheckout
    key={`${props.childData?.child?.ID} ${formatDate(props.date, 'YYYY-MM-DD')}`}
    {...props}
  />
);

/**
 * Stands in when there are no rows, so that both pickers still appear, at index 0. One object
 * serves all renders and must not be mutated.
 */
const blank: CheckInOutPair = { checkIn: { time: '' }, checkOut: { time: '' } };

/**
 * Kept apart from the exported component because the key there remounts this one: a new child ID
 * or day discards the hook's state along with that of the rows.
 */
function UpdateMultipleCheckinCheckout(props: MissingCheckinCheckoutProps) {
  const { t, childData, updateStaffLeave } = props;
  const form = useMissingCheckinCheckout(props);
  const rows = form.checkInOutInfo;
  const day = formatDate(props.date, 'D MMM Y');
  // missingTexts gives three translation keys: the title for staff, the title for a child, and the
  // prompt. If it gives nothing, all three are undefined, the heading and prompt are left out, and
  // the sheet's label falls back to the day.
  const [ofStaff, ofChild, prompt] = missingTexts(rows) ?? [];
  const title =
    prompt &&
    t?.(updateStaffLeave ? ofStaff : ofChild, {
      childName: getFullName(childData?.child?.firstname, childData?.child?.lastname),
      date: day,
    });
  // Rows are keyed by index, so their order has to stay the same while the form is open, or a pick
  // would show up beside another row's record. Each row also gets the full list, which is still
  // empty when the blank row is drawn.
  return (
    <Sheet
      visible
      isTall
      label={title || day}
      backdropColor={baseStyles.overlayColor}
      onBack={form.close}
      contentStyle={styles.content}
    >
      <CloseButton onPress={form.close} />
      {!!title && (
        <StyledText h3 role="heading">
          {title}
        </StyledText>
      )}
      {!!prompt && <StyledText style={styles.prompt}>{t?.(prompt)}</StyledText>}
      <StyledText h4>{day}</StyledText>
      {(rows.length ? rows : [blank]).map((item, idx) => (
        <MultipleCheckinCheckout
          key={idx}
          item={item}
          idx={idx}
          multipleCheckInOutData={rows}
          updateCheckInOutInfo={form.updateCheckInOutInfo}
          updateReason={form.updateReason}
          t={t}
          updateStaffLeave={updateStaffLeave}
          date={props.date}
          requiredField={props.requiredFieldList}
        />
      ))}
      {form.hasEntries && (
        <Reminder text={t ? t('common.dataCannotBeEditted') : 'No edits while pending approval.'} />
      )}
      <CommonButton
        type="primary"
        name={t ? t('common.updateRecord') : 'Update Record'}
        disabled={!form.canSubmit}
        handleClick={form.submit}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  prompt: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
});
