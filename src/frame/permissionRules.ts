import { AppConstants } from '../core/constants/app';
import type { PermissionRules } from '../kit/theme';

const account = ['Otp:view', 'CreateNewPassword:view', 'EditPhoneNumber:view', 'Support:view'] as const;

const leave = ['LeaveScreen:view', 'LeaveStatusScreen:view'] as const;

/** What every guardian may do who is more than a companion at the school gate. */
const guardian = [
  ...account,
  ...leave,
  'Home:view',
  'Notifications:view',
  'Message:view',
  'MessageDetail:view',
  'Calendar:view',
  'HolidayDetailScreen:view',
  'MoreOptions:view',
  'MoreOptionsAllMenu:view',
  'Event:view',
  'EventList:view',
  'EventDetail:view',
  'DetailScreen:view',
  'Health:view',
  'PastHealthRecord:view',
  'Attendance:view',
  'Attendance:viewAllTab',
  'AccountSettings:view',
  'UserSettings:view',
  'GuardianProfile:view',
  'TabSwitcherComponent:view',
  'TransferSteps:view',
  'TransferStatus:view',
  'WithdrawSteps:view',
  'WithdrawStatus:view',
  'GiroSetup:view',
  'GiroStatus:view',
  'GiroOtherBank:view',
  'OCBCGiroWebview:view',
  'AccountStatement:view',
  'InvoiceReceipts:view',
  'Photos:view',
  'AlbumDetails:view',
  'Resources.view', // with a dot, here and where it is asked for
  'Header:viewChildSwitch',
] as const;

const dynamic = {
  'BottomTabBar:view': ({ showFooter }: { showFooter?: boolean }) => showFooter === true,
};

/** What each role may see and do. */
export const permissionRules = {
  [AppConstants.MAIN_APPLICANT]: {
    static: [...guardian, 'UserProfileView:view', 'GuardianProfile:edit', 'GuardianProfile:remove'],
    dynamic,
  },
  [AppConstants.ALL_ACCESS]: { static: [...guardian, 'UserProfileView:view'], dynamic },
  [AppConstants.PARTIAL_ACCESS]: { static: guardian, dynamic },
  [AppConstants.CHECK_IN_OUT_ACCESS]: {
    static: [...account, ...leave, 'Attendance:view', 'GuardianProfileView:view'],
  },
  [AppConstants.UPCOMING_ENROLLED_ACCESS]: {
    static: [
      ...account,
      'MoreOptions:view',
      'AccountSettings:view',
      'UserSettings:view',
      'GuardianProfile:view',
      'GuardianProfile:edit',
      'GuardianProfile:remove',
      'UserProfileView:view',
      'Header:viewChildSwitch',
      'UpcomingEnrolledHome:view',
    ],
  },
} as const satisfies PermissionRules;

type Rule = (typeof permissionRules)[keyof typeof permissionRules];

/** What a screen may ask for. A right that no role has would lock everybody out. */
export type Right = Rule['static'][number] | keyof typeof dynamic;
