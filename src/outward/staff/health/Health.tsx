/*
 * Draws a figure with a child's injuries of a day, and under it either the form for a new injury
 * or the details of a chosen one. Health ties the form and the loaded data to the child; Form
 * takes its state and handlers from useHealth and picks the view by isAddingMode and
 * currentInjury. Records and injury types come in as props, while loads and saves go out through
 * callbacks, so the parent has to pass the results back in. Buttons varies its words and actions
 * by the check-in and attendance flags.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { STICKMAN_MARGIN } from '../../constants';
import { formatDate, now } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useOwned } from '../parts/useOwned';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { getFullName } from '../../Utils';
import { CheckboxDropdownWithoutModal } from '../parts/CheckboxDropdownWithoutModal';
import type { Choice, CheckboxChoice } from '../parts/ChoiceGrid';
import { useHealth } from './useHealth';
import { getInjuryInfo, type InjuryPoint, type InjuryRecord } from './HealthUtils';
import { RemarkField } from '../parts/RemarkField';
import { Stickman } from './Stickman';
import { TableText } from './TableText';
import type { Named } from '../types';

/**
 * Undefined is allowed, so a school that is not known can still be expressed.
 */
type SchoolId = number | string | undefined;

/**
 * One update concerns one child and either check-in or check-out, but can carry several injuries.
 * The injury type may be left out, whereas point and remarks are required, so an injury without a
 * remark needs an empty string.
 */
export interface InjuryUpdate {
  childId: number;
  type: 'check_in' | 'check_out';
  healthCheckDtos: { healthCheckType?: number | string; point: InjuryPoint; remarks: string }[];
}

export interface HealthProps {
  childId: number;
  date: string;
  /**
   * Can be the ID, a promise of it, or a function giving either. fetchInjuryTypes takes a settled
   * ID, so the other forms have to be resolved before that call.
   */
  schoolId: SchoolId | Promise<SchoolId> | (() => SchoolId | Promise<SchoolId>);
  userDetails: { me?: Named & { ID?: number } };
  t: Translate;
  /**
   * Both the object and its data may be absent.
   */
  health?: { data?: InjuryRecord[] | null } | null;
  injuryTypes?: Choice[] | null;
  fetchInjuryTypes: (of: { fkSchool: SchoolId }) => unknown;
  getHealthData: (of: { childId: number; date: string }) => unknown;
  updateInjury: (update: InjuryUpdate) => unknown;
  handleClose?: () => void;
  /**
   * Form and Buttons read the mode from what useHealth returns, not from this prop, so it can
   * affect the screen only by way of the hook.
   */
  isAddingMode?: boolean;
  /**
   * Together with isChildAttendance it picks the words of the buttons; see Buttons.
   */
  checkIn?: boolean;
  /** Approve and Decline both save the injury, as of the check-in or the check-out. */
  isChildAttendance?: boolean;
  /**
   * Replaces the usual height, 60% of the window. Because the fallback is ??, a 0 is taken as
   * given.
   */
  customHeight?: number;
  markedInjury?: InjuryPoint;
  selectedInjuryType?: CheckboxChoice;
  healthRemarks?: string;
  onStickmanSelectCB?: (point: { newInjuryPositionX: string; newInjuryPositionY: string }) => void;
  onInjuryTypeChangeCB?: (choice: CheckboxChoice) => void;
  onRemarksChangeCB?: (text: string, of: 'health') => void;
}

/** A child's injuries of a day, and the form for another. What is entered never passes to another child. */
export function Health(props: HealthProps) {
  // A new child ID remounts Form and so drops its state. The health prop belongs to the parent and
  // is untouched by a remount, which is why it is tied to the child separately.
  return <Form key={props.childId} {...props} health={useOwned(props.childId, props.health)} />;
}

