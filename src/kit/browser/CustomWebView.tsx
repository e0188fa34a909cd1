/*
 * Lays out the bar, the page and the menu, and leaves their state to `useCustomWebView`. The
 * hook's `pageAddress` goes down to `PageView`, which reports back through `onNavigate` and
 * `onLoaded`. Back and Forward skip the hook's handlers and call the page through the `page` ref.
 * The field has a value of its own, `shownAddress`, so it can differ from the address that the
 * page is given.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { late } from '../base/late';
import { Touch } from '../base/Touch';
import { brandColours } from '../brand';
import { Icon, type IconProps } from '../Icon';
import { ActionListModal } from '../links/ActionListModal';
import { baseStyles, baseStylesV2, scaledWidth } from '../theme';
import { useCustomWebView } from './useCustomWebView';

/**
 * A browser build takes `PageView.web.tsx` under this same path, a phone the native view. Both
 * have to keep to `PageViewProps`. Until the module has come there is no page behind the ref,
 * hence the `?.` at each call.
 */
const PageView = late(() => import('./PageView'));

export interface CustomWebViewProps {
  url?: string;
  closeWebView: () => void;
  /**
   * Takes away Back and Forward along with the address; Close and More remain.
   */
  hideWebViewUrl?: boolean;
  /**
   * For Close and More; Back and Forward don't get it.
   */
  iconColor?: string;
  /** Off: the field keeps the first address, whatever the page does. */
  useNavigationStateChange?: boolean;
  /** Off: the page is asked for under the very address given, not under the one that it leads to. */
  followRedirects?: boolean;
  /**
   * Has an effect on phones alone: the browser's `PageView` doesn't read it.
   */
  tellsFailure?: boolean;
}

/** A page in the app, under a bar to close it, to go back and forth, and to share its address. */
export function CustomWebView(props: CustomWebViewProps) {
  const { hideWebViewUrl, iconColor } = props;
  const handler = useCustomWebView(props);
  // `popupPlace` is both where the menu opens and whether it does: without a place it is closed.
  const { can, page, popupPlace } = handler;

  return (
    <View style={styles.fill}>
      <View style={styles.strip} />
      <View style={styles.bar}>
        <BarButton label="Close" name="clear" color={iconColor} onPress={props.closeWebView} />
        {!hideWebViewUrl && (
          <>
            <BarButton
              label="Back"
              name="keyboard-arrow-left"
              disabled={!can.goBack}
              onPress={() => page.current?.goBack()}
            />
            <TextInput
              allowFontScaling={false}
              aria-label="Address"
              inputMode="url"
              autoCapitalize="none"
              autoCorrect={false}
              value={handler.shownAddress}
              onChangeText={handler.showAddress}
              style={styles.address}
            />
            <BarButton
              label="Forward"
              name="keyboard-arrow-right"
              disabled={!can.goForward}
              onPress={() => page.current?.goForward()}
            />
          </>
        )}
        <BarButton label="More" name="more-horiz" color={iconColor} onPress={handler.togglePopup} />
      </View>
      <View style={styles.fill}>
        <PageView
          ref={page}
          url={handler.pageAddress}
          tellsFailure={props.tellsFailure}
          onNavigate={handler.handleNavigation}
          onLoaded={handler.handleLoaded}
        />
      </View>
      <ActionListModal
        visible={!!popupPlace}
        nativeElement={popupPlace}
        actionLists={handler.actionLists}
        topOffset={baseStyles.inputLabelHeight}
        leftOffset={baseStyles.inputLabelHeight}
        containerWidth={MENU_WIDTH}
        handleClose={handler.closePopup}
      />
    </View>
  );
}

/**
 * 0.4 × 360 = 144 before scaling. It may stand below the component, which reads it only when it
 * renders.
 */
const MENU_WIDTH = scaledWidth(0.4 * 360);

type BarButtonProps = Pick<React.ComponentProps<typeof Touch>, 'label' | 'disabled' | 'onPress'> & {
  name: Extract<IconProps, { set: 'material' }>['name'];
  color?: string;
};

/**
 * `disabled` reaches `Touch` with the other props and also dims the icon to 0.3.
 */
const BarButton = ({ name, color, ...props }: BarButtonProps) => (
  <Touch {...props} style={props.disabled && styles.disabled}>
    <Icon set="material" name={name} size={baseStylesV2.icon.medium} color={color} />
  </Touch>
);

/**
 * The strip and the bar take 44 + 51 = 95 points, and `fill` gives the page what is left.
 * `minWidth: 0` lets the address shrink in a browser's row, where an input would otherwise keep
 * its own width and push the buttons out.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The build's own colour, whatever the school's.
  strip: { height: 44, backgroundColor: brandColours.primaryColor },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    height: 51,
    paddingHorizontal: 8,
    backgroundColor: baseStyles.white,
    borderBottomWidth: 1,
    borderBottomColor: baseStylesV2.baseColor.neutral.lighterGrey,
  },
  disabled: { opacity: 0.3 },
  address: {
    flex: 1,
    minWidth: 0,
    height: 50,
    fontFamily: baseStylesV2.fontFamily.bold,
    fontSize: baseStylesV2.fontSize.size16,
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
});
