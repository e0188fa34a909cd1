/** The screens of this feature by route; each loads when it is first opened. The start screen and Login come with the app. */
export const authScreens = {
  ForgotPassword: () => import('./screens/ForgotPassword'),
  ConnectEmailAccount: () => import('./screens/ConnectEmailAccount'),
  Maintenance: () => import('./screens/Maintenance'),
  UserSettings: () => import('./screens/UpdateEmailAndPhone'),
  Otp: () => import('./screens/OtpScreen'),
  CreateNewPassword: () => import('./screens/CreateNewPassword'),
  EditPhoneNumber: () => import('./screens/EditPhoneNumber'),
  MyOmnigate: () => import('./screens/MyOmnigate'),
};

/** What these screens take besides `Opening`. */
export interface AuthParams {
  ConnectEmailAccount: { omniGateIdToken?: string };
  Otp: { mobileNo: string; countryCode: string };
}
