/*
 * Draws the filter sheet: checkboxes for the post types, two date pickers and the buttons to
 * clear, apply or leave. `useActivityFilter` holds a working copy of the filter, and the controls
 * write to that copy. Apply hands it to the parent and closes the sheet, while the arrow and the
 * back action close it without handing anything over. The sheet has no hidden state of its own, so
 * the parent shows or hides it by mounting or unmounting it.
 */
import { StyleSheet, View } from 'react-native';
import { brand } from '../../../core/config';
import { DATE_MONTH_FORMAT, HOME_FEED_TYPES } from '../../../core/constants/app';
import { colorOpacity } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { CheckboxGrid } from '../../../kit/forms/CheckboxGrid';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { boundsBy, useActivityFilter, type HomeFilterProps } from './useActivityFilter';

/**
 * A function rather than a constant, so texts and brand are read at render time and not once at
 * import. The third choice depends on the brand: it is either the record of learning or the
 * observation type, never both.
 */
const activityTypes = () => [
  { item: HOME_FEED_TYPES.POST, label: t('common.postCaps') },
  { item: HOME_FEED_TYPES.ALBUM, label: t('common.albumCaps') },
  brand.learningRecords === HOME_FEED_TYPES.RECORD_OF_LEARNING
    ? { item: HOME_FEED_TYPES.RECORD_OF_LEARNING, label: t('common.recordOfLearningAndDevelopment') }
    : { item: HOME_FEED_TYPES.VARNELLE, label: t('common.observationCaps') },
];

/** Which posts to show, by type and date. It is made anew each time it opens, with the filter that holds then. */
export function HomeFilter(props: HomeFilterProps) {
  const filter = useActivityFilter(props);
  const { primaryColor } = SharedConfig.Colors;

  // Makes one half of the range. `other` is the opposite date and sets the limits of this picker
  // through `boundsBy`: with From at 01 Jan 2024, To can be picked from the start to the end of
  // 2024. It is called as a plain function; a component defined in here would be a new type on
  // each render, and React would remount its picker every time.
  const date = (label: string, value: string, other: string, onChange: (text: string) => void) => (
    <View style={styles.date} role="group" aria-label={label}>
      <Label text={label} isSet={!!value} />
      <DateTimePicker
        pickerFomat={DATE_MONTH_FORMAT}
        dateTime={value}
        formattedDateTimeValue={value}
        placeHolderText={t('common.selectDate')}
        calendarIcon
        onDateTimeChange={onChange}
        {...boundsBy(other)}
      />
    </View>
  );

  // Clear all empties the working copy and leaves the sheet open, so the feed keeps its old filter
  // until Apply is pressed. An invalid range disables Apply and shows the error under the dates.
  return (
    <Sheet
      visible
      isTall
      title={t('common.filters')}
      onArrow={filter.onClickBackBtn}
      isHeadArrow
      onBack={filter.onClickBackBtn}
      contentStyle={styles.body}
      footer={
        <CommonButton
          type="primary"
          name={t('common.apply')}
          disabled={filter.isInvalid}
          handleClick={filter.sendFilterValues}
        />
      }
    >
      <Touch style={styles.clear} disabled={filter.isEmpty} onPress={filter.handleFormReset}>
        <StyledText
          style={[
            styles.clearText,
            { color: filter.isEmpty ? colorOpacity(primaryColor, 0.5) : primaryColor },
          ]}
        >
          {t('common.clearAll')}
        </StyledText>
      </Touch>
      <Label text={t('common.activityType')} isSet={filter.activityType.length > 0} />
      <CheckboxGrid
        options={activityTypes()}
        checked={filter.activityType}
        onChecked={filter.handleActivityType}
        iconSize={baseStylesV2.icon.small}
        iconColor={baseStylesV2.baseColor.neutral.navy}
      />
      <View style={styles.dates}>
        {date(t('common.from'), filter.fromDate, filter.toDate, filter.handleSetFromDate)}
        {date(t('common.to'), filter.toDate, filter.fromDate, filter.handleSetToDate)}
      </View>
      {filter.isInvalid && <AlertText style={styles.error}>{t('error.invalidDateRangeSelected')}</AlertText>}
    </Sheet>
  );
}

/**
 * When `isSet` is false the style is `false`, which React Native ignores, so the heading keeps its
 * own colour.
 */
const Label = ({ text, isSet }: { text: string; isSet: boolean }) => (
  <StyledText h4 style={isSet && { color: baseStyles.titleSecondaryColor }}>
    {text}
  </StyledText>
);

/**
 * Two dates of 45% with the space between them leave a gap of 10%. The error has the same width
 * and sits at the end, which lines it up under the To date.
 */
const styles = StyleSheet.create({
  body: { gap: 16 },
  clear: { alignSelf: 'flex-end' },
  clearText: { fontFamily: baseStyles.latoBold, fontSize: baseStyles.bodyFontSize },
  dates: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  date: { width: '45%' },
  error: {
    alignSelf: 'flex-end',
    width: '45%',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.errorColor,
  },
});
