import { createContext, useContext, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '../../kit/base/AboveKeyboard';
import { late } from '../../kit/base/late';
import { PlainPage } from './PlainPage';
import { ScreenBoundary } from './ScreenBoundary';

export type Screen = ComponentType<any> & { preload?: () => Promise<void> };

/** Changes when every screen has to draw itself again: the navigators keep a drawn one until its own state changes. */
export const Appearance = createContext(0);

/** A screen whose code loads when it is first opened, and whose failure is its own. */
export function lazyScreen(load: () => Promise<{ default: ComponentType<any> }>): Screen {
  const Content = late(load, {
    loading: <View style={styles.blank} />,
    failed: retry => <PlainPage message="This page couldn't load." button="Try again" onPress={retry} />,
  });

  function LazyScreen(props: object) {
    useContext(Appearance);
    return (
      <AboveKeyboard>
        <ScreenBoundary>
          <Content {...props} />
        </ScreenBoundary>
      </AboveKeyboard>
    );
  }
  return Object.assign(LazyScreen, { preload: Content.preload });
}

const styles = StyleSheet.create({ blank: { flex: 1, backgroundColor: 'white' } });
