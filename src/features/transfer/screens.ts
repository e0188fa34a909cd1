/*
 * Ties five screens to their link patterns and to functions that import a screen's module only
 * when called. `satisfies` checks the table against `ScreenTable` while its type keeps the exact
 * keys.
 */
import type { ScreenTable } from '../../core/routes';

export const transferScreens = {
  TabSwitcherComponent: {
    link: 'OVMoreOptionRoutes/TabSwitcherComponent',
    load: () => import('./screens/RequestLists'),
  },
  TransferStatus: {
    link: 'OVMoreOptionRoutes/TransferStatus/:childID/:draftID',
    load: () => import('./screens/TransferStatus'),
  },
  TransferSteps: {
    link: 'OVMoreOptionRoutes/TransferSteps/:childID/:draftID',
    load: () => import('./screens/TransferSteps'),
  },
  WithdrawStatus: {
    link: 'OVMoreOptionRoutes/WithdrawStatus/:childID/:draftID',
    load: () => import('./screens/WithdrawStatus'),
  },
  WithdrawSteps: {
    link: 'OVMoreOptionRoutes/WithdrawSteps/:childID/:draftID',
    load: () => import('./screens/WithdrawSteps'),
  },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface TransferParams {
  /**
   * `RequestLists` clears this as soon as it acts on it, so one navigation switches the tab at
   * most once.
   */
  TabSwitcherComponent: { withdrawalTab?: boolean };
  TransferSteps: { draftID: number; stepCount?: number };
  WithdrawSteps: { draftID: number; stepCount?: number };
}
