/*
 * Ties each fee screen's route name to its link pattern and to a loader, and types what the
 * screens take. `satisfies` checks the table against `ScreenTable` yet keeps its exact keys.
 */
import type { ScreenTable } from '../../core/routes';

export const feeScreens = {
  AccountStatement: {
    link: 'OVMoreOptionRoutes/AccountStatement/:childID',
    // Being inside a function, the import starts only when `load` is called.
    load: () => import('./screens/AccountStatement'),
  },
  GiroSetup: { link: 'OVMoreOptionRoutes/GiroSetup/:childID', load: () => import('./screens/GiroSetup') },
  GiroOtherBank: { link: 'OVMoreOptionRoutes/OtherBank', load: () => import('./screens/GiroForm') },
  OCBCGiroWebview: { link: 'OVMoreOptionRoutes/OCBCGiroWebview', load: () => import('./screens/BankPage') },
  GiroStatus: { link: 'OVModalRoutes/GiroStatus', load: () => import('./screens/GiroStatus') },
} satisfies ScreenTable;

/** What these screens take besides `Opening`. */
export interface FeeParams {
  /**
   * Keys repeat the route names above; `AccountStatement` has no entry.
   */
  GiroSetup: { ocbcResult?: boolean; isCDA?: boolean };
  GiroOtherBank: {
    isCDA?: boolean;
    childType?: 'child' | 'sibling';
    childName?: string;
    childBC?: string;
    bank?: string;
  };
  OCBCGiroWebview: { isCDA?: boolean };
  GiroStatus: { status: string; isCDA?: boolean };
}
