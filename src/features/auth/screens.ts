/** The screens of this feature by route; each loads when it is first opened. */
export const authScreens = {
  AuthValidatorRoute: () => import('./screens/AuthValidator'),
  Login: () => import('./screens/Login'),
};
