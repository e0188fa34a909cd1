/*
 * Two text fields with a fixed look, set after the caller's props so that these can't replace it.
 */
import { TextField, type TextFieldProps } from '../../kit/forms/TextField';

export const FilledTextField = (props: TextFieldProps) => <TextField {...props} look="filled" />;
export const OutlinedTextField = (props: TextFieldProps) => <TextField {...props} look="outlined" />;
