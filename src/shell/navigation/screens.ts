import type { RouteName } from '../../core/routes';
import AuthValidator from '../../features/auth/screens/AuthValidator';
import Login from '../../features/auth/screens/Login';
import { lazyScreen, type Screen } from './lazyScreen';
import { lateScreens } from './routes';

type Loader = Parameters<typeof lazyScreen>[0];

/** The survey is asked for at the two home screens, and takes their place. */
const withSurvey = (load: Loader, hasPrompt: boolean) => async () => {
  const [{ default: Home }, { surveyOver }] = await Promise.all([load(), import('../SurveyOverHome')]);
  return { default: surveyOver(Home, hasPrompt) };
};

/**
 * These come with the app: a file more would keep a parent waiting at the door, and bring along all that other screens
 * share.
 */
const startScreens: Record<Exclude<RouteName, keyof typeof lateScreens>, Screen> = {
  AuthValidatorRoute: AuthValidator,
  Login,
};

const loaders: [string, Loader][] = [
  ...Object.entries(lateScreens).map(([route, { load }]): [string, Loader] => [route, load]),
  ['CheckInOutHome', withSurvey(lateScreens.CheckInOutHome.load, false)],
  ['HomeFeed', withSurvey(lateScreens.HomeFeed.load, true)],
];

const screens: Record<string, Screen> = {
  ...startScreens,
  ...Object.fromEntries(loaders.map(([route, load]) => [route, lazyScreen(load)])),
};

export const screenOf = (route: string): Screen => screens[route];

/** Loads a screen's code before it is opened. */
export const preload = (route: string): Promise<void> | undefined => screens[route]?.preload?.();
