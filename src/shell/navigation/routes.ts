import type { RouteName } from '../../core/routes';
import type { NavigatorNode } from './resolveNavigate';

/** Route key → the path under which a link opens it. The first route of a table is where its stack starts. */
type RouteTable = { [Route in RouteName]?: string };

const OVAuthRoutes = {
  Login: 'OVAuthRoutes/Login',
  Maintenance: 'OVAuthRoutes/Maintenance',
  AuthValidatorRoute: 'OVAuthRoutes/AuthValidator',
  ForgotPassword: 'OVAuthRoutes/ForgotPassword',
  ConnectEmailAccount: 'OVAuthRoutes/ConnectEmailAccount',
} satisfies RouteTable;

const OVCheckInOutRoutes = {
  CheckInOutHome: 'OVCheckInOutRoutes/Home/:childID?/:centreID?/:CIDate?/:parentID?',
  CheckInCheckOutSuccess: 'OVCheckInOutRoutes/CheckInCheckOutSuccess',
  ConnectEmailAccount: OVAuthRoutes.ConnectEmailAccount,
} satisfies RouteTable;

const OVNotificationRoutes = {
  Notifications: 'OVNotificationRoutes/Notifications',
} satisfies RouteTable;

const OVMessageRoutes = {
  Message: 'OVMessageRoutes/Message',
  MessageDetail: 'OVMessageRoutes/MessageDetail/:childID/:broadcastID',
} satisfies RouteTable;

