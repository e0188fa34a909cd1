export const feeScreens = {
  AccountStatement: () => import('./screens/AccountStatement'),
  GiroSetup: () => import('./screens/GiroSetup'),
  GiroOtherBank: () => import('./screens/GiroForm'),
  OCBCGiroWebview: () => import('./screens/BankPage'),
  GiroStatus: () => import('./screens/GiroStatus'),
};

/** What these screens take besides `Opening`. */
export interface FeeParams {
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