function Form(props: HealthProps) {
  const { t } = props;
  const { height, width } = useWindowDimensions();
  // Takes off the margin on both sides: with a margin of 16, a window 390 wide leaves 358. The
  // content style pads by the same constant, so the tables fit exactly; change both together.
  const contentWidth = width - 2 * baseStyles.defaultMarginWidth;
  const form = useHealth(props);
  // These two choose what stands below the figure. Adding mode wins: the form shows even if an
  // injury is still chosen.
  const { isAddingMode, currentInjury } = form;
  // While an injury is being added the figure gets no current injury, so an earlier choice is not
  // presented beside the new mark. The form names the signed-in user and the time of the latest
  // render, but the details use the reporter and time stored with the injury. The buttons depend
  // on hasButtons alone, so they may stand without the form.
  return (
    <CustomKeyboard
      isScrollView
      keyboardVerticalOffset={100}
      keyboardStyle={{ height: props.customHeight ?? height * 0.6 }}
    >
      <View style={styles.figure}>
        <Stickman
          injuries={form.markers}
          currentInjury={isAddingMode ? undefined : currentInjury}
          width={form.side}
          height={form.side}
          onClick={form.onClickStickman}
          changeInjuryType={form.handleChangeInjuryType}
        />
      </View>
      <View style={styles.content}>
        {isAddingMode && (
          <>
            <StyledText h4>{t('health.injuryType')}</StyledText>
            <CheckboxDropdownWithoutModal
              style={styles.types}
              options={props.injuryTypes}
              selectedOption={form.injury.type}
              handleChange={form.handleDropdownChange}
            />
            {form.errorAlert && <FormErrorMessageLabel errorMessage={t('health.pleaseAddInjuryType')} />}
            <RemarkField
              label={t('common.childRemark')}
              value={form.injury.remark}
              onChangeText={form.handleChangeText}
            />
            {form.remarkError && <FormErrorMessageLabel errorMessage={t('common.descriptionRequired')} />}
            <TableText
              width={contentWidth}
              dataList={[
                {
                  title: t('health.reportedBy'),
                  subTitle: getFullName(props.userDetails.me?.firstname, props.userDetails.me?.lastname),
                },
                { title: t('common.time'), subTitle: now().format('LT') },
              ]}
            />
          </>
        )}
        {form.hasButtons && <Buttons {...props} form={form} />}
        {!isAddingMode && currentInjury && (
          <TableText
            width={contentWidth}
            dataList={[
              { title: t('health.injuryType'), subTitle: getInjuryInfo(currentInjury).injuryType },
              {},
              { title: t('common.childRemark'), subTitle: getInjuryInfo(currentInjury).remarks },
              {},
              { title: t('health.reportedBy'), subTitle: getInjuryInfo(currentInjury).reporterName },
              { title: t('common.time'), subTitle: formatDate(currentInjury.time, 'LT') },
            ]}
          />
        )}
      </View>
    </CustomKeyboard>
  );
}

/**
 * Draws the pair of buttons. In attendance the left one runs decline, which saves as well;
 * elsewhere it clears what was entered.
 */
function Buttons({
  t,
  checkIn,
  isChildAttendance,
  form,
}: HealthProps & { form: ReturnType<typeof useHealth> }) {
  // One flag holds back both buttons, the left as well as the right.
  const disabled = !form.canSave;
  // Attendance rules out the cancel wording. checkIn alone gives Cancel and Approve, checkIn with
  // attendance gives Decline and Approve, and adding with neither flag gives Cancel and Save.
  const isCancel = !isChildAttendance && (form.isAddingMode || checkIn);
  // Changes only the label and colour of the right button; its press runs form.approve either way.
  const isApproval = checkIn || isChildAttendance;
  // The left button's action and text style follow isChildAttendance, while its wording follows
  // isCancel. A change to one of these conditions needs a look at the other.
  return (
    <View style={styles.buttons}>
      <Touch
        disabled={disabled}
        style={[styles.leave, disabled && styles.pale]}
        onPress={isChildAttendance ? form.decline : form.clearHealthInfo}
      >
        <StyledText style={isChildAttendance ? styles.decline : styles.cancel}>
          {t(isCancel ? 'common.Cancel' : 'common.decline')}
        </StyledText>
      </Touch>
      <View style={styles.save}>
        <CommonButton
          type="primary"
          name={t(isApproval ? 'common.childApprove' : 'common.save')}
          customColor={isApproval ? baseStyles.checkInOutBtnColor : undefined}
          disabled={disabled}
          handleClick={form.approve}
        />
      </View>
    </View>
  );
}

/**
 * Must stand above the styles, which read these colours as soon as the module loads.
 */
const { status, neutral } = baseStylesV2.baseColor;

/**
 * The left button has little text, so its minimum height of 44 keeps it easy to tap.
 */
const styles = StyleSheet.create({
  figure: {
    paddingLeft: STICKMAN_MARGIN,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  content: { gap: 8, padding: baseStyles.defaultMarginWidth },
  types: { height: 180 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16, marginTop: 8 },
  leave: { minHeight: 44, minWidth: 60, alignItems: 'center', justifyContent: 'center' },
  pale: { opacity: baseStyles.disabledOpacity },
  cancel: { color: neutral.grey, fontFamily: baseStyles.latoRegular, fontSize: baseStyles.titleFontSize },
  decline: { color: status.error, fontFamily: baseStyles.latoBold, fontSize: baseStyles.titleFontSize },
  save: { width: '40%' },
});
