/*
 * Sets a text field above its error label, which names the field by its label without the first
 * asterisk.
 */
import { View } from 'react-native';
import { FormErrorMessageLabel } from './FormErrorMessageLabel';
import { TextField, type TextFieldProps } from './TextField';

export const Field = ({ message, ...field }: TextFieldProps & { message?: string }) => (
  <View>
    <TextField {...field} />
    {message && <FormErrorMessageLabel field={field.label.replace('*', '')} errorMessage={message} />}
  </View>
);
