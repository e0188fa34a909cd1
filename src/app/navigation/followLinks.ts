import { Config } from '../../core/config';
import { getAuthToken, setItem } from '../../core/storage';
import { getStartLink, onLink } from '../../platform/links';
import { matchLink } from './matchLink';
import { NavigationService } from './NavigationService';

/** Opens the link's screen; false when it names none, or one behind a sign-in that nobody has made. */
async function openLink(link: string): Promise<boolean> {
  const target = matchLink(link, Config.DEEP_LINK_PREFIX);
  if (!target) return false;
  if (target.path[0] === 'OVTabNavigator' && !(await getAuthToken())) return false;
  NavigationService.openLink(target);
  return true;
}

/** Opens the link that started the app and those that reach it later; answers how to stop. */
export function followLinks(): () => void {
  const openStartLink = async () => {
    const link = await getStartLink();
    // The start screen still finds out who the parent is, but must not then leave the link's screen.
    if (link && (await openLink(link))) await setItem('restrictAuthRedirect', true);
  };
  openStartLink().catch(() => {});
  return onLink(link => void openLink(link).catch(() => {}));
}
