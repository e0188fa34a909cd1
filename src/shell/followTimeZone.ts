import { formOf } from '../frame/useChildOfOpening';
import { onKeyboard } from '../platform/keyboard';
import { onReturn } from '../platform/returns';
import { hasZoneChanged, restart } from '../platform/timeZone';
import { saved } from '../state/store';
import { getActiveRoutes } from './navigation/getActiveRouteName';
import { NavigationService } from './navigation/NavigationService';

const shown = () => getActiveRoutes(NavigationService.getState());

/** In milliseconds: a link or notice that brought the app back has opened its screen by then. */
const ARRIVAL = 300;

/**
 * After a flight the app would go on by the old zone's days until it ends. So it starts anew when the parent is back,
 * unless something may be typed where she is, a form is begun in any tab, or the return was for another screen; then it
 * waits for the next return.
 */
export function followTimeZone(): () => void {
  const typedOn = new Set<string | undefined>();
  const stops = [
    onKeyboard(isShown => isShown && typedOn.add(shown().at(-1)?.key)),
    onReturn(() => {
      if (!hasZoneChanged()) return;
      const place = shown().at(-1)?.key;
      setTimeout(async () => {
        const pages = shown().at(-2)?.state?.routes ?? [];
        // A page above a tab's first one may be a form, and hold what was chosen without a key.
        const isHome = pages.length < 2 && !pages.some(({ key }) => typedOn.has(key));
        const tabs = shown()[0]?.state?.routes ?? [];
        const isBegun = tabs.some(tab =>
          tab.state?.routes.slice(1).some(({ key = '' }) => typedOn.has(key) || formOf(key).isBegun),
        );
        if (place !== shown().at(-1)?.key || !isHome || isBegun) return;
        await saved();
        await restart();
      }, ARRIVAL);
    }),
  ];
  return () => stops.forEach(stop => stop());
}
