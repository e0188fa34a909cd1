/*
 * Lays out a sheet in which a child, a guardian, the time, the date and a remark are entered for a
 * check-in or check-out. The useChildCheckIn hook holds the form and its handlers; this component
 * connects them to the fields and puts the hook's messages beneath. Searches and requests go
 * through callbacks in the props, whose answers come back as the new childLists and options. The
 * button at the foot submits through the hook, which also says when it is disabled.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_TIME_FORMAT } from '../../constants';
import { formatDate, now } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';
import { useChildCheckIn } from './useChildCheckIn';
import { DAY, type CheckInForm } from './checkInForm';
import { RemarkField } from '../parts/RemarkField';
import { SearchableSelect, type SearchableSelectOption } from '../parts/SearchableSelect';

/**
 * What the caller gets to save. Child and guardian are the whole options as they were picked from
 * the lists, not just their ids.
 */
export interface ChildCheckInRequest {
  selectedChild: SearchableSelectOption;
  selectedGuardian: SearchableSelectOption;
  /** "YYYY-MM-DD HH:mm:ss" */
  time: string;
  remarks: string;
}

export interface ChildCheckInProps {
  /**
   * Left out, the sheet is shown.
   */
  visible?: boolean;
  /**
   * In this component it chooses the word in the title and on the button; the fields are the same
   * both ways.
   */
  isCheckIn?: boolean;
  translate: Translate;
  /**
   * The results of the latest search, handed to the field as they are; filtering is up to the
   * caller.
   */
  childLists?: SearchableSelectOption[];
  /** The guardians of the child that `getChildRelations` was told last. */
  options: SearchableSelectOption[];
  handleChildSearch: (text: string) => unknown;
  getChildRelations: (childId: number | string) => unknown;
  childCheckIn: (request: ChildCheckInRequest) => unknown;
  handleClose: () => void;
  handleChange?: (option: SearchableSelectOption) => void;
}

/** Staff check a child in or out for a guardian. What was entered stays when the sheet is hidden. */
export function ChildCheckIn(props: ChildCheckInProps) {
  const { translate: t, visible = true, isCheckIn } = props;
  // Called here and not inside the sheet, so that hiding the sheet doesn't unmount it. A caller
  // that wants the entries kept should switch visible and not remove the component; one that wants
  // an empty form can give it a new key.
  const state = useChildCheckIn(props);
  const { form } = state;
  const action = t(isCheckIn ? 'common.checkinCaps' : 'common.checkoutCaps');
  // Takes no arguments, so whatever the sheet passes to its handlers doesn't reach the caller. The
  // arrow and going back both end here, without submitting.
  const close = () => props.handleClose();

  // The message for one field of the form, or false, which renders nothing, if the hook has none
  // for it.
  const message = (field: keyof CheckInForm) => {
    const text = state.messageOf(field);
    return !!text && <FormErrorMessageLabel errorMessage={text} />;
  };
  // Called twice for the same time: both pickers read form.selectedTime and report to the same
  // handler, and just the pattern of the shown text differs. For half past two in the afternoon
  // one shows "02:30" and the other "PM". A change in either one therefore shows in both, and a
  // message about the time appears under both.
  const timePicker = (label: string, pattern: string, hint: string) => (
    <View style={styles.half}>
      <DateTimePicker
        pickerMode="time"
        pickerFomat="LT"
        showIcon
        customFieldLabel={label}
        dateTime={form.selectedTime}
        formattedDateTimeValue={formatDate(form.selectedTime, pattern, 'LT')}
        placeHolderText={hint}
        onDateTimeChange={state.handleChangeTime}
      />
      {message('selectedTime')}
    </View>
  );

  // The children come straight from the props, but the guardians come from the hook, which has its
  // own search for them; passing props.options here would bypass that. The date is kept beside the
  // form as state.selectedDate and has no message of its own. Its picker gets the present moment
  // as maxDate, as a check-in or check-out is recorded once it has happened.
  return (
    <Sheet
      visible={visible}
      isTall
      title={`Add ${action}`}
      onArrow={close}
      onBack={close}
      contentStyle={styles.content}
      footer={
        <CommonButton
          type="primary"
          textBold
          name={action}
          customColor={SharedConfig.Colors.primaryColor}
          disabled={state.isCheckInOutDisabled}
          handleClick={state.handleSubmitCheckInOut}
        />
      }
    >
      <View>
        <SearchableSelect
          avatharView
          placeholder={t('common.selectChildText')}
          placeHolderText={t('common.selectChildText')}
          options={props.childLists}
          selectedOptions={form.selectedChild}
          onSelectionSearch={state.onChildSearch}
          handleSelectChange={state.handleSelectChild}
          handleRemoveItemFromSelect={state.handleChildRemove}
        />
        {message('selectedChild')}
      </View>
      <View>
        <SearchableSelect
          avatharView
          placeholder={t('common.selectGuardian')}
          placeHolderText={t('common.selectGuardian')}
          options={state.guardians}
          selectedOptions={form.selectedGuardian}
          onSelectionSearch={state.handleGuardianSearch}
          handleSelectChange={state.handleSelectGuardian}
          handleRemoveItemFromSelect={state.handleGuardianRemove}
        />
        {message('selectedGuardian')}
      </View>
      <View>
        <StyledText caption>{t('common.time')}</StyledText>
        <View style={styles.row}>
          {timePicker(t('common.time'), 'hh:mm', t('common.typeTimeOfPickUp'))}
          {timePicker('AM or PM', 'A', now().format('A'))}
        </View>
      </View>
      <View>
        <StyledText caption>{t('common.date')}</StyledText>
        <DateTimePicker
          pickerMode="date"
          pickerFomat={DAY}
          calendarIcon
          customFieldLabel={t('common.date')}
          dateTime={state.selectedDate}
          placeHolderText={now().format(DATE_TIME_FORMAT.DD_MMM_YYYY)}
          maxDate={now()}
          onDateTimeChange={state.handleChangeDate}
        />
      </View>
      <View>
        <RemarkField
          label={t('common.childRemark')}
          value={form.remarks}
          onChangeText={state.handleChangeRemarkText}
        />
        {message('remarks')}
      </View>
    </Sheet>
  );
}

/**
 * Equal flex gives the two time pickers the same width in their row.
 */
const styles = StyleSheet.create({
  content: { gap: 16 },
  row: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
});
