import { authScreens } from '../../features/auth/screens';
import AuthValidator from '../../features/auth/screens/AuthValidator';
import Login from '../../features/auth/screens/Login';
import { careJournalScreens } from '../../features/carejournal/screens';
import { chatScreens } from '../../features/chat/screens';
import { checkinScreens } from '../../features/checkin/screens';
import { enquiryScreens } from '../../features/enquiries/screens';
import { eventScreens } from '../../features/events/screens';
import { feeScreens } from '../../features/fees/screens';
import { guardianScreens } from '../../features/guardians/screens';
import { healthScreens } from '../../features/health/screens';
import { homeScreens } from '../../features/home/screens';
import { messageScreens } from '../../features/messages/screens';
import { notificationScreens } from '../../features/notifications/screens';
import { photoScreens } from '../../features/photos/screens';
import { transferScreens } from '../../features/transfer/screens';
import { moreScreens } from '../more/screens';
import { lazyScreen, type Screen } from './lazyScreen';

/** The survey is asked for at the two home screens, and takes their place. */
const withSurvey = (load: Parameters<typeof lazyScreen>[0], hasPrompt: boolean) => async () => {
  const [{ default: Home }, { surveyOver }] = await Promise.all([load(), import('../SurveyOverHome')]);
  return { default: surveyOver(Home, hasPrompt) };
};

const loaders: Record<string, Parameters<typeof lazyScreen>[0]> = {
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
  CheckInOutHome: withSurvey(checkinScreens.CheckInOutHome, false),
  HomeFeed: withSurvey(homeScreens.HomeFeed, true),
};

/**
 * The screens by route, each feature's own table; a screen is the default export of its file. The first two come with
 * the app: a file more would keep a parent waiting at the door, and bring along all that other screens share.
 */
const screens: Record<string, Screen> = {
  AuthValidatorRoute: AuthValidator,
  Login,
  ...Object.fromEntries(Object.entries(loaders).map(([route, load]) => [route, lazyScreen(load)])),
};

export const screenOf = (route: string): Screen => screens[route];

/** Loads a screen's code before it is opened. */
export const preload = (route: string): Promise<void> | undefined => screens[route]?.preload?.();
