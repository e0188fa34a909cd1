import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** What an opener may say to any screen. */
export interface Opening {
  /** Unless it is false, the tab bar stays. */
  showTabBar?: boolean;
  /** Where the screen's way back leads, and with which parameters; else to the screen before. */
  backNavigation?: RouteName;
  params?: object;
  /** Keeps the phone's back key from leaving it. */
  preventFirstBackPress?: boolean;
  /** The menu's own way back. */
  goBack?: () => void;
  showOnlyTechnicalAssistance?: boolean;
  /** What the screen says once it is there. */
  toastParam?: { desc: string; toastMode: string } | null;
}

/** The screens of a feature by route; the first of a stack is where it starts. */
export type ScreenTable = Record<
  string,
  {
    /** The path under which a link opens it. Links are out there for years. */
    link: string;
    /** Runs when the screen is first opened, and brings its file; the screen is the default export. */
    load: () => Promise<{ default: unknown }>;
  }
>;

/** Each route of `Tables` with what `navigate` may, or must, give it: `Params` holds what only that screen takes. */
export type RoutesOf<Tables, Params> = {
  [Route in keyof Tables]: Route extends keyof Params
    ? object extends Params[Route]
      ? (Opening & Params[Route]) | undefined
      : Opening & Params[Route]
    : Opening | undefined;
};

/** Every route of the app; the features' `screens.ts` name them. */
export type Routes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;
export type RouteName = keyof Routes;

/** The routes that open without any parameters. */
export type PlainRoute = { [Route in RouteName]: undefined extends Routes[Route] ? Route : never }[RouteName];

/** A route and its parameters, as `navigate` takes them. */
export type Destination<Route extends RouteName = RouteName> = Route extends unknown
  ? undefined extends Routes[Route]
    ? [route: Route, params?: Routes[Route]]
    : [route: Route, params: Routes[Route]]
  : never;

export interface Navigate {
  <Route extends RouteName>(...to: Destination<Route>): void;
  /** For a route that a table gives. */
  (route: PlainRoute, params?: Opening): void;
}

/** For `useNavigation` in a screen that replaces itself or goes back several steps. */
export type StackNavigation = NativeStackNavigationProp<Routes>;
