import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { registered } from '../../../core/registry';
import { SessionEnded } from '../../../core/session';
import { getAuthToken } from '../../../core/storage';
import type { GraphQLResult } from '../../../core/types';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { showAlert } from '../../../platform/alert';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { handleLoginSuccess } from '../actions/landing';
import {
  getOmnigateOv2UserInfo,
  getOmnigateUserInfoFromClaim,
  linkUserWithOmniGate,
  linkUserWithOmniGateAndLogin,
} from '../actions/omnigate';
import { fetchUserDetails } from '../actions/userDetails';
import { Auth_0, showSignOnFailure } from '../Auth_0';
import { refusalOf } from '../refusal';

/** The two accounts beside each other. */
export interface OmnigateUserInfo {
  OmniGateAuthTokenClaimDto: { UID: string; Email: string; CountryCode: string; PhoneNumber: string };
  User: { ID: number; email: string; mobilePhoneCountryCode: string; mobilePhone: string };
  OmniGateCompareWithUser?: { IsDiffEmail: boolean; IsDiffPhone: boolean };
}

export function useConnectEmailAccount() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { omniGateIdToken } = useParams<'ConnectEmailAccount'>();
  const me = useAppSelector(state => state.userDetails.data?.me);
  // Who comes from the Login screen is not in yet, whoever an ended session has left in the store.
  const hasLoggedIn = Boolean(me) && !omniGateIdToken;

  const [token, setToken] = useState(omniGateIdToken);
  const [info, setInfo] = useState<OmnigateUserInfo>();
  const [loginId, setLoginId] = useState('');
  const [password, setPassword] = useState('');
  const [isConnected, setConnected] = useState(false);
  const [once, isBusy] = useOnce((job: () => Promise<void>) => job());
  // Nobody who has left the screen gets accounts linked behind their back.
  const isGone = useRef(false);

  // The maintenance screen may have come in between, and stays.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  async function connect(idToken: string) {
    const isLinked = await dispatch(
      me && hasLoggedIn
        ? linkUserWithOmniGate(me.email ?? '', idToken)
        : linkUserWithOmniGateAndLogin(loginId, password, idToken),
    );
    // However the parent leaves this page, the settings know of it.
    if (isLinked && hasLoggedIn) void dispatch(fetchUserDetails(false, false));
    if (isGone.current) return;
    if (isLinked) setConnected(true);
    else leave();
  }

  /** Shows what differs between the two accounts, or links them at once when nothing does. */
  async function compare(idToken: string, ask: Promise<GraphQLResult | false | undefined>, field: string) {
    try {
      const reply = await ask;
      if (isGone.current) return;
      if (!reply) return leave();
      const found: OmnigateUserInfo | undefined = reply.data?.[field];
      const differences = found?.OmniGateCompareWithUser;
      if (!differences) throw Object.assign(new Error(), { graphQLErrors: reply.errors });
      if (differences.IsDiffEmail || differences.IsDiffPhone) return setInfo(found);
    } catch (failure) {
      if (isGone.current || failure instanceof SessionEnded) return;
      showAlert(refusalOf(failure)?.message || t('error.somethingWentWrong'));
      return leave();
    }
    await connect(idToken);
  }

  const signOn = async () => {
    try {
      const { idToken } = await Auth_0.login();
      if (isGone.current) return;
      setToken(idToken);
      await compare(idToken, getOmnigateUserInfoFromClaim(idToken), 'omnigateUserInfoFromClaim');
    } catch (failure) {
      if (isGone.current) return;
      showSignOnFailure(failure);
      leave();
    }
  };

  const begin = async () => {
    // A link can open this screen for somebody who has yet to come in, or whose session has ended.
    if (!omniGateIdToken && !(await getAuthToken())) return registered.navigate('Login');
    if (hasLoggedIn && !isGone.current) await once(signOn);
  };

  useEffect(() => {
    isGone.current = false;
    void begin();
    return () => void (isGone.current = true);
    // Once, when the screen opens.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  return {
    view: viewOf({ isConnected, hasLoggedIn, hasToken: Boolean(token), isBusy, differs: Boolean(info) }),
    info,
    loginId,
    setLoginId,
    password,
    setPassword,
    isBusy,
    login() {
      if (!loginId || !password || !token) return;
      void once(() =>
        compare(token, getOmnigateOv2UserInfo(loginId, password, token), 'omnigateOv2UserInfo'),
      );
    },
    connectUserWithOmniGate: () => void (token && once(() => connect(token))),
    goToHomePage: () =>
      void once(() =>
        dispatch(handleLoginSuccess(hasLoggedIn ? { navigateToScreen: navigation.goBack } : {})),
      ),
    leave,
  };
}

interface Situation {
  isConnected: boolean;
  hasLoggedIn: boolean;
  hasToken: boolean;
  isBusy: boolean;
  differs: boolean;
}

/** A parent who is signed in, and whose accounts agree, never sees a form. */
function viewOf({ isConnected, hasLoggedIn, hasToken, isBusy, differs }: Situation) {
  if (isConnected) return 'connected';
  if (!hasToken) return 'nothing';
  if (differs) return 'mismatch';
  return hasLoggedIn && isBusy ? 'loading' : 'form';
}
