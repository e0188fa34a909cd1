/*
 * Collects the person, time and remarks for a child's missing check-in and hands the finished
 * record to the caller. Each change goes into the local draft and, through `keepDraft`, to the
 * caller, so that a reopened form can start from it. The people to choose from are loaded into the
 * store for this child and centre. A time later than the school's clock is refused.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { schoolClock } from '../../../core/dates';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { longText } from '../../../kit/forms/longText';
import { TextField } from '../../../kit/forms/TextField';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { fetchChildDetail } from '../../../state/coreActions';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import type { ChildByParent } from '../childByParent';
import { mergeGuardianAndParents } from '../dropOff';
import { timeOfToday } from '../visit';
import type { MissingRecord, RecordDraft } from './useCheckInOutFlow';

const { darkGrey, grey } = baseStylesV2.baseColor.neutral;

/** Times are the school's: a parent may add the record from abroad. */
const TIME_FORMAT = 'hh:mm A';

/**
 * Returns the message for a time still to come, or '' if the time will do. When the school's clock
 * says 09:30 AM, 10:15 AM is refused with a text naming 09:30 AM.
 */
function refusalOf(text: string) {
  // One reading serves both the comparison and the message, so the two can't disagree.
  const clock = schoolClock();
  const currentTime = clock.format(TIME_FORMAT);
  return timeOfToday(text).isAfter(clock) ? t('common.errorMessageFutureCheckInTime', { currentTime }) : '';
}

interface UpdateMissingRecordsProps {
  childData: ChildByParent;
  centreID: number;
  isRequesting: boolean;
  /** What was filled in before. */
  draft?: RecordDraft;
  /**
   * Gets the whole draft after a change, not just the changed field.
   */
  keepDraft: (draft: RecordDraft) => void;
  addRecordAction: (record: MissingRecord) => void;
  /**
   * Gets the child's ID, so the caller knows whose record was put off.
   */
  closeModal: (childId: number) => void;
}

/** Asks who brought the child today, and when, where the centre has no check-in of it. */
export function UpdateMissingRecords({ childData, centreID, ...props }: UpdateMissingRecordsProps) {
  const childId = childData.ID;
  const childName = joinNames(childData.firstname, childData.lastname);
  const dispatch = useAppDispatch();
  // Empty until the store holds this very child, so nobody from the previous child's family can be
  // picked meanwhile.
  const options = mergeGuardianAndParents(
    useAppSelector(state => state.childDetails),
    childId,
  );
  // `props.draft` counts on the first render alone. Another child therefore needs a new mount,
  // which the caller's `key` brings about. Without a draft the form starts at the school's present
  // time, with nobody chosen.
  const [draft, setDraft] = useState<RecordDraft>(
    () => props.draft ?? { childId, checkInTime: schoolClock().format(TIME_FORMAT), remarks: '' },
  );
  const { checkInTime, selectedOption, remarks } = draft;
  // A restored draft is checked again at once, before the parent touches the time.
  const [errorMessage, setErrorMessage] = useState(() => refusalOf(checkInTime));
  // Starts from the draft of this render, so put all changes of one event into one call: a second
  // call would undo the first.
  const fillIn = (change: Partial<RecordDraft>) => {
    const next = { ...draft, ...change };
    setDraft(next);
    props.keepDraft(next);
  };

  // Keeps its identity while child and centre stay the same; otherwise the effect below would load
  // again after every render. The dropdown gets the same function for loading.
  const loadPeople = useCallback(
    () => dispatch(fetchChildDetail(childId, centreID)),
    [dispatch, childId, centreID],
  );
  useEffect(() => {
    void loadPeople();
  }, [loadPeople]);

  // A refused time is stored as well, so the field shows what the message is about while the
  // button stays off. Formatting gives the draft one form: five past nine in the morning becomes
  // 09:05 AM.
  const handleTime = (text: string) => {
    setErrorMessage(refusalOf(text));
    fillIn({ checkInTime: timeOfToday(text).format(TIME_FORMAT) });
  };

  // Remarks of spaces alone don't count, yet the draft is sent as typed, without trimming.
  const isComplete = selectedOption && remarks.trim() && checkInTime && !errorMessage;
  // Testing `selectedOption` again in the click handler also tells TypeScript that the record has
  // a person.
  return (
    <Sheet
      visible
      isTall
      title={t('common.addMissingRecord')}
      // The next child's comes in its place, and would sound like the same one.
      label={`${t('common.addMissingRecord')}, ${childName}`}
      onArrow={() => props.closeModal(childId)}
      onBack={() => props.closeModal(childId)}
      contentStyle={styles.fields}
      footer={
        <CommonButton
          type="primary"
          textBold
          name={t('common.addRecordsText')}
          disabled={!isComplete || props.isRequesting}
          handleClick={() => selectedOption && props.addRecordAction({ ...draft, selectedOption })}
        />
      }
    >
      <View style={styles.intro}>
        <StyledTextV2 h4>{childName}</StyledTextV2>
        <StyledTextV2 h7>{t('common.missingRecordsDescForChild', { childName })}</StyledTextV2>
      </View>
      <View>
        <StyledTextV2 h10 style={styles.label}>
          {t('common.dropOffByText')}
        </StyledTextV2>
        <OVDropdown
          options={options}
          selectedOption={selectedOption}
          handleChange={option => fillIn({ selectedOption: option })}
          load={loadPeople}
          placeholder={t('common.selectParentOrGuardian')}
          placeHolderasText
          dropArrowColor={baseStyles.darkBlue}
        />
      </View>
      <View>
        <DateTimePicker
          pickerMode="time"
          pickerFomat="LT"
          labelText={t('common.dropOffTimeText')}
          baseColor={darkGrey}
          dateTime={checkInTime}
          formattedDateTimeValue={checkInTime}
          onDateTimeChange={handleTime}
          calendarIcon
          calendarIconName="clock-outline"
        />
        {!!errorMessage && <AlertText style={styles.error}>{errorMessage}</AlertText>}
      </View>
      <TextField
        label={t('common.remarks')}
        placeholder={t('common.remarks')}
        placeholderTextColor={grey}
        baseColor={darkGrey}
        value={remarks}
        onChangeText={text => fillIn({ remarks: text })}
        {...longText}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  fields: { padding: 20, paddingTop: 5, gap: 25 },
  intro: { gap: 5 },
  label: { color: darkGrey },
  error: { ...baseStylesV2.font.h8, color: baseStyles.darkRed },
});
