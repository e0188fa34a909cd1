import { AppState } from 'react-native';

/** Tells each time the app comes back to the front, and for how many milliseconds it was away. */
export function onReturn(hear: (away: number) => void): () => void {
  let left = AppState.currentState === 'background' ? Date.now() : undefined;
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'background') left ??= Date.now();
    if (state !== 'active' || left === undefined) return;
    const away = Date.now() - left;
    left = undefined;
    hear(away);
  });
  return () => subscription.remove();
}