const OVMoreOptionRoutes = {
  MoreOptions: 'OVMoreOptionRoutes/MoreOptions',
  Event: 'OVMoreOptionRoutes/Events',
  EventList: 'OVMoreOptionRoutes/EventList',
  EventDetail: 'OVMoreOptionRoutes/EventDetail/:childID/:eventID/',
  Health: 'OVMoreOptionRoutes/Health/:childID',
  PastHealthRecords: 'OVMoreOptionRoutes/PastHealthHistory',
  AccountSettings: 'OVMoreOptionRoutes/AccountSettings',
  UserSettings: 'OVMoreOptionRoutes/UserSettings',
  Otp: 'OVMoreOptionRoutes/OTP',
  CreateNewPassword: 'OVMoreOptionRoutes/CreateNewPassword',
  EditPhoneNumber: 'OVMoreOptionRoutes/EditPhoneNumber',
  GuardianProfile: 'OVMoreOptionRoutes/GuardianProfile',
  TabSwitcherComponent: 'OVMoreOptionRoutes/TabSwitcherComponent',
  TransferSteps: 'OVMoreOptionRoutes/TransferSteps/:childID/:draftID',
  TransferStatus: 'OVMoreOptionRoutes/TransferStatus/:childID/:draftID',
  WithdrawSteps: 'OVMoreOptionRoutes/WithdrawSteps/:childID/:draftID',
  WithdrawStatus: 'OVMoreOptionRoutes/WithdrawStatus/:childID/:draftID',
  GiroSetup: 'OVMoreOptionRoutes/GiroSetup/:childID',
  AccountStatement: 'OVMoreOptionRoutes/AccountStatement/:childID',
  GiroOtherBank: 'OVMoreOptionRoutes/OtherBank',
  OCBCGiroWebview: 'OVMoreOptionRoutes/OCBCGiroWebview',
  Support: 'OVMoreOptionRoutes/Support',
  Photos: 'OVMoreOptionRoutes/Photos',
  AlbumDetails: 'OVMoreOptionRoutes/AlbumDetails/:childID/:eventID',
  DetailScreen: 'OVMoreOptionRoutes/DetailScreen/:childID/:eventId',
  GiroStatus: 'OVModalRoutes/GiroStatus',
  UserProfileView: 'OVMoreOptionRoutes/UserProfile',
  EditProfile: 'OVMoreOptionRoutes/EditProfile',
  Resources: 'OVMoreOptionRoutes/Resources',
  PDFViewer: 'OVMoreOptionRoutes/PDFViwer', // so spelt in the links that are out there
  Guardians: 'OVMoreOptionRoutes/Guardians',
  Temperature: 'OVMoreOptionRoutes/Temperature',
  ClassAttendance: 'OVMoreOptionRoutes/ClassAttendance/:childID/:CIDate?',
  AboutUs: 'OVMoreOptionRoutes/AboutUs',
  Enrichment: 'OVMoreOptionRoutes/Enrichment',
  GuardianIdentification: 'OVMoreOptionRoutes/GuardianIdentification',
  AddGuardian: 'OVMoreOptionRoutes/AddGuardian',
  GuardianSuccess: 'OVMoreOptionRoutes/GuardianSuccess',
  Portfolio: 'OVMoreOptionRoutes/Portfolio',
  Calendar: 'OVMoreOptionRoutes/Calendar',
  HolidayDetailScreen: 'OVMoreOptionRoutes/HolidayDetailScreen',
  LeaveScreen: 'OVMoreOptionRoutes/LeaveScreen',
  LeaveStatusScreen: 'OVMoreOptionRoutes/LeaveStatusScreen',
  ConnectEmailAccount: OVAuthRoutes.ConnectEmailAccount,
  MyOmnigate: 'OVMoreOptionRoutes/MyOmnigate',
  ParentInteraction: 'OVMoreOptionRoutes/ParentInteraction',
  NotificationOfAbsence: 'OVMoreOptionRoutes/NotificationOfAbsence',
  SubmissionSuccess: 'OVMoreOptionRoutes/SubmissionSuccess',
  ImmunisationRecords: 'OVMoreOptionRoutes/ImmunisationRecords',
  FoodAllergies: 'OVMoreOptionRoutes/FoodAllergies',
  MedicalConditions: 'OVMoreOptionRoutes/MedicalConditions',
  OperationalMatters: 'OVMoreOptionRoutes/OperationalMatters',
  ChatWithClassTeachers: 'OVMoreOptionRoutes/ChatWithClassTeachers',
  ActiveChats: 'OVMoreOptionRoutes/ParentInteraction/ActiveChats',
  GroupChannel: 'OVMoreOptionRoutes/ParentInteraction/GroupChannel/:channelUrl',
  CareJournal: 'OVMoreOptionRoutes/CareJournal/:tabId?/:childId?/:date?',
  CreateCareJournal: 'OVMoreOptionRoutes/CreateCareJournal/:type?/:childId',
} satisfies RouteTable;

const OVHomeRoutes = {
  HomeFeed: 'OVHomeRoutes/HomeFeed',
  UserProfileView: OVMoreOptionRoutes.UserProfileView,
  CustomWebView: 'OVHomeRoutes/CustomWebView',
} satisfies RouteTable;

const stack = (table: Record<string, string>): NavigatorNode => ({ kind: 'stack', routes: table });

/** The five tabs, in the order of the tab bar. */
export const tabs = {
  OVCheckInOutNavigator: stack(OVCheckInOutRoutes),
  OVHomeNavigator: stack(OVHomeRoutes),
  OVNotificationsNavigator: stack(OVNotificationRoutes),
  OVMessageNavigator: stack(OVMessageRoutes),
  OVMoreOptionsNavigator: stack(OVMoreOptionRoutes),
};

export const authStack = stack(OVAuthRoutes);

export const tabsNode: NavigatorNode = { kind: 'tabs', routes: tabs };

/** Every navigator and screen of the app. The first route of each navigator is its initial one. */
export const tree: NavigatorNode = {
  kind: 'switch',
  routes: {
    OVAuthValidator: OVAuthRoutes.AuthValidatorRoute,
    OVLogin: OVAuthRoutes.Login,
    OVTabNavigator: tabsNode,
    OVAuth: authStack,
    Maintenance: OVAuthRoutes.Maintenance,
    PageNotFound: 'PageNotFound',
  },
};
