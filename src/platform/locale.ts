import { getLocales } from 'expo-localization';
// The package's own index offers this event only as a hook, which tells after the screen was drawn again.
import { addLocaleListener } from 'expo-localization/build/ExpoLocalization';
import { I18nManager } from 'react-native';

/** The first of the user's preferred languages that is among the given ones. */
export function bestLanguage(languages: string[]): { language: string; isRTL: boolean } | undefined {
  const locale = getLocales().find(({ languageCode }) => languageCode && languages.includes(languageCode));
  return locale && { language: locale.languageCode!, isRTL: locale.textDirection === 'rtl' };
}

/** Returns what ends the listening. */
export function onLocaleChange(listener: () => void): () => void {
  const subscription = addLocaleListener(listener);
  return () => subscription.remove();
}

/** Holds from the next start on. The phone's own right-to-left setting must not turn an English app around. */
export function forceLayoutDirection(isRTL: boolean) {
  I18nManager.allowRTL(isRTL);
  I18nManager.forceRTL(isRTL);
}
