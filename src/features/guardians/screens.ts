export const guardianScreens = {
  Guardians: () => import('./screens/Guardians'),
  GuardianIdentification: () => import('./screens/GuardianIdentification'),
  AddGuardian: () => import('./screens/AddGuardian'),
  GuardianSuccess: () => import('./screens/GuardianSuccess'),
  GuardianProfile: () => import('./screens/GuardianProfile'),
  UserProfileView: () => import('./screens/UserProfileView'),
  EditProfile: () => import('./screens/EditProfile'),
};
