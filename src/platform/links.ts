import { Linking } from 'react-native';
import { isRestart } from './timeZone';

/** The link that started the app, if one did. */
export const getStartLink = async (): Promise<string | null> =>
  (await isRestart()) ? null : Linking.getInitialURL();

/** Calls `open` for each link that reaches the running app; answers how to stop. */
export function onLink(open: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => open(url));
  return () => subscription.remove();
}
