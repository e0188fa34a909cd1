/*
 * Drives the login screen, with sign-in by password or through Omnigate. Both ways, and an
 * Omnigate sign-in picked up after a restart, run through the same once, so they share one busy
 * flag. On opening, the hook refreshes the school's configuration and theme, and whenever the
 * screen gains focus it checks whether the parent should be led elsewhere.
 */
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { trackClickEvent, trackPageView } from '../../../core/analytics';
import { CustomConfig } from '../../../core/brandColors';
import { refreshSchoolConfig } from '../../../core/schoolConfig';
import { getItem, removeItem, setItem } from '../../../core/storage';
import { threePartVersion } from '../../../core/version';
import { useOnce } from '../../../kit/base/useOnce';
import { SharedConfig } from '../../../kit/theme';
import { getAppVersion } from '../../../platform/device';
import { setCommonVariable } from '../../../state/coreActions';
import { useAppDispatch } from '../../../state/store';
import { loginByOmniGate } from '../actions/omnigate';
import { loginUser } from '../actions/signIn';
import { redirectByAuthStatus } from '../actions/landing';
import { Auth_0, showSignOnFailure } from '../Auth_0';
import { CLICK_FORGOT_PASSWORD_BUTTON, CLICK_LOGIN_BUTTON, OV2_DWA_PARENT_LOGIN } from '../analyticsNames';

/** Stands on the device while a sign-in waits for the sign-on page, in case the system ends the app meanwhile. */
const AWAITS_SIGN_ON = 'awaitsSignOn';

export function useLogin() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [loginId, setLoginId] = useState('');
  const [password, setPassword] = useState('');
  const [isFormShown, setFormShown] = useState(false);
  const [appVersion, setAppVersion] = useState('');
  // The theme lives outside React, so a change to it does not render anything by itself. Setting a
  // new object always counts as a change and forces the render.
  const [, redraw] = useState({});
  const [once, busy] = useOnce((signIn: () => Promise<unknown>) => signIn());

  // Not while it lies under the page that a link has opened: the parent would be taken away from there.
  useFocusEffect(useCallback(() => void dispatch(redirectByAuthStatus(navigation)), [dispatch, navigation]));

  useEffect(() => {
    // The steps run in sequence: the configuration is refreshed before the theme is fetched, and
    // the page view is tracked after both. An empty version is not written to the store.
    (async () => {
      await refreshSchoolConfig(dispatch, true);
      SharedConfig.setTheme(await CustomConfig.fetchTheme(), { forceUpdate: () => redraw({}) });
      trackPageView(OV2_DWA_PARENT_LOGIN);
      const version = threePartVersion(getAppVersion());
      if (version) dispatch(setCommonVariable('localAppVersion', version));
    })();
  }, [dispatch]);

  useFocusEffect(
    useCallback(() => setAppVersion(current => threePartVersion(getAppVersion()) || current), []),
  );

  // Completes a sign-on that was under way when the app was ended. The mark is read and then
  // removed, so it counts for one start only. A token alone is not enough: the mark must have been
  // there and this screen must still be in front.
  const finishOmnigate = useEffectEvent(async () => {
    const isAwaited = await getItem(AWAITS_SIGN_ON);
    await removeItem(AWAITS_SIGN_ON);
    // Asked for in any case: the phone then forgets what nobody waits for.
    const found = await Auth_0.resume().catch(() => null);
    if (found && isAwaited && navigation.isFocused())
      void once(() => dispatch(loginByOmniGate(found.idToken)));
  });
  useEffect(() => void finishOmnigate(), []);

  /** Signs in, or names the field that is still empty. */
  const proceed = (): 'loginId' | 'password' | undefined => {
    // The first empty field is named, so with both empty the answer is loginId. Undefined means
    // that the sign-in has begun, not that it has succeeded.
    if (!loginId) return 'loginId';
    if (!password) return 'password';
    void once(() => {
      Keyboard.dismiss();
      trackClickEvent(OV2_DWA_PARENT_LOGIN, CLICK_LOGIN_BUTTON);
      return dispatch(loginUser(loginId, password));
    });
  };

  const signInWithOmnigate = () =>
    void once(async () => {
      void setItem(AWAITS_SIGN_ON, true);
      try {
        // The mark goes whether the sign-on succeeds or fails, and the token is used only after
        // the removal is done. A mark left behind would let a later start take up a sign-on that
        // is already over.
        const { idToken } = await Auth_0.login().finally(() => removeItem(AWAITS_SIGN_ON));
        await dispatch(loginByOmniGate(idToken));
      } catch (failure) {
        // Both steps are awaited inside the try, so a failure of the sign-on page and one of the
        // login after it end up here.
        showSignOnFailure(failure);
      }
    });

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
    appVersion,
    proceed,
    signInWithOmnigate,
    openForgotPassword,
  };
}
