import type { ScreenTable } from '../../core/routes';

/** The way in. The start screen and Login come with the app. */
export const authScreens = {
  ForgotPassword: { link: 'OVAuthRoutes/ForgotPassword', load: () => import('./screens/ForgotPassword') },
  ConnectEmailAccount: {
    link: 'OVAuthRoutes/ConnectEmailAccount',
    load: () => import('./screens/ConnectEmailAccount'),
  },
  Maintenance: { link: 'OVAuthRoutes/Maintenance', load: () => import('./screens/Maintenance') },
} satisfies ScreenTable;

/** What a parent who is signed in changes of the account. */
export const accountScreens = {
  UserSettings: {
    link: 'OVMoreOptionRoutes/UserSettings',
    load: () => import('./screens/UpdateEmailAndPhone'),
  },
  Otp: { link: 'OVMoreOptionRoutes/OTP', load: () => import('./screens/OtpScreen') },
  CreateNewPassword: {
    link: 'OVMoreOptionRoutes/CreateNewPassword',
    load: () => import('./screens/CreateNewPassword'),
  },
  EditPhoneNumber: {
    link: 'OVMoreOptionRoutes/EditPhoneNumber',
    load: () => import('./screens/EditPhoneNumber'),
  },
  MyOmnigate: { link: 'OVMoreOptionRoutes/MyOmnigate', load: () => import('./screens/MyOmnigate') },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface AuthParams {
  ConnectEmailAccount: { omniGateIdToken?: string };
  Otp: { mobileNo: string; countryCode: string };
}
