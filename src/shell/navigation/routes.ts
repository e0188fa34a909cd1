/*
 * Merges the screen tables of the features into one table of late-loading screens, and builds from
 * the same tables the tree of navigators. Each entry is keyed by its route name: its `link` ends
 * up in the tree, its `load` stays in `lateScreens`, and its parameters go into the global type
 * that checks navigation calls. The order of the spreads matters, since it decides which route a
 * navigator starts with.
 */
import type { RoutesOf, ScreenTable } from '../../core/routes';
import { accountScreens, authScreens, type AuthParams } from '../../features/auth/screens';
import { careJournalScreens, type CareJournalParams } from '../../features/carejournal/screens';
import { chatScreens, type ChatParams } from '../../features/chat/screens';
import { checkinScreens, type CheckinParams } from '../../features/checkin/screens';
import { enquiryScreens, type EnquiryParams } from '../../features/enquiries/screens';
import { eventScreens, type EventParams } from '../../features/events/screens';
import { feeScreens, type FeeParams } from '../../features/fees/screens';
import { guardianScreens, type GuardianParams } from '../../features/guardians/screens';
import { healthScreens, type HealthParams } from '../../features/health/screens';
import { homeScreens, type HomeParams } from '../../features/home/screens';
import { messageScreens, type MessageParams } from '../../features/messages/screens';
import { notificationScreens } from '../../features/notifications/screens';
import { photoScreens, type PhotoParams } from '../../features/photos/screens';
import { transferScreens, type TransferParams } from '../../features/transfer/screens';
import { moreScreens, type MoreParams } from '../more/screens';
import type { NavigatorNode } from './resolveNavigate';

/** These come with the app: `screens.ts` has them. */
const startLinks = {
  Login: 'OVAuthRoutes/Login',
  AuthValidatorRoute: 'OVAuthRoutes/AuthValidator',
};

/**
 * Taken out singly, so that other stacks can show this one screen without taking in the whole auth
 * table.
 */
const { ConnectEmailAccount } = authScreens;
const { UserProfileView } = guardianScreens;

/**
 * The borrowed screen stands after the spread: put first, it would become the initial route of the
 * stack.
 */
const OVCheckInOutRoutes = { ...checkinScreens, ConnectEmailAccount };
const OVHomeRoutes = { ...homeScreens, UserProfileView };
/** All that the menu opens, and what lies behind it. */
const OVMoreOptionRoutes = {
  ...moreScreens,
  ...accountScreens,
  ...careJournalScreens,
  ...chatScreens,
  ...enquiryScreens,
  ...eventScreens,
  ...feeScreens,
  ...guardianScreens,
  ...healthScreens,
  ...photoScreens,
  ...transferScreens,
  ConnectEmailAccount,
};

/** Every screen that loads when it is first opened. */
export const lateScreens = {
  PageNotFound: { link: 'PageNotFound', load: () => import('../PageNotFound') },
  ...authScreens,
  ...OVCheckInOutRoutes,
  ...OVHomeRoutes,
  ...notificationScreens,
  ...messageScreens,
  ...OVMoreOptionRoutes,
};

/**
 * The names come from the table, the parameters from the intersection, so a feature whose screens
 * take parameters has to be added in both places.
 */
type LateRoutes = RoutesOf<
  typeof lateScreens,
  AuthParams &
    CareJournalParams &
    ChatParams &
    CheckinParams &
    EnquiryParams &
    EventParams &
    FeeParams &
    GuardianParams &
    HealthParams &
    HomeParams &
    MessageParams &
    MoreParams &
    PhotoParams &
    TransferParams
>;

declare global {
  // The library looks here for what `useNavigation` may be asked for.
  namespace ReactNavigation {
    interface RootParamList extends LateRoutes {
      /**
       * The two start screens aren't in `lateScreens`, so they are added by hand; `undefined`
       * means that they take no parameters.
       */
      Login: undefined;
      AuthValidatorRoute: undefined;
    }
  }
}

/**
 * Drops the loaders and keeps the order of the keys: `{ PageNotFound: { link: 'PageNotFound', load
 * } }` becomes `{ PageNotFound: 'PageNotFound' }`. A string in `routes` marks a screen, an object
 * a nested navigator.
 */
const linksOf = (table: ScreenTable) =>
  Object.fromEntries(Object.entries(table).map(([route, { link }]) => [route, link]));
const stack = (table: ScreenTable): NavigatorNode => ({ kind: 'stack', routes: linksOf(table) });

/** The five tabs, in the order of the tab bar. */
export const tabs = {
  OVCheckInOutNavigator: stack(OVCheckInOutRoutes),
  OVHomeNavigator: stack(OVHomeRoutes),
  OVNotificationsNavigator: stack(notificationScreens),
  OVMessageNavigator: stack(messageScreens),
  OVMoreOptionsNavigator: stack(OVMoreOptionRoutes),
};

/**
 * `startLinks` comes first, which makes `Login` the initial route here.
 */
export const authStack: NavigatorNode = {
  kind: 'stack',
  routes: { ...startLinks, ...linksOf(authScreens) },
};

export const tabsNode: NavigatorNode = { kind: 'tabs', routes: tabs };

/** Every navigator and screen of the app. The first route of each navigator is its initial one. */
export const tree: NavigatorNode = {
  kind: 'switch',
  routes: {
    OVAuthValidator: startLinks.AuthValidatorRoute,
    OVLogin: startLinks.Login,
    OVTabNavigator: tabsNode,
    OVAuth: authStack,
    Maintenance: lateScreens.Maintenance.link,
    PageNotFound: lateScreens.PageNotFound.link,
  },
};
