import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

export interface AutoLoginCompProps {
  authToken: () => string | null | undefined | Promise<string | null | undefined>;
  loginCred: () => Credentials | Promise<Credentials>;
  /** Tries the token at the backend. */
  fetchUserDetails: () => Result | Promise<Result>;
  loginUser: (email: string, password: string) => unknown;
  signOut: () => unknown;
}

type Credentials = { userMail?: string; userPass?: string } | null | undefined | false;
type Result = { errors?: { message?: string }[] } | null | undefined | false;

async function handleAutoLogin(props: AutoLoginCompProps): Promise<void> {
  const [token, credentials] = await Promise.all([props.authToken(), props.loginCred()]);
  if (!token) return void (await props.signOut());
  const result = await props.fetchUserDetails();
  if ((result || undefined)?.errors?.[0]?.message !== 'invalid or expired token') return;
  const { userMail, userPass } = credentials || {};
  await (userMail && userPass ? props.loginUser(userMail, userPass) : props.signOut());
}

/**
 * Looks after the session each time its app comes back to the front. This app needs none: its requests renew their
 * token themselves.
 */
export function AutoLoginComp(props: AutoLoginCompProps) {
  const check = useEffectEvent(() => handleAutoLogin(props));

  useEffect(() => {
    let appState: string | null = AppState.currentState;
    let isChecking = false;
    const handleAppStateChange = async (next: string) => {
      const isBack = /inactive|background/.test(appState ?? '') && next === 'active';
      // Noted before the check: one that takes its time would hide the next return.
      appState = next;
      if (!isBack || isChecking) return;
      isChecking = true;
      // What fails is tried again at the next return.
      await check().catch(() => {});
      isChecking = false;
    };
    const subscription = AppState.addEventListener('change', next => void handleAppStateChange(next));
    return () => subscription.remove();
  }, []);

  return null;
}
