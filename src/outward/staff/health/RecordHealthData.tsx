/*
 * Records or edits the health check of one child in a sheet. The outer component asks the host for
 * the observation types and picks a key; the inner `Form` holds what is entered, judges the time
 * and builds the footer. A picked time is compared with the child's last check-in, and a problem
 * with it disables saving. Both footer buttons go the same way: gather the values, close, then
 * tell the host.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DATE_TIME_FORMAT } from '../../constants';
import { readDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { baseStylesV2 } from '../../../kit/theme';
import { lastCheckIn, readingInstant, readingTime } from '../attendance/checkTimes';
import { ChildRow } from '../people/ChildRow';
import { FormButtons } from '../parts/FormButtons';
import type { TemperatureChild } from '../types';
import { childKey } from '../people/childKey';
import { FormSheet } from '../parts/FormSheet';
import { HealthFields } from './HealthFields';
import {
  isComplete,
  isEditing,
  type HealthEditRecord,
  type HealthObservationType,
  type HealthRecordValues,
} from './healthForm';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';
import { useHealthEntry } from './useHealthEntry';

export interface RecordHealthDataProps {
  visible: boolean;
  data?: { child?: TemperatureChild | null } | null;
  /** "DD MMM YYYY" */
  date?: string;
  t: Translate;
  injuryTypes?: readonly HealthObservationType[] | null;
  /** Edits this check, in place of a new one. */
  editRecord?: HealthEditRecord | null;
  shouldShowTime?: boolean;
  /**
   * Handed to `isComplete`, so it decides with the entry whether the form may be saved.
   */
  isHealthMandatory?: boolean;
  /**
   * Passed straight on to the fields; nothing here depends on it.
   */
  hideDefaultTemp?: boolean;
  leftButtonText?: string;
  rightButtonText?: string;
  /** The left button, too, needs a complete form. */
  leftButtonValidation?: boolean;
  /** Offers to decline the check-in as well; the left button is then the only one. */
  toggleDeclineCheckboxValue?: () => void;
  /**
   * The host owns the tick: the form shows this value and reports a press, but keeps no copy.
   */
  declineCheckbox?: boolean;
  toggleHealthModal?: () => void;
  /** Called at the start, at each opening and each closing; the host answers with `injuryTypes`. */
  getAllHealthCheckTypes?: () => void;
  /**
   * Gets the values after the sheet has been told to close. What it returns is handed on to
   * `decide`.
   */
  onSaveChange?: (values: HealthRecordValues) => unknown;
  onLeftButtonChange?: (values: HealthRecordValues) => unknown;
}

/** One child's health check. Another child, or another check to edit, starts afresh. */
export function RecordHealthData(props: RecordHealthDataProps) {
  // Stands outside `Form`, so that a change of key, which mounts a new form, is not by itself a
  // reason to ask again.
  useAtStart(() => props.getAllHealthCheckTypes?.(), props.visible);
  // Compared by content, not by identity: a host that passes an equal new object at each render
  // keeps the same key, and what was typed survives. A new check gives the empty string.
  const record = isEditing(props.editRecord) ? JSON.stringify(props.editRecord) : '';
  // A changed key makes React drop the old form with all its state, so one child's entry cannot be
  // saved for another.
  return <Form key={`${childKey(props.data?.child)} ${record}`} {...props} />;
}

/** Whether a child who was checked in had come by then. */
function hadCome(day: string, time: string, child?: TemperatureChild | null): boolean {
  // A child with no check-in on record passes, since there is nothing to compare with. Otherwise a
  // reading at the very instant of the check-in counts as after it: checked in at 09:00:00, a
  // reading at 09:00:00 passes and one at 08:59:00 does not.
  const last = lastCheckIn(child);
  return (
    !last || readingInstant(day, time, child) >= readDate(last.time, DATE_TIME_FORMAT.YYYY_MM_DD_HH_mm_ss)
  );
}

function Form({
  visible,
  data,
  date = '',
  t,
  editRecord,
  shouldShowTime = true,
  ...props
}: RecordHealthDataProps) {
  const child = data?.child;
  const { entry, setEntry, futureTime, pickTime } = useHealthEntry(visible, t, editRecord);
  // Starts true and changes only when a time is picked, so the form does not open with a complaint
  // about the child's absence. Without the time field it stays true.
  const [isHere, setHere] = useState(true);
  const { close, decide } = useDecision(visible, props.toggleHealthModal);

  // One message at a time: a time in the future comes first and hides the one about the child not
  // being there.
  const timeProblem = futureTime || (isHere ? '' : t('common.childNotInSchool'));
  const isInvalid = !isComplete(entry, props.isHealthMandatory) || !!timeProblem;

  // Makes the press handler for either button. The sheet closes before the host is told, so it
  // does not wait for the host's answer. With no callback the button just closes.
  const closeAndTell = (tell?: (values: HealthRecordValues) => unknown) => () =>
    decide(() => {
      const { temperature, selectedOptions, remarks, time } = entry;
      // The host gets the time as `readingTime` gives it for this child, not the raw time of the
      // entry.
      const values = { temperature, selectedOptions, remarks, time: readingTime(time, child) };
      close();
      return tell?.(values);
    });

  // By default it can be pressed with an unfinished form, as a cancel button must. It still hands
  // over the values, so its callback may receive incomplete ones.
  const left = {
    name: props.leftButtonText ?? 'Cancel',
    disabled: !!props.leftButtonValidation && isInvalid,
    handleClick: closeAndTell(props.onLeftButtonChange),
  };
  const right = {
    name: props.rightButtonText ?? 'Save',
    disabled: isInvalid,
    handleClick: closeAndTell(props.onSaveChange),
  };
  // Whether declining is offered hangs on the callback being there, not on the box being ticked.
  const declines = !!props.toggleDeclineCheckboxValue;

  return (
    <FormSheet
      visible={visible}
      title={t(isEditing(editRecord) ? 'common.editHealthRecordText' : 'common.addHealthRecordText')}
      close={close}
      footer={
        declines ? (
          <CommonButton type="primary" textBold {...left} />
        ) : (
          <FormButtons left={left} right={right} />
        )
      }
    >
      <ChildRow child={child} />
      <HealthFields
        t={t}
        entry={entry}
        onChange={setEntry}
        onPickTime={
          shouldShowTime
            ? time => {
                // Judged with the time just picked, because `entry` still holds the former one
                // during this call. The two state changes come from one event, so the new time and
                // its verdict appear together.
                setHere(hadCome(date, time, child));
                pickTime(time);
              }
            : undefined
        }
        timeProblem={timeProblem}
        injuryTypes={props.injuryTypes}
        hideDefaultTemp={props.hideDefaultTemp}
      />
      {declines && (
        <Checkbox
          label={t('common.declineCheckinForThisChild')}
          isChecked={props.declineCheckbox}
          iconSize={baseStylesV2.icon.small}
          iconColor={baseStylesV2.baseColor.neutral.navy}
          textStyle={styles.decline}
          onChecked={() => props.toggleDeclineCheckboxValue?.()}
        />
      )}
    </FormSheet>
  );
}

const styles = StyleSheet.create({
  decline: {
    fontFamily: baseStylesV2.fontFamily.bold,
    fontSize: 16,
    color: baseStylesV2.baseColor.status.error,
  },
});
