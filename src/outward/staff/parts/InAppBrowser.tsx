/*
 * Shows a web page in a Window, with buttons for going back and forward and a menu to open the
 * address elsewhere or copy it. The outer component keeps the current address, and Browser keeps
 * what belongs to one showing: loading, history, menu and toast. PageView reports each navigation,
 * which updates the address on display, while the buttons steer the page through a ref. The
 * address first loaded stays fixed during a showing, so following a link doesn't feed back into
 * the page as a new load.
 */
import { setStringAsync } from 'expo-clipboard';
import { useRef, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KitConstants } from '../../../core/constants/kit';
import { late } from '../../../kit/base/late';
import { Touch } from '../../../kit/base/Touch';
import { useBriefly } from '../../../kit/base/useBriefly';
import { Window } from '../../../kit/base/Window';
import type { PageControls } from '../../../kit/browser/PageView';
import { isWebAddress } from '../../../kit/browser/webAddress';
import { Icon, type IconProps } from '../../../kit/Icon';
import { Loader } from '../../../kit/notices/Loader';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { BrowserOption } from './BrowserOption';

/**
 * The dynamic import keeps the page view out of this module's static imports.
 */
const PageView = late(() => import('../../../kit/browser/PageView'));

export interface InAppBrowserProps {
  /** The first address only: from then on the page leads. */
  initialUrl: string;
  isVisible: boolean;
  handleClose: () => void;
}

/** A page over the screen that it was opened from. Hidden and shown again, it is where it was left. */
export function InAppBrowser({ initialUrl, isVisible, handleClose }: InAppBrowserProps) {
  // Kept above the Window so that a Browser mounted anew starts from the last address. As initial
  // state, initialUrl is read once; a later change of that prop has no effect.
  const [address, setAddress] = useState(initialUrl);
  return (
    <Window visible={isVisible} animationType="slide" aria-label="Browser">
      <Browser address={address} onNavigate={setAddress} handleClose={handleClose} />
    </Window>
  );
}

/**
 * The address belongs to the parent: Browser reports a new one through onNavigate and gets it back
 * as a prop.
 */
interface BrowserProps {
  address: string;
  onNavigate: (address: string) => void;
  handleClose: () => void;
}

function Browser({ address, onNavigate, handleClose }: BrowserProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Null until PageView has attached its controls, hence the optional calls on the back and
  // forward buttons.
  const page = useRef<PageControls>(null);
  // Not where the page has led by itself: that is no address to load again.
  const [start] = useState(isWebAddress(address) ? address : '');
  // An address that isWebAddress refuses starts with no loader, as start is then empty.
  const [isLoading, setIsLoading] = useState(!!start);
  // Both directions stay disabled until the page reports its first navigation.
  const [can, setCan] = useState({ goBack: false, goForward: false });
  const [isMenuShown, setIsMenuShown] = useState(false);
  // Measured from the options button's wrapper, relative to the head. Only 0.15 of its x is used:
  // at x 320 the menu gets posX 48.
  const [menuPlace, setMenuPlace] = useState({ posX: 0, posY: 0 });
  const [toast, showToast] = useBriefly<string>(KitConstants.TOAST_TIME_OUT);

  // Works on the address the page has reached, not the one it started from, so isWebAddress is
  // asked again. The menu closes after the attempt, whether or not anything opened.
  const openInBrowser = async () => {
    try {
      if (isWebAddress(address) && (await Linking.canOpenURL(address))) await Linking.openURL(address);
    } catch {
      // Then nothing opens.
    }
    setIsMenuShown(false);
  };
  const copyToClipboard = async () => {
    setIsMenuShown(false);
    // A failed copy becomes false and shows no toast. Catching it here matters because the menu
    // calls this function without waiting for its result.
    const isCopied = await setStringAsync(address).catch(() => false);
    if (isCopied) showToast('copied!');
  };

  // The sheet starts at least 50 below the top edge: an inset of 24 gives 50, one of 59 gives 59.
  return (
    <View style={[styles.screen, { paddingTop: Math.max(top, 50) }]}>
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <View style={styles.head}>
          <HeadButton
            label="Close"
            name="close"
            onPress={() => {
              // The menu is put away too, so that it isn't still open if this component stays
              // mounted while hidden.
              handleClose();
              setIsMenuShown(false);
            }}
          />
          <HeadButton
            label="Back"
            name="chevron-left"
            size={30}
            disabled={!can.goBack}
            onPress={() => page.current?.goBack()}
          />
          <StyledText numberOfLines={1} style={styles.address}>
            {address}
          </StyledText>
          <HeadButton
            label="Forward"
            name="chevron-right"
            size={30}
            disabled={!can.goForward}
            onPress={() => page.current?.goForward()}
          />
          <View
            onLayout={({ nativeEvent: { layout } }) =>
              setMenuPlace({ posX: 0.15 * layout.x, posY: layout.y })
            }
          >
            <HeadButton label="Options" name="more-horiz" onPress={() => setIsMenuShown(!isMenuShown)} />
          </View>
        </View>
        <View style={styles.page}>
          <PageView
            ref={page}
            url={start}
            onLoadStart={() => setIsLoading(true)}
            onLoaded={() => setIsLoading(false)}
            onNavigate={({ url, canGoBack, canGoForward }) => {
              // Moves the address text along; start, which PageView gets as its url, stays the
              // same.
              onNavigate(url);
              setCan({ goBack: canGoBack, goForward: canGoForward });
            }}
          />
          {/* Over the page alone: one that never finishes can still be left. */}
          <Loader isVisible={isLoading} />
        </View>
        {isMenuShown && (
          <BrowserOption
            {...menuPlace}
            openInBrowser={() => void openInBrowser()}
            copyToClipboard={() => void copyToClipboard()}
          />
        )}
      </View>
      {!!toast && <ToastMessage desc={toast} bottomOffset={30 + bottom} />}
    </View>
  );
}

interface HeadButtonProps {
  label: string;
  /**
   * Limited to the names of the material set, since HeadButton passes that set to Icon.
   */
  name: Extract<IconProps, { set: 'material' }>['name'];
  size?: number;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Disabled greys the icon as well as reaching Touch, so the look and the behaviour change
 * together.
 */
const HeadButton = ({ label, name, size = 25, disabled, onPress }: HeadButtonProps) => (
  <Touch label={label} disabled={disabled} onPress={onPress} style={styles.button}>
    <Icon
      set="material"
      name={name}
      size={size}
      color={disabled ? baseStyles.lightGrey : baseStyles.darkCharcoalBlack}
    />
  </Touch>
);

/**
 * The sheet hides its overflow so that the head and the page are cut to its rounded corners. The
 * page takes the height that the head leaves.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: baseStyles.borderRadius20,
    borderTopRightRadius: baseStyles.borderRadius20,
    backgroundColor: baseStyles.white,
    boxShadow: `0 -2px 10px ${baseStyles.overlayColor}`,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.lightGrey,
  },
  button: { minWidth: 36, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  address: {
    width: '50%',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
  page: { flex: 1 },
});
