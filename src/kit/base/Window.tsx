import {
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { Modal, StyleSheet, View, type ModalProps } from 'react-native';
import { onBackPress } from '../../platform/backPress';
import { AboveKeyboard } from './AboveKeyboard';
import { CloseOff } from './CloseOff';
import { AboveTabBar } from './useBottomBar';
import { useSpoken } from './spoken';
import { changeUnderFinger } from './tapTail';
import { ownPresses } from './webWindow';
import { Surrounding, useTurn } from './windowTurn';

type Layers = Record<string, ReactNode>;

let windows: string[] = [];
let layers: Layers = {};
const listeners = new Set<() => void>();

function change(next: { windows?: string[]; layers?: Layers }) {
  windows = next.windows ?? windows;
  layers = next.layers ?? layers;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const useTopWindow = () => useSyncExternalStore(subscribe, () => windows.at(-1));

/** Stands inside each window and draws there what must lie above it. */
function TopOfWindow() {
  const id = useId();
  const top = useTopWindow();
  const above = useSyncExternalStore(subscribe, () => layers);

  useLayoutEffect(() => {
    change({ windows: [...windows, id] });
    return () => change({ windows: windows.filter(other => other !== id) });
  }, [id]);

  if (top !== id) return null;
  return Object.entries(above).map(([key, content]) => (
    <View key={key} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {content}
    </View>
  ));
}

interface BackTaker {
  press: () => void;
  isAlert: boolean;
}

let backTakers: BackTaker[] = [];

/** The back key belongs to an alert, else to the newest window; a phone gives it to its own idea of a window. */
function pressBack() {
  (backTakers.findLast(({ isAlert }) => isAlert) ?? backTakers.at(-1))?.press();
  return true;
}

/** Keeps the back key from the page beneath while something stands over it. */
export function useBackKey(isOpen: boolean, onBack?: () => void, isAlert = false) {
  const press = useEffectEvent(() => onBack?.());
  useEffect(() => {
    if (!isOpen) return;
    const taker = { press: () => press(), isAlert };
    backTakers.push(taker);
    const stop = onBackPress(pressBack);
    return () => {
      stop();
      backTakers = backTakers.filter(other => other !== taker);
    };
  }, [isOpen, isAlert]);
}

/**
 * A window over the whole screen: what lies under it takes no touches. `onRequestClose` is the back key, and
 * Escape in a browser.
 */
export function Window({ children, visible = true, ...props }: ModalProps) {
  const { isOpen, surrounding, hasGone } = useTurn(visible);
  const { onRequestClose } = props;
  useBackKey(isOpen, () => onRequestClose?.(undefined as never));
  // A phone gives a window no name.
  useSpoken(isOpen ? props['aria-label'] : undefined);
  useLayoutEffect(() => {
    if (!isOpen) return;
    changeUnderFinger();
    return changeUnderFinger;
  }, [isOpen]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      {...ownPresses}
      {...props}
      visible={isOpen}
      onRequestClose={pressBack}
      onDismiss={() => {
        hasGone();
        props.onDismiss?.();
      }}
    >
      <Surrounding value={surrounding}>
        {/* The gesture by which an iPhone's screen reader leaves. */}
        <CloseOff pointerEvents="box-none" onAccessibilityEscape={pressBack}>
          <AboveTabBar value={false}>
            <AboveKeyboard pointerEvents="box-none">{children}</AboveKeyboard>
          </AboveTabBar>
        </CloseOff>
      </Surrounding>
      {/* An iPhone keeps a closing window mounted until it has gone. */}
      {isOpen && <TopOfWindow />}
    </Modal>
  );
}

/**
 * Banners, alerts and the busy screen. A window covers everything in the app's own tree, so while one is open
 * they are drawn inside it. The content finds no context there: hand it all that it needs.
 */
export function AboveAll({ children }: { children: ReactNode }) {
  const id = useId();
  const covered = useTopWindow() !== undefined;
  useLayoutEffect(() => {
    changeUnderFinger();
    return changeUnderFinger;
  }, []);

  useLayoutEffect(() => {
    if (covered) change({ layers: { ...layers, [id]: children } });
  }, [id, covered, children]);

  useLayoutEffect(
    () => () => {
      const { [id]: _gone, ...others } = layers;
      change({ layers: others });
    },
    [id, covered],
  );

  return covered ? null : children;
}
