/*
 * Draws the form for a diaper change: a time, one of three details, and a remark. It holds no
 * state of its own; the details come from page.form and taps on them go back through page.change.
 * The wet and poo details each open a further list beneath them. While page.isLocked holds, the
 * details are out of reach of touches and drawn pale.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { RadioButton } from '../../../kit/base/RadioButton';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { withDetail, type ChangeDetail } from '../entryForm';
import { Choice, type FormProps, Label, RemarkField, TimeField, Title } from './fields';

export function AddDiaperChange({ page }: FormProps) {
  const { form, isLocked } = page;
  // Hands over a whole new form instead of one field, since choosing a detail must clear the other
  // two.
  const detail = (name: ChangeDetail, label: string) => (
    <RadioButton
      label={label}
      isChecked={form[name]}
      disabled={isLocked}
      iconColor={isLocked ? neutral.lightGrey : baseStyles.darkBlue}
      onChecked={() => page.change(withDetail(form, name))}
    />
  );
  return (
    <>
      <Title>{t('careJournal.addDiaperChange')}</Title>
      <TimeField page={page} label={t('careJournal.diaperChangeTime')} />
      <View style={[styles.details, isLocked && styles.untouchable]}>
        <Label label={t('careJournal.changeDetails')} isPale={isLocked} />
        {detail('showerOrWipeCheck', t('careJournal.showerOrWipeDown'))}
        {detail('isWetCheck', t('careJournal.wet'))}
        {form.isWetCheck && <WetChecklist page={page} />}
        {detail('pooCheck', t('careJournal.poo'))}
        {form.pooCheck && <DropdownChecklist page={page} />}
      </View>
      <RemarkField page={page} limit={AppConstants.MAX_CHAR_LIMIT} />
    </>
  );
}

/**
 * Unlike the details above, these can be ticked together, so a tap passes only its own field and
 * page.change has to merge it. Ticks survive when the list closes, since withDetail leaves them
 * alone, but activityJson sends them only for a wet diaper. Here change is called detached from
 * page, so it must not rely on this.
 */
const WetChecklist = ({ page: { form, isLocked, change } }: FormProps) => (
  <View style={styles.inner}>
    {(
      [
        ['diaperCheck', t('careJournal.diaperLeakOverflow')],
        ['rashesCheck', t('careJournal.rashes')],
        ['othersCheck', t('common.others')],
      ] as const
    ).map(([name, label]) => (
      <Checkbox
        key={name}
        label={label}
        isChecked={form[name]}
        iconSize={baseStyles.checkboxSize}
        iconColor={isLocked ? neutral.lightGrey : baseStyles.darkBlue}
        textStyle={isLocked && styles.pale}
        onChecked={() => change({ [name]: !form[name] })}
      />
    ))}
  </View>
);

/**
 * The options must have ids that count from 0, because activityJson adds 1 before sending.
 */
const DropdownChecklist = ({ page }: FormProps) => (
  <View style={styles.inner}>
    <Choice
      label={t('careJournal.consistency')}
      options={page.consistencyList}
      selected={page.form.consistency}
      isLocked={page.isLocked}
      onChange={consistency => page.change({ consistency })}
    />
    <Choice
      label={t('careJournal.colourOfPoo')}
      options={page.colorList}
      selected={page.form.color}
      isLocked={page.isLocked}
      onChange={color => page.change({ color })}
    />
  </View>
);

const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  details: { gap: 18 },
  untouchable: { pointerEvents: 'none' },
  inner: { gap: 18, marginLeft: 28 },
  pale: { color: neutral.lightGrey },
});
