import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { Icon } from '../Icon';
import { CachedImage } from '../pictures/CachedImage';
import { StyledText } from '../StyledText';
import styles from './albumLayoutStyles';

interface ViewerFrameProps {
  /** What a screen reader calls it. */
  label: string;
  /** Which picture of how many. */
  title?: string;
  onClose: () => void;
  /** The address of the way out's picture, in place of the usual icon. */
  closePicture?: string;
  /** In the top right corner. */
  corner?: ReactNode;
  children: ReactNode;
}

/** Pictures over the whole screen, and the way out. */
export function ViewerFrame({ label, title, onClose, closePicture, corner, children }: ViewerFrameProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Window onRequestClose={onClose} aria-label={label}>
      <View style={[styles.viewer, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.topBar}>
          <Touch label="Close" onPress={onClose} style={styles.slot}>
            {closePicture ? (
              <CachedImage source={closePicture} style={{ width: 33, height: 33 }} />
            ) : (
              <Icon set="community" name="close-circle" size={28} color="white" style={styles.closeIcon} />
            )}
          </Touch>
          {!!title && (
            <StyledText h4 style={styles.white}>
              {title}
            </StyledText>
          )}
          {corner || <View style={styles.slot} />}
        </View>
        {children}
      </View>
    </Window>
  );
}

export const DownloadBar = ({ text = 'Download', onPress }: { text?: string; onPress: () => void }) => (
  <Touch onPress={onPress} style={styles.downloadBar}>
    <Icon set="community" name="download" size={24} color="white" />
    <StyledText iconText>{text}</StyledText>
  </Touch>
);
