import { authScreens, type AuthParams } from '../../features/auth/screens';
import AuthValidator from '../../features/auth/screens/AuthValidator';
import Login from '../../features/auth/screens/Login';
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
import type { RoutesOf } from '../../core/routes';
import { moreScreens, type MoreParams } from '../more/screens';
import { lazyScreen, type Screen } from './lazyScreen';

/** The survey is asked for at the two home screens, and takes their place. */
const withSurvey = (load: Loader, hasPrompt: boolean) => async () => {
  const [{ default: Home }, { surveyOver }] = await Promise.all([load(), import('../SurveyOverHome')]);
  return { default: surveyOver(Home, hasPrompt) };
};

type Loader = Parameters<typeof lazyScreen>[0];

const homes = {
  CheckInOutHome: withSurvey(checkinScreens.CheckInOutHome, false),
  HomeFeed: withSurvey(homeScreens.HomeFeed, true),
};

const loaders = {
  PageNotFound: () => import('../PageNotFound'),
  ...moreScreens,
  ...authScreens,
  ...careJournalScreens,
  ...chatScreens,
  ...checkinScreens,
  ...enquiryScreens,
  ...eventScreens,
  ...feeScreens,
  ...guardianScreens,
  ...healthScreens,
  ...homeScreens,
  ...notificationScreens,
  ...messageScreens,
  ...transferScreens,
  ...photoScreens,
};

type Loaded = RoutesOf<
  typeof loaders,
  MoreParams &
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
    PhotoParams &
    TransferParams
>;

declare global {
  // The library looks here for what `useNavigation` may be asked for.
  namespace ReactNavigation {
    interface RootParamList extends Loaded {
      AuthValidatorRoute: undefined;
      Login: undefined;
    }
  }
}

/**
 * The screens by route, each feature's own table; a screen is the default export of its file. The first two come with
 * the app: a file more would keep a parent waiting at the door, and bring along all that other screens share.
 */
const screens: Record<string, Screen> = {
  AuthValidatorRoute: AuthValidator,
  Login,
  ...Object.fromEntries(
    Object.entries<Loader>({ ...loaders, ...homes }).map(([route, load]) => [route, lazyScreen(load)]),
  ),
};

export const screenOf = (route: string): Screen => screens[route];

/** Loads a screen's code before it is opened. */
export const preload = (route: string): Promise<void> | undefined => screens[route]?.preload?.();
