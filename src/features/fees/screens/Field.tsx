/*
 * Puts an error message under a text field when there is one; all other props go to the field.
 */
import { View } from 'react-native';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { TextField, type TextFieldProps } from '../../../kit/forms/TextField';

export const Field = ({ message, ...field }: TextFieldProps & { message?: string }) => (
  <View>
    <TextField {...field} />
    {message && <FormErrorMessageLabel errorMessage={message} />}
  </View>
);
