/*
 * Draws a floating button that either runs `addAction` or, when it has options, opens a window of
 * choices. Opening and closing take two steps each: the owner's `active` governs the window, and
 * `areShown` in here governs the fades and whether a choice takes presses. Opening asks the owner
 * first and shows the choices after; closing runs the other way round. One timer carries the
 * second step of both.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Backdrop } from '../base/Backdrop';
import { Touch } from '../base/Touch';
import { useBottomBar } from '../base/useBottomBar';
import { Window } from '../base/Window';
import { Icon } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles, SharedConfig } from '../theme';
import { AnimatedListItem } from './AnimatedListItem';

export interface FABOption {
  /**
   * Serves as the key and as the place in the fade order, so ids must be unique and run from 1 to
   * the number of options.
   */
  id: number;
  title: string;
  action: () => void;
  testID?: string;
}

export interface FABProps {
  options?: readonly FABOption[];
  active?: boolean;
  handleFABPress?: (isOpen: boolean) => void;
  /**
   * Called only when there are no options.
   */
  addAction?: (event: GestureResponderEvent) => void;
  disableBtn?: boolean;
  /**
   * Picks which pale fill a disabled button gets, and changes nothing else.
   */
  isKLO?: boolean;
  testID?: string;
}

/** The round "add" button of a screen. Its owner keeps whether the list of choices is open. */
export function FAB({
  options = [],
  active = false,
  handleFABPress,
  addAction,
  disableBtn,
  ...props
}: FABProps) {
  const [areShown, setAreShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Once the button is gone, no waiting step may still run.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Drops the step still waiting. Otherwise a close within 300 ms of opening would be followed by
  // the choices appearing in a window about to go.
  const later = (run: () => void, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(run, delay);
  };
  // The window has to be there before the choices fade in. Of three, id 3 then starts at once and
  // id 1 after 200 ms.
  const open = () => {
    handleFABPress?.(true);
    later(() => setAreShown(true), 300);
  };
  // With three options the last choice starts to fade after 300 ms and takes 200, so it is done as
  // the owner hears `false`.
  const close = () => {
    setAreShown(false);
    // The choices fade out inside the window that is still open.
    later(() => handleFABPress?.(false), 500);
  };
  const bottom = useBottomBar();
  const { btnPrimaryBgColor, primaryTextColor } = SharedConfig.Colors;
  const pale = props.isKLO ? '#F8D1A6' : '#CAEEF6';

  // `box-none` lets presses beside the button through to the screen; `none` lets through those on
  // a disabled button too.
  return (
    <View style={[styles.place, { bottom: 22 + bottom }]} pointerEvents={disableBtn ? 'none' : 'box-none'}>
      <Touch
        testID={props.testID}
        label="Add"
        aria-expanded={options.length ? active : undefined}
        disabled={disableBtn}
        onPress={options.length ? open : addAction}
        style={[styles.button, { backgroundColor: disableBtn ? pale : btnPrimaryBgColor }]}
      >
        <Icon
          set="material"
          name={active ? 'clear' : 'add'}
          size={active ? 25 : 30}
          color={baseStyles.white}
        />
      </Touch>
      {options.length > 0 && (
        <Window visible={active} onRequestClose={close} aria-label="Add">
          <Backdrop color={baseStyles.overlayColor} onPress={close} />
          {/* A choice that can't be seen yet, or has been made, takes no press. */}
          <View style={styles.list} pointerEvents={areShown ? 'box-none' : 'none'}>
            {options.map(({ id, title, action, testID }) => (
              <AnimatedListItem
                key={id}
                index={id}
                itemLength={options.length}
                reverseOrder
                duration={200}
                delay={100}
                visible={areShown}
              >
                <Touch
                  testID={testID}
                  style={styles.option}
                  onPress={() => {
                    action();
                    close();
                  }}
                >
                  <StyledText
                    numberOfLines={1}
                    style={{ color: primaryTextColor, fontFamily: baseStyles.latoBold }}
                  >
                    {title}
                  </StyledText>
                </Touch>
              </AnimatedListItem>
            ))}
          </View>
        </Window>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 15 },
  button: {
    width: baseStyles.btnCircular56,
    height: baseStyles.btnCircular56,
    borderRadius: baseStyles.btnCircular56 / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.3)',
  },
  list: { position: 'absolute', bottom: 180, right: 15, alignItems: 'flex-end', gap: 5 },
  option: {
    minWidth: 80,
    height: 48,
    paddingHorizontal: 20,
    borderRadius: 25,
    borderWidth: 0.5,
    borderColor: baseStyles.lightGrey,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.white,
  },
});
