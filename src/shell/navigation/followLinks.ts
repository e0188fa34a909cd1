import { Config } from '../../core/config';
import { showCustomAlert } from '../../core/errors';
import { getAuthToken } from '../../core/storage';
import { redirectByAuthStatus } from '../../features/auth/actions/landing';
import { isMatchingRoute } from '../../features/auth/matchingRoutes';
import { surveyLetterToggled } from '../../features/survey/slices';
import { isChildKnown, openForChild, sayNotFound } from '../../frame/openAddress';
import { getStartLink, onLink } from '../../platform/links';
import { restored, store } from '../../state/store';
import { getActiveRouteName } from './getActiveRouteName';
import { keepForms, takeKeptForm } from './keepForms';
import { matchLink, type LinkTarget } from './matchLink';
import { NavigationService } from './NavigationService';

const MORE_OPTIONS = `${Config.DEEP_LINK_PREFIX}OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes`;

/**
 * Opens the link's screen, unless it lies behind a sign-in that nobody has made. Answers whether there is such a screen;
 * if not, the parent has been told. A message's link can concern `children` whom it doesn't name.
 */
export async function openLink(link: string, children?: number[]): Promise<boolean> {
  const page = isMatchingRoute(link);
  const target = matchLink(page ? `${MORE_OPTIONS}/${page.route}` : link, Config.DEEP_LINK_PREFIX);
  if (target) await openTarget(target, children);
  // What else reaches the app, such as a sign-on's answer, is none of the parent's business.
  else if (link.startsWith(Config.DEEP_LINK_PREFIX)) sayNotFound(store.dispatch);
  return !!target;
}

async function openTarget({ path, params }: LinkTarget, children?: number[]) {
  const isSignedIn = Boolean(await getAuthToken());
  // Before it knows the parent's role, a screen would let in everybody.
  await restored;
  if (path[0] === 'OVTabNavigator' && !isSignedIn) return;

  const open = () =>
    store.dispatch(
      openForChild(
        path.at(-1)!,
        params,
        left => NavigationService.openLink({ path, params: left }),
        children,
      ),
    );
  // A question about the page that the link leaves would stand over the new one, and so would the survey's letter.
  const { isVisible, customAlertParam: alert } = store.getState().customAlert;
  if (isVisible && (alert.cancelButtonText || alert.cancelButtonCallback)) {
    store.dispatch(showCustomAlert(false));
  }
  store.dispatch(surveyLetterToggled({ value: false }));
  const isStarting = getActiveRouteName(NavigationService.getState()) === 'OVAuthValidator';
  const isKnown = !!store.getState().userRole && store.dispatch(isChildKnown(params, children));
  await open();
  if (!isStarting || !isSignedIn) return;
  // The start screen would have found out who the parent is and then opened the first page. Only the former is wanted.
  await store.dispatch(redirectByAuthStatus(NavigationService, true));
  // The link may be the first that the phone hears of a child.
  if (!isKnown && (await getAuthToken())) await open();
}

/** Opens the link that started the app and those that reach it later; answers how to stop. */
export function followLinks(): () => void {
  keepForms();
  Promise.all([getStartLink(), takeKeptForm()])
    .then(async ([link, pages]) => {
      if (link && (await openLink(link))) return;
      for (const page of pages) await openTarget(page);
    })
    .catch(() => {});
  return onLink(link => void openLink(link).catch(() => {}));
}
