export const transferScreens = {
  TabSwitcherComponent: () => import('./screens/RequestLists'),
  TransferStatus: () => import('./screens/TransferStatus'),
  TransferSteps: () => import('./screens/TransferSteps'),
  WithdrawStatus: () => import('./screens/WithdrawStatus'),
  WithdrawSteps: () => import('./screens/WithdrawSteps'),
};
