/*
 * Covers the screen with the camera, an aiming frame and a way out. The first code that the camera
 * reads goes to toggleState as authToken, whatever text it holds; closing goes to closeScanModal.
 * Neither hides anything here: the owner has to unmount the component or pass scanMode false. When
 * the camera can't be used, a text takes its place while the ways to close remain.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../i18n/t';
import { Backdrop } from '../base/Backdrop';
import { late } from '../base/late';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { Icon } from '../Icon';
import { shadowStyles } from '../styleSets';
import { StyledTextV2 } from '../StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../theme';
import { AimingFrame } from './AimingFrame';

// The picture behind the white words may be white too.
const shadow = shadowStyles.defaultShadow;

/**
 * The import stands in a function, so loading this module doesn't by itself load the camera's. The
 * styles are declared further down, which works because they are read only once the failure text
 * is drawn.
 */
const LazyCamera = late(() => import('./CodeCamera'), {
  failed: () => <StyledTextV2 style={styles.refused}>{t('error.defaultError')}</StyledTextV2>,
});

export interface ScanQRProps {
  /**
   * Left out, it counts as open; only false hides the window.
   */
  scanMode?: boolean;
  toggleState?: (read: { authToken: string; scanMode: false }) => void;
  closeScanModal: (state: { scanMode: false }) => void;
  renderTopContent?: () => ReactNode;
  translate?: (key: string) => string;
}

/** Reads one code over the whole screen. It stays until its owner takes it away. */
export function ScanQR({ scanMode, toggleState, closeScanModal, renderTopContent, translate }: ScanQRProps) {
  const { bottom } = useSafeAreaInsets();
  const close = () => closeScanModal({ scanMode: false });
  const { btnSecondaryBgColor } = SharedConfig.Colors;

  // Order is depth: the backdrop lies over the camera and the frame and takes presses to close, so
  // the top content and the Close button come after it. With box-none, presses beside the top
  // content still reach the backdrop.
  return (
    <Window visible={scanMode !== false} onRequestClose={close} aria-label="Scan the code">
      <View style={styles.window}>
        <LazyCamera
          onCode={authToken => toggleState?.({ authToken, scanMode: false })}
          refused={<StyledTextV2 style={styles.refused}>{refusal(translate)}</StyledTextV2>}
        />
        <View style={styles.middle} pointerEvents="none">
          <AimingFrame />
        </View>
        <Backdrop onPress={close} />
        <View style={styles.top} pointerEvents="box-none">
          {renderTopContent?.()}
        </View>
        <Touch style={[styles.close, { bottom: 24 + bottom }]} label="Close" onPress={close}>
          <Icon set="ion" name="close-circle" size={50} color={btnSecondaryBgColor} style={shadow} />
          <StyledTextV2 h6 style={[{ color: btnSecondaryBgColor }, shadow]}>
            Close
          </StyledTextV2>
        </Touch>
      </View>
    </Window>
  );
}

/**
 * On iOS the way to the settings is added: without translate it reads "Camera is not authorized,
 * go to your phone settings and change it manually".
 */
function refusal(translate?: (key: string) => string) {
  const refused = translate?.('common.cameraNotAuthorized') ?? 'Camera is not authorized';
  if (Platform.OS !== 'ios') return refused;
  const remedy =
    translate?.('common.cameraNotAuthorizedIOS') ?? 'go to your phone settings and change it manually';
  return `${refused}, ${remedy}`;
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: baseStylesV2.baseColor.neutral.darkerGrey },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, alignItems: 'center' },
  close: { position: 'absolute', alignSelf: 'center', alignItems: 'center' },
  refused: {
    margin: 'auto',
    padding: 30,
    textAlign: 'center',
    fontSize: baseStylesV2.fontSize.size16,
    color: baseStyles.white,
  },
});
