/*
 * Runs the form for changing a password: it holds the three typed values, checks them, and saves
 * in two requests. The old password is verified first, and the change is sent only if that yields
 * a token. Problems are worked out from the values on each render, but stay back until the first
 * attempt to save.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { showErrorMessage } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useRefusals } from '../../../kit/forms/useFirstMessage';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { changeUserPassword } from '../actions/account';
import { checkValidOldPassword } from '../actions/signIn';
import { passwordProblems, type Passwords } from '../formRules';

const nothingTyped: Passwords = { oldPassword: '', newPassword: '', reEnterPassword: '' };

export function useCreateNewPassword() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => state.userDetails.data?.me?.email) ?? '';
  const [values, setValues] = useState(nothingTyped);
  const [isChecked, setChecked] = useState(false);
  const [refusals, refuse] = useRefusals();
  const problems = passwordProblems(values);

  const [save, isBusy] = useOnce(async () => {
    setChecked(true);
    // One problem is enough to stop before any request is made.
    if (Object.values(problems).some(Boolean)) return refuse();
    const { oldPassword, newPassword } = values;
    const token = await dispatch(checkValidOldPassword(email, oldPassword));
    // Null stands for a wrong old password and gets its own message here. Other empty results end
    // the save at the next check without one.
    if (token === null) {
      const desc = t('accountAndSettings.incorrectOldPassword', {
        defaultValue: 'Old Password is incorrect',
      });
      dispatch(showErrorMessage(true, desc));
    }
    if (!token) return;
    const reply = await dispatch(changeUserPassword(oldPassword, newPassword));
    if (!reply) return;
    // Clearing the fields would count as new problems if the form still passed for checked, so
    // both are reset together.
    setValues(nothingTyped);
    setChecked(false);
    // Not from the page that the parent has opened meanwhile.
    if (navigation.isFocused()) navigation.goBack();
  });

  return {
    values,
    // Builds on the held values rather than those of this render, so two changes in quick
    // succession do not undo each other.
    onInputValueChanged: (field: keyof Passwords, value: string) =>
      setValues(held => ({ ...held, [field]: value })),
    /** Only after the first try: nobody likes to be corrected while typing. */
    problems: isChecked ? problems : undefined,
    refusals,
    save,
    isBusy,
  };
}
