/*
 * Asks in a dialog whether something holds without limit or between two days, and gives the answer
 * to the owner. One state object, `chosen`, holds the kind, both days and the tick for all
 * children; the controls change it, and the rules in `validityChoice` decide from it what may be
 * confirmed and what is handed over. Picked days are kept in one pattern and shown in another, so
 * they are converted on the way into a field and back out of it.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { formatDate, now } from '../../core/dates';
import { t } from '../../i18n/t';
import { Dialog } from '../base/Dialog';
import { RadioButton } from '../base/RadioButton';
import { Checkbox } from '../forms/Checkbox';
import { FormErrorMessageLabel } from '../forms/FormErrorMessageLabel';
import { TextButton } from '../notices/TextButton';
import { StyledText, StyledTextV2 } from '../StyledText';
import { baseStylesV2, SharedConfig } from '../theme';
import { DateTimePicker } from './DateTimePicker';
import {
  canConfirm,
  choiceOf,
  isEndBeforeStart,
  openingChoice,
  type ValidityChoice,
  type ValidityData,
} from './validityChoice';

const STORED = 'YYYY-MM-DD';
const SHOWN = 'DD/MM/YYYY';
const { neutral } = baseStylesV2.baseColor;

export interface DateSelectorProps {
  /**
   * Hiding the dialog this way keeps what was chosen for as long as the component stays mounted;
   * to start afresh the owner has to unmount it.
   */
  modalVisible: boolean;
  title: string;
  subTitle?: string;
  /** What it opens with; later changes have no effect. */
  data?: ValidityData;
  primaryClick: (choice: ValidityChoice) => void;
  closeModal: (isVisible: false) => void;
  /**
   * Takes the place of `closeModal` on cancel, so it has to do the closing itself.
   */
  secondaryClick?: () => void;
  hideCancelButton?: boolean;
  cancelButton?: string;
  confirmButton?: string;
  /** Offers to use the choice for all children. */
  allowMultiple?: boolean;
  modalBackground?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  /**
   * A colour in here is overridden by the one that shows whether the button can be pressed;
   * `cancelTextStyle` comes last and may set its own.
   */
  confirmTextStyle?: StyleProp<TextStyle>;
}

/** Asks from when and until when something is valid. The back key does nothing. */
export function DateSelector({
  data = {},
  cancelButton = 'Cancel',
  confirmButton = 'Submit',
  ...props
}: DateSelectorProps) {
  const [chosen, setChosen] = useState(() => openingChoice(data));
  // Merges into the state held at that moment, so a change of kind leaves the days alone: going to
  // indefinite and back brings both back.
  const change = (next: Partial<typeof chosen>) => setChosen(held => ({ ...held, ...next }));
  const isIndefinite = chosen.type === KitConstants.INDEFINITE;
  const isGood = canConfirm(chosen);
  const { primaryTextColor } = SharedConfig.Colors;

  // A day travels as text: with 5 March 2024 picked, the field reports "05/03/2024" and
  // "2024-03-05" is kept. `fallback` is shown while no day is held, without being written to
  // `chosen`. Today is the earliest day on offer.
  const dayField = (label: string, name: 'fromDate' | 'toDate', fallback?: string) => (
    <DateTimePicker
      labelText={label}
      pickerFomat={SHOWN}
      dateTime={formatDate(chosen[name] ?? fallback, SHOWN)}
      placeHolderText={t('common.selectDate')}
      minDate={now().startOf('day').toDate()}
      pickerDisable={isIndefinite}
      disabledColor
      calendarIcon
      onDateTimeChange={text => change({ [name]: formatDate(text, STORED, SHOWN) })}
    />
  );

  return (
    <Dialog
      visible={props.modalVisible}
      label={props.title}
      backdropColor={props.modalBackground ? undefined : neutral.darkGrey}
      style={props.contentContainerStyle}
      contentStyle={styles.content}
      buttons={
        <>
          {!props.hideCancelButton && (
            <TextButton
              text={cancelButton}
              textStyle={[{ color: primaryTextColor }, props.cancelTextStyle]}
              onPress={props.secondaryClick ?? (() => props.closeModal(false))}
            />
          )}
          <TextButton
            text={confirmButton}
            disabled={!isGood}
            textStyle={[props.confirmTextStyle, { color: isGood ? primaryTextColor : neutral.grey }]}
            onPress={() => {
              // The answer goes out before the request to close, so a `primaryClick` that throws
              // leaves the dialog open.
              props.primaryClick(choiceOf(chosen));
              props.closeModal(false);
            }}
          />
        </>
      }
    >
      <StyledText h3 role="heading">
        {props.title}
      </StyledText>
      {!!props.subTitle && <StyledTextV2 h8>{props.subTitle}</StyledTextV2>}
      <View role="radiogroup" aria-label={props.title} style={styles.kinds}>
        {(
          [
            [KitConstants.INDEFINITE, 'common.indefinite'],
            [KitConstants.DATE_RANGE, 'common.dateRange'],
          ] as const
        ).map(([type, label]) => (
          <RadioButton
            key={type}
            label={t(label)}
            isChecked={chosen.type === type}
            onChecked={() => change({ type })}
          />
        ))}
      </View>
      {dayField(t('common.from'), 'fromDate', now().format(STORED))}
      {dayField(t('common.to'), 'toDate')}
      {isEndBeforeStart(chosen) && (
        <FormErrorMessageLabel errorMessage={t('guardian.scheduledDateRangeValidityError')} />
      )}
      {props.allowMultiple && (
        <Checkbox
          label={t('common.applyToAllChildren')}
          isChecked={chosen.applyToAll}
          onChecked={() => setChosen(held => ({ ...held, applyToAll: !held.applyToAll }))}
        />
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({ content: { gap: 15 }, kinds: { flexDirection: 'row', gap: 25 } });
