export const feeScreens = {
  AccountStatement: () => import('./screens/AccountStatement'),
  GiroSetup: () => import('./screens/GiroSetup'),
  GiroOtherBank: () => import('./screens/GiroForm'),
  OCBCGiroWebview: () => import('./screens/BankPage'),
  GiroStatus: () => import('./screens/GiroStatus'),
};
