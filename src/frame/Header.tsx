import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getChildName } from '../core/children';
import type { Opening } from '../core/routes';
import { fetchActiveChildId } from '../state/coreActions';
import { Backdrop } from '../kit/base/Backdrop';
import { Window } from '../kit/base/Window';
import { Icon } from '../kit/Icon';
import { StyledText } from '../kit/StyledText';
import { baseStyles, SharedConfig } from '../kit/theme';
import { onBackPress } from '../platform/backPress';
import { activeChild, activeRelation } from '../state/selectors';
import { useAppDispatch, useAppSelector } from '../state/store';
import { ChildAvatars } from './ChildAvatars';
import { SwitchChildren } from './SwitchChildren';
import { useCan } from './useCan';

export interface HeaderProps {
  routeName?: string;
  backButton?: () => void;
  headerButtton?: () => ReactNode;
  hideChildHeader?: boolean;
  onRefresh?: () => void;
  /** Asked when the parent chooses another child, who is in view only once it calls `go`. */
  beforeSwitch?: (go: () => void) => void;
  enableCheckinCheckoutChild?: boolean;
  /** Says in words whom the page is about: what is sent or paid there is one child's. */
  namesChild?: boolean;
}

const backArrow = () => <Icon set="community" name="arrow-left" size={30} color="white" />;

/** The title bar of the signed-in screens, with the way back and the children to switch between. */
export function Header({
  routeName = '',
  backButton,
  headerButtton = backArrow,
  hideChildHeader = false,
  onRefresh,
  beforeSwitch,
  enableCheckinCheckoutChild = false,
  namesChild,
}: HeaderProps) {
  const [modalVisible, handleModal] = useState(false);
  const insets = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const activeId = useAppSelector(activeChild);
  const relation = useAppSelector(activeRelation);
  const can = useCan();
  useHeldBack();

  useEffect(() => {
    void dispatch(fetchActiveChildId());
  }, [dispatch]);

  const close = useCallback(() => handleModal(false), []);
  // Who comes back to the screen later didn't ask for it.
  useFocusEffect(useCallback(() => close, [close]));
  const childSwitch = () => (
    <>
      {!hideChildHeader && <ChildAvatars activeId={activeId} onPress={() => handleModal(true)} />}
      <Window visible={modalVisible} onRequestClose={close} aria-label="Children">
        {/* A screen reader's way out; the finger's is all around the cards. */}
        <Backdrop onPress={close} />
        <Pressable accessible={false} tabIndex={-1} style={styles.backdrop} onPress={close}>
          <SwitchChildren
            childSelected={activeId}
            onRefresh={onRefresh}
            beforeSwitch={beforeSwitch}
            enableCheckinCheckoutChild={enableCheckinCheckoutChild}
            handleModal={close}
          />
        </Pressable>
      </Window>
    </>
  );

  const { primaryColor, secondaryTextColor } = SharedConfig.Colors;
  return (
    <View
      testID="Header.container"
      style={[
        styles.bar,
        { paddingTop: insets.top + 8, backgroundColor: primaryColor || baseStyles.primaryColor },
      ]}
    >
      <View style={styles.side}>
        {backButton && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Back"
            style={styles.back}
            onPress={backButton}
          >
            {headerButtton()}
          </Pressable>
        )}
      </View>
      <View style={styles.middle}>
        <StyledText accessibilityRole="header" style={[styles.title, { color: secondaryTextColor }]}>
          {routeName}
        </StyledText>
        {namesChild && relation && (
          <StyledText numberOfLines={3} style={[styles.name, { color: secondaryTextColor }]}>
            {getChildName(relation)}
          </StyledText>
        )}
      </View>
      <View style={[styles.side, styles.children]}>
        {can<ReactNode>({ action: 'Header:viewChildSwitch', yes: childSwitch })}
      </View>
    </View>
  );
}

/** A screen opened with `preventFirstBackPress` keeps the phone's back key from leaving it, those above it included. */
function useHeldBack() {
  const params = useRoute().params as Opening | undefined;
  const isHeld = useRef(false);
  useEffect(() => {
    isHeld.current = params?.preventFirstBackPress === true;
  });
  useEffect(() => onBackPress(() => isHeld.current), []);
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: 60, paddingBottom: 8 },
  // Three avatars wide, and both alike, so that the title stands in the middle. A long one takes room from the arrow's
  // side before it wraps.
  side: { width: 98, minWidth: 52, paddingHorizontal: 8, flexShrink: 1e6, alignItems: 'flex-start' },
  children: { flexShrink: 0, alignItems: 'flex-end' },
  back: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  middle: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 6 },
  title: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
    textAlign: 'center',
  },
  name: { fontFamily: baseStyles.latoRegular, fontSize: 14, textAlign: 'center' },
  backdrop: { flex: 1, alignItems: 'center', backgroundColor: 'rgba(74, 74, 74, 0.9)' },
});
