/*
 * Gives the analytics events their names and fields and hands them to the platform module, which
 * sends them.
 */
import { makeTrace, sendEvent, setAnalyticsUser } from '../platform/analytics';
import { getAppVersion, getDeviceName } from '../platform/device';
import { Config } from './config';

export const newTrace = (name = 'cache_trace') => makeTrace(name);

export const trackAppOpen = () => sendEvent('app_open');

export const trackScreenView = (screenName: string) => sendEvent('screen_view', { screen_name: screenName });

export const trackClickEvent = (page_id: string, id: string) => sendEvent('product_click', { id, page_id });

export const trackPageView = (id: string) => sendEvent('product_view', { id });

/**
 * The user is set first, so that `user_login` follows under that id; when setting it fails, the
 * event is not sent. A number such as 42 is sent as the text "42", a missing id as an empty text.
 */
export async function trackSignIn(userId: string | number = ''): Promise<void> {
  const id = String(userId);
  await setAnalyticsUser(id);
  await sendEvent('user_login', { id });
}

/** Reports how a silent re-sign-in ended. */
export const firebaseLogEvent = (status: boolean, userId: string, error = '') =>
  sendEvent('auto_login', {
    status,
    appName: Config.APP_NAME,
    userId,
    // Spelled so by the reports that read it.
    deveiceName: getDeviceName(),
    appVersion: getAppVersion(),
    error,
  });
