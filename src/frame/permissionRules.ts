import { AppConstants } from '../core/constants/app';
import type { PermissionRules } from '../kit/theme';

const account = ['Otp:view', 'CreateNewPassword:view', 'EditPhoneNumber:view', 'Support:view'];

const leave = ['LeaveScreen:view', 'LeaveStatusScreen:view'];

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
];

const dynamic = {
  'BottomTabBar:view': ({ showFooter }: { showFooter?: boolean }) => showFooter === true,
};

/** What each role may see and do. */
export const permissionRules: PermissionRules = {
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
};
