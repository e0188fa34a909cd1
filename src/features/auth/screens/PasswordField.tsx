/*
 * Wraps TextField with hidden input and a button that toggles the hiding, keeping that choice in
 * its own state.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { TextField, type TextFieldProps } from '../../../kit/forms/TextField';
import { Icon } from '../../../kit/Icon';

/** A hidden text with an eye beside it that shows it. */
export function PasswordField(props: TextFieldProps) {
  // Each new field starts hidden. The icon shows the present state, while the label names what a
  // press will do. The caller's props are spread last and win over those set here, so passing
  // secureTextEntry would cut the button off from the text.
  const [isHidden, setHidden] = useState(true);
  return (
    <TextField
      autoCapitalize="none"
      autoCorrect={false}
      secureTextEntry={isHidden}
      renderRightAccessory={() => (
        <Touch
          label={isHidden ? 'Show password' : 'Hide password'}
          style={styles.eye}
          onPress={() => setHidden(!isHidden)}
        >
          <Icon set="feather" name={isHidden ? 'eye-off' : 'eye'} size={18} />
        </Touch>
      )}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  eye: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
});
