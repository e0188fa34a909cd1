/*
 * Lays out the fields of a health check without holding any state. The parent passes the entry in;
 * editing the temperature, an observation or the remarks builds a whole new entry and gives it to
 * onChange. A new time takes a separate path through onPickTime, so the parent can judge it and
 * answer with timeProblem. The rules for temperatures and observations stay in healthForm, and
 * this code only applies their results.
 */
import { StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { TIME_OF_DAY } from '../attendance/checkTimes';
import { TemperaturePickerView } from './TemperaturePickerView';
import {
  enterTemperature,
  toggleObservation,
  type HealthEntry,
  type HealthObservationType,
} from './healthForm';
import { RemarksBox } from '../parts/RemarksBox';
import { TickRow } from '../parts/TickRow';

/**
 * timeProblem is drawn inside the time block, so it is seen only when onPickTime is given as well.
 */
interface HealthFieldsProps {
  t: Translate;
  /**
   * Has to be the latest entry, because each edit starts from it. Typing a remark copies the entry
   * and replaces only remarks; from an outdated copy, a temperature entered since would be lost.
   */
  entry: HealthEntry;
  /**
   * Gets the complete next entry, not a part to merge. The parent must store it and pass it back,
   * or the fields go on showing the old values.
   */
  onChange: (entry: HealthEntry) => void;
  /** Without it there is no time to choose. */
  onPickTime?: (time: string) => void;
  /** What is wrong with the time. */
  timeProblem: string;
  /**
   * Null, empty or left out, the whole section disappears along with its label. The key is what
   * goes into entry.selectedOptions, and the value is the text beside the tick, so rewording a
   * value leaves recorded choices intact.
   */
  injuryTypes?: readonly HealthObservationType[] | null;
  /**
   * Goes on to the temperature picker as it is; no field here depends on it.
   */
  hideDefaultTemp?: boolean;
}

/** The fields of a health check: time, temperature, observations and remarks. */
export const HealthFields = ({ t, entry, onChange, injuryTypes, ...props }: HealthFieldsProps) => (
  <>
    {props.onPickTime && (
      <View>
        <FieldLabel isFilled>{t('common.time')}</FieldLabel>
        <DateTimePicker
          pickerMode="time"
          pickerFomat={TIME_OF_DAY}
          dateTime={entry.time}
          formattedDateTimeValue={entry.time}
          placeHolderText={t('common.time')}
          customFieldLabel={t('common.time')}
          showIcon
          onDateTimeChange={props.onPickTime}
        />
        <Problem>{props.timeProblem}</Problem>
      </View>
    )}
    <TemperaturePickerView
      t={t}
      temperature={entry.temperature}
      hideDefaultTemp={props.hideDefaultTemp}
      handleChange={value => onChange(enterTemperature(entry, value))}
      // The value itself tells whether it can be recorded.
      setButtonStatus={() => {}}
    />
    {!!injuryTypes?.length && (
      <View>
        <FieldLabel isFilled={entry.selectedOptions.length > 0}>
          {t('common.healthObservationsText')}
        </FieldLabel>
        {injuryTypes.map(({ key, value }) => (
          <TickRow
            key={key}
            text={value}
            isTicked={entry.selectedOptions.includes(key)}
            emptyColor={baseStylesV2.baseColor.status.draft}
            onPress={() => onChange(toggleObservation(entry, key))}
          />
        ))}
      </View>
    )}
    <View style={styles.remarks}>
      <FieldLabel isFilled={!!entry.remarks.trim()}>{t('common.remarks')}</FieldLabel>
      <RemarksBox
        aria-label={t('common.remarks')}
        value={entry.remarks}
        onChangeText={remarks => onChange({ ...entry, remarks })}
        style={styles.box}
      />
    </View>
  </>
);

/** It steps back once its field is filled. */
const FieldLabel = ({ isFilled, children }: { isFilled: boolean; children: string }) => (
  <StyledText
    style={[styles.label, { color: isFilled ? baseStyles.textGrey66Color : baseStyles.veryDarkGray }]}
  >
    {children}
  </StyledText>
);

/**
 * Draws nothing for undefined, false or an empty string, so a caller can pass a condition joined
 * to a message with && and leave no gap on the screen.
 */
export const Problem = ({ children }: { children?: string | false }) =>
  children ? <AlertText style={styles.problem}>{children}</AlertText> : null;

/**
 * In problem the shared font is spread first, so the margin and colour after it win over any that
 * the font brings. The remarks box has a fixed height of 80, so long text does not push the form
 * down.
 */
const styles = StyleSheet.create({
  label: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
  remarks: { gap: 6 },
  box: { height: 80 },
  problem: { ...baseStylesV2.font.h10, marginTop: 4, color: baseStyles.darkRed },
});
