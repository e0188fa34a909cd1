import { Config } from '../../core/config';
import { showCustomAlert } from '../../core/errors';
import { getAuthToken } from '../../core/storage';
import { redirectByAuthStatus } from '../../features/auth/actions/landing';
import { isMatchingRoute } from '../../features/auth/matchingRoutes';
import { surveyLetterToggled } from '../../features/survey/slices';
import { isChildKnown, openForChild, sayNotFound } from '../../frame/openAddress';
import { t } from '../../i18n/t';
import { getStartLink, onLink } from '../../platform/links';
import { restored, store } from '../../state/store';
import { tellOfLink } from '../../state/useVisits';
import { getActiveRouteName } from './getActiveRouteName';
import { keepForms, takeKeptForm } from './keepForms';
import { matchLink, type LinkTarget } from './matchLink';
import { NavigationService } from './NavigationService';

const MORE_OPTIONS = `${Config.DEEP_LINK_PREFIX}OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes`;

/** Resolves once the form stands there that has outlived the app, if there is one. */
let formShown: Promise<unknown> = Promise.resolve();

/**
 * Opens the link's screen, unless it lies behind a sign-in that nobody has made. Answers whether there is such a screen;
 * if not, the parent has been told. A message's link can concern `children` whom it doesn't name.
 */
export async function openLink(link: string, children?: number[]): Promise<boolean> {
  const page = isMatchingRoute(link);
  const target = matchLink(page ? `${MORE_OPTIONS}/${page.route}` : link, Config.DEEP_LINK_PREFIX);
  // What the parent has tapped comes above it.
  await formShown;
  if (target) await openPages([target], children);
  // What else reaches the app, such as a sign-on's answer, is none of the parent's business.
  else if (link.startsWith(Config.DEEP_LINK_PREFIX)) sayNotFound(store.dispatch);
  return !!target;
}

/** One above the other, for one of these children. */
async function openPages(pages: LinkTarget[], children?: number[]) {
  const isSignedIn = Boolean(await getAuthToken());
  // Before it knows the parent's role, a screen would let in everybody.
  await restored;
  if (pages[0].path[0] === 'OVTabNavigator' && !isSignedIn) return;

  async function open() {
    for (const { path, params } of pages) {
      const show = (left: LinkTarget['params']) => {
        NavigationService.openLink({ path, params: left });
        tellOfLink();
      };
      await store.dispatch(openForChild(path.at(-1)!, params, show, children));
    }
  }
  // A question about the page that the link leaves would stand over the new one, and so would the survey's letter.
  const { isVisible, customAlertParam: alert } = store.getState().customAlert;
  if (isVisible && (alert.cancelButtonText || alert.cancelButtonCallback)) {
    store.dispatch(showCustomAlert(false));
  }
  store.dispatch(surveyLetterToggled({ value: false }));
  const isStarting = getActiveRouteName(NavigationService.getState()) === 'OVAuthValidator';
  const isKnown =
    !!store.getState().userRole &&
    pages.every(({ params }) => store.dispatch(isChildKnown(params, children)));
  await open();
  if (!isStarting || !isSignedIn) return;

  async function findParent() {
    await store.dispatch(redirectByAuthStatus(NavigationService, true));
    // The link may be the first that the phone hears of a child.
    if (!isKnown && (await getAuthToken())) await open();
  }
  // The start screen would have found out who the parent is and then opened the first page. Only the former is wanted.
  void findParent().catch(() => {});
}

async function reopenForm() {
  const form = await takeKeptForm();
  if (!form) return;
  await openPages(form.pages, form.child ? [form.child] : []);
  // Else she may send the form and believe that her document is with it.
  if (form.isPickLost) store.dispatch(showCustomAlert(true, { desc: t('common.chooseAgain') }));
}

/** Opens the link that started the app and those that reach it later; answers how to stop. */
export function followLinks(): () => void {
  keepForms();
  formShown = reopenForm().catch(() => {});
  getStartLink()
    .then(link => (link ? openLink(link) : false))
    .catch(() => {});
  return onLink(link => void openLink(link).catch(() => {}));
}
