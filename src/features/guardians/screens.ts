import type { ScreenTable } from '../../core/routes';
import type { ParentRelation } from './guardianRows';
import type { SuccessParam } from './loginText';
import type { WizardParams } from './screens/useWizard';

export const guardianScreens = {
  Guardians: { link: 'OVMoreOptionRoutes/Guardians', load: () => import('./screens/Guardians') },
  GuardianIdentification: {
    link: 'OVMoreOptionRoutes/GuardianIdentification',
    load: () => import('./screens/GuardianIdentification'),
  },
  AddGuardian: { link: 'OVMoreOptionRoutes/AddGuardian', load: () => import('./screens/AddGuardian') },
  GuardianSuccess: {
    link: 'OVMoreOptionRoutes/GuardianSuccess',
    load: () => import('./screens/GuardianSuccess'),
  },
  GuardianProfile: {
    link: 'OVMoreOptionRoutes/GuardianProfile',
    load: () => import('./screens/GuardianProfile'),
  },
  UserProfileView: {
    link: 'OVMoreOptionRoutes/UserProfile',
    load: () => import('./screens/UserProfileView'),
  },
  EditProfile: { link: 'OVMoreOptionRoutes/EditProfile', load: () => import('./screens/EditProfile') },
} satisfies ScreenTable;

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
