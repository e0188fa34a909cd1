/*
 * Supplies the pieces of a form line: a label with a message underneath, a styled text box, and
 * Field, which joins the two and ties them to one named value of a form. Typing runs through clean
 * into form.set, leaving the box calls form.leave, and form.problemOf gives the key of the
 * message.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { t } from '../../../i18n/t';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { Form } from '../useForm';

/**
 * If both problem and refusal are given, only the problem is shown.
 */
interface LabelledProps {
  label: string;
  isMandatory?: boolean;
  /** The key of a text. */
  problem?: string;
  /** What the backend said against it, in words. */
  refusal?: string;
  children: ReactNode;
}

/** A name over something, and what is wrong with it underneath. */
export const Labelled = ({ label, isMandatory, problem, refusal, children }: LabelledProps) => (
  <View style={styles.field}>
    <StyledText style={styles.label} isMandatory={isMandatory}>
      {label}
    </StyledText>
    {children}
    {(problem || refusal) && (
      <FormErrorMessageLabel field={label} errorMessage={problem ? t(problem) : refusal!} />
    )}
  </View>
);

/**
 * The order counts: props follow the defaults and can replace them, while style is taken out and
 * merged last, so that a caller's style adds to the basic look.
 */
export const Input = ({ style, ...props }: TextInputProps) => (
  <TextInput
    allowFontScaling={false}
    placeholderTextColor={baseStylesV2.baseColor.neutral.grey}
    {...props}
    style={[plainInput, styles.input, style]}
  />
);

/**
 * The value comes from the form, so a caller cannot pass one. An onChangeText is still allowed and
 * runs in addition.
 */
interface FieldProps<Values extends object> extends Omit<TextInputProps, 'value' | 'onChange'> {
  form: Form<Values>;
  name: keyof Values & string;
  label: string;
  isMandatory?: boolean;
  refusal?: string;
  /** What becomes of a text as it is typed. */
  clean?: (text: string) => string;
}

/** One line of a form. */
export function Field<Values extends object>({
  form,
  name,
  label,
  isMandatory,
  refusal,
  clean = text => text,
  ...input
}: FieldProps<Values>) {
  return (
    <Labelled label={label} isMandatory={isMandatory} problem={form.problemOf(name)} refusal={refusal}>
      <Input
        aria-label={label}
        value={form.values[name] as string}
        onBlur={() => form.leave(name)}
        {...input}
        onChangeText={text => {
          // The form gets the cleaned text, the caller's handler the text as typed. This prop
          // stands after the spread, so a caller's onChangeText cannot displace the form's; onBlur
          // stands before it, so one that is passed in replaces form.leave.
          form.set(name, clean(text) as Values[typeof name]);
          input.onChangeText?.(text);
        }}
      />
    </Labelled>
  );
}

const styles = StyleSheet.create({
  field: { gap: 4 },
  label: {
    ...baseStylesV2.font.h8,
    color: baseStylesV2.baseColor.neutral.darkGrey,
  },
  input: { flex: 0, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
});
