import { createContext, useContext, useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainPage } from './PlainPage';

export type Screen = ComponentType<any> & { preload?: () => Promise<void> };

/** Changes when every screen has to draw itself again: the navigators keep a drawn one until its own state changes. */
export const Appearance = createContext(0);

/**
 * A screen whose code loads when it is first opened, or before by `preload`. React's own `lazy` shows its fallback even
 * for code that is there already, and for a third of a second at least; this draws such a screen at once.
 */
export function lazyScreen(load: () => Promise<{ default: ComponentType<any> }>): Screen {
  let Loaded: ComponentType<any> | undefined;
  let loading: Promise<void> | undefined;

  const preload = () =>
    (loading ??= load().then(
      module => void (Loaded = module.default),
      error => {
        loading = undefined; // so that the next visit tries again
        throw error;
      },
    ));

  function LazyScreen(props: object) {
    useContext(Appearance);
    const [state, setState] = useState(Loaded ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      preload().then(
        () => setState('ready'),
        () => setState('failed'),
      );
    }, [state]);
    if (Loaded) return <Loaded {...props} />;
    if (state === 'loading') return <View style={styles.blank} />;
    return (
      <PlainPage message="This page couldn't load." button="Try again" onPress={() => setState('loading')} />
    );
  }
  LazyScreen.preload = preload;
  return LazyScreen;
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: 'white' } });
