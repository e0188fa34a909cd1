/*
 * Holds the state and actions for signing in with a login ID and password. On mounting it starts
 * the redirect check and, without waiting for that, loads the school's settings, then the theme,
 * then stores the app version. Sign-in runs through a guard that admits one run at a time and
 * mirrors it in busy for drawing.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { trackClickEvent, trackPageView } from '../../../core/analytics';
import { CustomConfig } from '../../../core/brandColors';
import { getSchoolConfig, storeSchoolConfig } from '../../../core/schoolConfig';
import { threePartVersion } from '../../../core/version';
import { SharedConfig } from '../../../kit/theme';
import { getAppVersion } from '../../../platform/device';
import { setCommonVariable } from '../../../state/coreActions';
import { useAppDispatch } from '../../../state/store';
import { loginUser } from '../actions/signIn';
import { redirectByAuthStatus } from '../actions/userDetails';
import { CLICK_FORGOT_PASSWORD_BUTTON, CLICK_LOGIN_BUTTON, OV2_DWA_PARENT_LOGIN } from '../analyticsNames';

type Busy = 'password' | 'omnigate' | undefined;

export function useLogin() {
  const navigation = useNavigation<any>();
  const dispatch = useAppDispatch();
  const [loginId, setLoginId] = useState('');
  const [password, setPassword] = useState('');
  const [busy, setBusy] = useState<Busy>();
  const [isFormShown, setFormShown] = useState(false);
  const [isPasswordHidden, setPasswordHidden] = useState(true);
  const [appVersion, setAppVersion] = useState('');
  // The theme sits outside React state, so it needs a forced render; a fresh object never equals
  // the last one and therefore triggers it.
  const [, redraw] = useState({});
  // The drawn state is a moment late: two quick taps would both find the button free.
  const isRunning = useRef(false);

  useEffect(() => {
    dispatch(redirectByAuthStatus(navigation));
    (async () => {
      await storeSchoolConfig(variables => dispatch(getSchoolConfig(variables)), true);
      SharedConfig.setTheme(await CustomConfig.fetchTheme(), { forceUpdate: () => redraw({}) });
      trackPageView(OV2_DWA_PARENT_LOGIN);
      const version = threePartVersion(getAppVersion());
      if (version) dispatch(setCommonVariable('localAppVersion', version));
    })();
  }, [dispatch, navigation]);

  // Reads the version again on focus and keeps the old one if the result is empty. The empty
  // dependency list matters: a new callback per render would rerun the effect each time.
  useFocusEffect(
    useCallback(() => setAppVersion(current => threePartVersion(getAppVersion()) || current), []),
  );

  async function once(kind: Busy, run: () => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(kind);
    // finally frees the guard after a failure too; otherwise one rejected sign-in would block the
    // later ones.
    try {
      await run();
    } finally {
      isRunning.current = false;
      setBusy(undefined);
    }
  }

  /** Signs in, or names the field that is still empty. */
  const proceed = (): 'loginId' | 'password' | undefined => {
    // The login ID is checked first, so two empty fields give 'loginId'. Nothing is trimmed: a
    // single space counts as filled.
    if (!loginId) return 'loginId';
    if (!password) return 'password';
    // Not awaited: proceed returns undefined right away, also when a run is under way and the tap
    // is dropped.
    once('password', async () => {
      Keyboard.dismiss();
      trackClickEvent(OV2_DWA_PARENT_LOGIN, CLICK_LOGIN_BUTTON);
      await dispatch(loginUser(loginId, password));
    });
  };

  const openForgotPassword = () => {
    trackClickEvent(OV2_DWA_PARENT_LOGIN, CLICK_FORGOT_PASSWORD_BUTTON);
    navigation.navigate('ForgotPassword');
  };

  return {
    loginId,
    setLoginId,
    password,
    setPassword,
    busy,
    isFormShown,
    setFormShown,
    isPasswordHidden,
    togglePassword: () => setPasswordHidden(hidden => !hidden),
    appVersion,
    proceed,
    openForgotPassword,
  };
}
