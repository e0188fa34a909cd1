/*
 * Collects a range of dates, notes, documents and an acknowledgement to tell the centre of an
 * absence. The rules come from `absence`, and the messages from `problemsOfAbsence`, worked out
 * from the values in each render, so no error is stored that could go stale. Inputs write through
 * `set`, and `EnquiryPage` offers the submit button.
 */
import { StyleSheet, View } from 'react-native';
import { DATE_PICKER } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { absence, absenceBounds, problemsOfAbsence } from '../absence';
import { useEnquiry, useOpenedFor } from '../useEnquiry';
import { CustomTextInputWithCount } from './CustomTextInputWithCount';
import { Declaration } from './Declaration';
import { EnquiryPage } from './EnquiryPage';
import { FileUpload } from './FileUpload';

export default function NotificationOfAbsence() {
  // `absence` is one object shared by all renders, which works because its rules need nothing from
  // this component.
  const enquiry = useEnquiry(useOpenedFor(), absence);
  const { values, set, isTouched } = enquiry;
  // Problems may exist before the parent has done anything, so each is held back: the one about
  // dates until `fromDate` is touched, the one about notes until `hasChanged`. The range has a
  // single message, under `fromDate`; touching just the end date doesn't bring it up.
  const problems = problemsOfAbsence(values);

  // A function that returns elements, not a component: a component defined in here would be a new
  // type in each render, and React would mount the pickers afresh. The label tells the two groups
  // apart for a screen reader, as their placeholders are the same. Both pickers get the same
  // bounds, spread last so that they win over the props before them.
  const day = (name: 'fromDate' | 'toDate', label: string) => (
    <View role="group" aria-label={label} style={styles.day}>
      <DateTimePicker
        calendarIcon
        dateTime={values[name]}
        pickerFomat={DATE_PICKER}
        placeHolderText={t('common.selectDate')}
        onDateTimeChange={date => set(name, date)}
        {...absenceBounds()}
      />
    </View>
  );

  return (
    <EnquiryPage title="Notification of Absence" enquiry={enquiry}>
      <View>
        <StyledText style={styles.label} isMandatory>
          {t('common.dateRange')}
        </StyledText>
        <View style={styles.days}>
          {day('fromDate', 'From date')}
          <StyledText style={[styles.to, !!values.fromDate && styles.begun]}>{t('common.to')}</StyledText>
          {day('toDate', 'To date')}
        </View>
        {isTouched('fromDate') && problems.fromDate && (
          <FormErrorMessageLabel field={t('common.dateRange')} errorMessage={problems.fromDate} />
        )}
      </View>
      <CustomTextInputWithCount
        isRequired
        value={values.notes}
        handleChange={text => set('notes', text)}
        error={enquiry.hasChanged ? problems.notes : undefined}
      />
      <StyledText style={styles.note}>
        {[
          'Note: If your child is absent from school due ',
          'to medical conditions including HFMD,',
          'Chicken Pox, Gastroenteritis, etc., please',
          "upload your child's medical certificate below.",
        ].join('\n')}
      </StyledText>
      <FileUpload enquiry={enquiry} />
      <Declaration
        text="I acknowledge that I will not receive any subsidy if there is no attendance for my child in the calendar month."
        problem="Acknowledgment Required"
        enquiry={enquiry}
      />
    </EnquiryPage>
  );
}

/**
 * Order counts in these styles, as later entries win: `lineHeight` in `note` has to follow the
 * spread font, and `begun` comes after `to` in the array to recolour the word once a start date is
 * set.
 */
const styles = StyleSheet.create({
  label: { ...baseStylesV2.font.h6, color: baseStyles.veryDarkGray },
  days: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  day: { flex: 1 },
  to: {
    marginTop: 12,
    ...baseStylesV2.font.h8,
    color: baseStyles.labelColor,
  },
  begun: { color: baseStyles.titleSecondaryColor },
  note: {
    padding: 12,
    borderRadius: 8,
    ...baseStylesV2.font.h8,
    lineHeight: 20,
    color: baseStyles.veryDarkGray,
    backgroundColor: baseStyles.highlightCream,
  },
});
