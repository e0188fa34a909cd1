export const feeScreens = {
  AccountStatement: () => import('./screens/AccountStatement'),
};
