import type { Navigate } from './routes';
import type { Thunk } from './types';

/** What the core has to call above itself. The app registers these at start-up, so that imports point one way. */
export const registered = {
  navigate: (() => {}) as Navigate,
  goBack: (): void => {},
  /** Follows a link into the app, for one of `children` if it concerns them; says whether it names a screen. */
  openLink: async (_link: string, _children?: number[]): Promise<boolean> => false,
  signOutUser: (): Thunk<Promise<void>> => async () => {},
  /** The backend has ended the session: the parent is signed out, and reads why. */
  endSession: (): void => {},
  /** Asks when the children came and left on a day. */
  getChildStates:
    (_request: { childIds: number[]; date: string }): Thunk<unknown> =>
    async () => {},
  /** The document that signs in with `email` and `password` and answers the bearer token as `login`. */
  loginQuery: '',
};

export const register = (parts: Partial<typeof registered>) => void Object.assign(registered, parts);

type SignOutStep = { name: string; run: () => Promise<unknown> | unknown };
const signOutSteps: SignOutStep[] = [];

/** What a feature has to clean up at sign-out. Each step runs on its own: one that fails stops no other. */
export const onSignOut = (name: string, run: SignOutStep['run']) => void signOutSteps.push({ name, run });

export const getSignOutSteps = (): readonly SignOutStep[] => signOutSteps;
