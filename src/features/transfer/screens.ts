export const transferScreens = {
  TabSwitcherComponent: () => import('./screens/RequestLists'),
  TransferStatus: () => import('./screens/TransferStatus'),
  TransferSteps: () => import('./screens/TransferSteps'),
  WithdrawStatus: () => import('./screens/WithdrawStatus'),
  WithdrawSteps: () => import('./screens/WithdrawSteps'),
};

/** What these screens take besides `Opening`. */
export interface TransferParams {
  TabSwitcherComponent: { withdrawalTab?: boolean };
  TransferSteps: { draftID: number; stepCount?: number };
  WithdrawSteps: { draftID: number; stepCount?: number };
}
