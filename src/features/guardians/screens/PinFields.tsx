/*
 * Draws a PIN and its repetition as two covered inputs over one form that the caller owns. What is
 * typed goes into the form under the field's name, and leaving a field is reported so that the
 * form can judge it. Whether the two match is not compared here; that is left to the form's rules.
 * The one thing kept locally is whether a field is uncovered.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { TextField } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { Pins } from '../formRules';
import type { Form } from '../useForm';

/**
 * Caps the typing but demands nothing: a shorter PIN can still be entered, so any least length
 * must come from the form's rules.
 */
const LONGEST = 6;

/** A guardian's PIN, typed twice. Each can be shown by itself. */
export const PinFields = ({ form }: { form: Form<Pins> }) => (
  <>
    <PinField form={form} name="pin" label="common.password" placeholder="common.inputYourPassword" hint />
    <PinField
      form={form}
      name="confirmPin"
      label="common.confirmPassword"
      placeholder="common.confirmYourPassword"
    />
  </>
);

interface PinFieldProps {
  form: Form<Pins>;
  /**
   * Picks the value, the problem and the setter's target in the form, so it must be a key of
   * `Pins`.
   */
  name: keyof Pins;
  /**
   * A translation key, like `placeholder`: `PinField` translates it for the field, the eye button
   * and the error message.
   */
  label: string;
  placeholder: string;
  hint?: boolean;
}

function PinField({ form, name, label, placeholder, hint }: PinFieldProps) {
  // Each field has its own, so uncovering the PIN leaves the repetition covered. It starts covered
  // again whenever the field is mounted anew.
  const [isShown, setShown] = useState(false);
  // A translation key while the form finds fault with this field, otherwise empty, and then no
  // message is drawn.
  const problem = form.problemOf(name);
  return (
    <View>
      <TextField
        label={t(label)}
        required
        placeholder={t(placeholder)}
        placeholderTextColor={baseStylesV2.baseColor.neutral.grey}
        maxLength={LONGEST}
        secureTextEntry={!isShown}
        autoCapitalize="none"
        autoCorrect={false}
        // The guardian's, not the parent's: no password manager may keep it.
        autoComplete="off"
        value={form.values[name]}
        onChangeText={text => form.set(name, text)}
        onBlur={() => form.leave(name)}
        renderRightAccessory={() => (
          <Touch
            label={`${isShown ? 'Hide' : 'Show'} ${t(label)}`}
            style={styles.eye}
            onPress={() => setShown(!isShown)}
          >
            <Icon set="feather" name={isShown ? 'eye' : 'eye-off'} size={18} />
          </Touch>
        )}
      />
      {problem && <FormErrorMessageLabel field={t(label)} errorMessage={t(problem)} />}
      {hint && (
        <StyledTextV2 h10 style={styles.hint}>
          {t('common.hintDesc')}
        </StyledTextV2>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  eye: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  hint: { marginTop: 4, color: baseStylesV2.baseColor.neutral.darkGrey },
});
