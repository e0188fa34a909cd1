import type { ParentRelation } from './guardianRows';
import type { SuccessParam } from './loginText';
import type { WizardParams } from './screens/useWizard';

export const guardianScreens = {
  Guardians: () => import('./screens/Guardians'),
  GuardianIdentification: () => import('./screens/GuardianIdentification'),
  AddGuardian: () => import('./screens/AddGuardian'),
  GuardianSuccess: () => import('./screens/GuardianSuccess'),
  GuardianProfile: () => import('./screens/GuardianProfile'),
  UserProfileView: () => import('./screens/UserProfileView'),
  EditProfile: () => import('./screens/EditProfile'),
};

/** What these screens take besides `Opening`. */
export interface GuardianParams {
  UserProfileView: {
    /** Opened from the list of parents and guardians. */
    isParentsAndGuardian?: boolean;
    userData?: ParentRelation;
  };
  AddGuardian: WizardParams;
  GuardianProfile: {
    guardianId: number;
    /** What the signed-in parent is to the child. */
    guardianApplicantType?: string;
  };
  GuardianSuccess: {
    /** Has a login already: there is nothing to share. */
    isExistingGuardian?: boolean;
    isResetPassword?: boolean;
    successParam: SuccessParam;
  };
}
