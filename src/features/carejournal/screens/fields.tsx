/*
 * The labelled building blocks of the form in which a parent records care. The time and remark
 * fields take the page object of `useCreateCareJournal`, read their value from `page.form` and
 * hand edits to `page.change`, while `Choice` knows nothing of the page and gets its value and
 * callback as props. None of them keeps state of its own, so what shows follows the form, and a
 * locked form turns the labels pale and the inputs off.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { longText } from '../../../kit/forms/longText';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { DropdownOption } from '../types';
import type { CreateCareJournalPage } from './useCreateCareJournal';

/**
 * The whole page rather than single values: a field needs the form, the lock and `change`
 * together, and all three must come from the same render.
 */
export interface FormProps {
  page: CreateCareJournalPage;
}

/**
 * `isPale` follows the lock of the field, while `isMandatory` only adds the star and checks
 * nothing.
 */
interface LabelProps {
  label: string;
  isPale: boolean;
  isMandatory?: boolean;
}

/**
 * The pale style stands after the label's own, so its colour wins; when the label isn't pale the
 * entry is `false`, which React Native skips in a style list. The star is nested text with a
 * colour of its own and keeps it on a locked field.
 */
export const Label = ({ label, isPale, isMandatory }: LabelProps) => (
  <StyledText style={[styles.label, isPale && styles.pale]}>
    {label}
    {isMandatory && <StyledText style={styles.mandatory}> *</StyledText>}
  </StyledText>
);

export const Title = ({ children }: { children: string }) => (
  <StyledText h3 role="heading">
    {children}
  </StyledText>
);

/** Two fields side by side. */
export const Halves = ({ children }: { children: ReactNode }) => (
  <View style={styles.halves}>{children}</View>
);

/**
 * Marked as mandatory because the submit button stays disabled while `feedTime` is empty. Only
 * `feedTime` is passed to `page.change`, which merges it into the rest of the form and ignores it
 * while the page is locked, so the disabled picker isn't the only thing that keeps a recorded time
 * as it is.
 */
export const TimeField = ({ page, label }: FormProps & { label: string }) => (
  <View style={styles.time}>
    <Label label={label} isPale={page.isLocked} isMandatory />
    <DateTimePicker
      pickerMode="time"
      pickerFomat="hh:mm A"
      customFieldLabel={label}
      placeHolderText={t('common.select')}
      dateTime={page.form.feedTime}
      calendarIcon
      calendarIconName="clock-outline"
      customHeight
      containerStyle={styles.picker}
      pickerDisable={page.isLocked}
      disabledColor={neutral.lightGrey}
      onDateTimeChange={feedTime => page.change({ feedTime })}
    />
  </View>
);

/**
 * `onChange` is given the whole option, so the caller decides which part of it goes into the form.
 */
interface ChoiceProps {
  label: string;
  options: readonly DropdownOption[];
  selected?: DropdownOption;
  isLocked: boolean;
  onChange: (option: DropdownOption) => void;
}

/**
 * Its `flex: 1` is meant for a row such as `Halves`, where two of these share the width evenly.
 * The style for a locked value is set only if something was chosen; a locked field without a
 * choice doesn't get the look of a recorded one.
 */
export const Choice = ({ label, options, selected, isLocked, onChange }: ChoiceProps) => (
  <View style={styles.half}>
    <Label label={label} isPale={isLocked} />
    <OVDropdown
      label={label}
      placeholder={t('common.select')}
      placeHolderasText
      options={options}
      selectedOption={selected}
      handleChange={onChange}
      disabled={isLocked}
      selectedOptionStyle={isLocked && !!selected && styles.lockedValue}
      dropArrowColor={isLocked ? neutral.lightGrey : baseStyles.darkBlue}
      customOptionContainerStyle={styles.options}
    />
  </View>
);

/** `limit` is what the service says that it takes. */
export const RemarkField = ({ page, limit }: FormProps & { limit: number }) => (
  <View>
    <Label label={t('careJournal.remark')} isPale={page.isLocked} />
    <TextInput
      allowFontScaling={false}
      {...longText}
      aria-label={t('careJournal.remark')}
      placeholder={t('careJournal.sampleData')}
      placeholderTextColor={neutral.grey}
      maxLength={AppConstants.MAX_CHAR_LIMIT}
      editable={!page.isLocked}
      value={page.form.remark}
      onChangeText={remark => page.change({ remark })}
      style={[plainInput, styles.remark, page.isLocked && styles.lockedValue]}
    />
    <StyledText style={styles.count}>{`${page.form.remark.length}/${limit}`}</StyledText>
  </View>
);

/**
 * The components above use `neutral` and `styles` too, which works because they read them when
 * they render, after the module has run to its end. Nothing above may read them while the module
 * loads.
 */
const { font, baseColor } = baseStylesV2;
const { neutral } = baseColor;

/**
 * Order counts where these are combined: in the remark field `remark` follows the shared input
 * style and `lockedValue` comes last, so its colour holds while the field is locked.
 */
const styles = StyleSheet.create({
  label: { ...font.h8, color: neutral.darkGrey },
  pale: { color: neutral.lightGrey },
  /** What has been recorded can still be read. */
  lockedValue: { color: neutral.darkGrey },
  mandatory: { color: baseStyles.pantoneColor },
  halves: { flexDirection: 'row', gap: 20 },
  half: { flex: 1 },
  time: { width: '50%' },
  /** Takes the place of the label that it doesn't show. */
  picker: { marginTop: -15, backgroundColor: 'transparent' },
  options: { maxHeight: baseStyles.scaledHeight150 },
  remark: {
    flex: 0,
    minHeight: 90,
    marginTop: 8,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: neutral.lightGrey,
    fontSize: baseStylesV2.fontSize.size14,
    textAlignVertical: 'top',
  },
  count: { ...font.h10, color: neutral.darkGrey, textAlign: 'right', marginTop: 4 },
});
