/*
 * Shows one picture in a box of the size the caller gives, and makes the whole box pressable. With
 * onPress the box is a link and the press goes to the caller; without it the press opens a black
 * window with a zoomable view of the same address. The window is mounted only while isEnlarged is
 * true, and both its own close request and the button reset that.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '../Icon';
import { CachedImage } from '../pictures/CachedImage';
import type { Picture } from './lookOfTag';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { ZoomViewer } from '../base/ZoomViewer';

interface Props {
  picture: Picture;
  width: number;
  height: number;
  /** Follows the link that the picture is; without one a press enlarges it. */
  onPress?: () => void;
}

/** A picture on a line of its own. */
export function LargePicture({ picture, width, height, onPress }: Props) {
  // Keeps the close button out from under a notch or status bar, as the window fills the screen.
  const { top, bottom } = useSafeAreaInsets();
  const [isEnlarged, setIsEnlarged] = useState(false);
  // An empty alt falls back too, so a screen reader has something to say.
  const name = picture.alt || 'Picture';
  return (
    <>
      <Touch
        role={onPress ? 'link' : 'button'}
        label={onPress ? name : `Enlarge ${name}`}
        style={[styles.picture, { width, height }]}
        onPress={onPress ?? (() => setIsEnlarged(true))}
      >
        <CachedImage shouldHandleError source={picture.address} resizeMode="contain" style={styles.whole} />
      </Touch>
      {isEnlarged && (
        <Window aria-label={name} onRequestClose={() => setIsEnlarged(false)}>
          <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
            <Touch label="Close" style={styles.close} onPress={() => setIsEnlarged(false)}>
              <Icon set="community" name="close-circle" size={28} color="white" />
            </Touch>
            <ZoomViewer addresses={[picture.address]} />
          </View>
        </Window>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  picture: { marginVertical: 8 },
  whole: { width: '100%', height: '100%' },
  window: { flex: 1, backgroundColor: 'black' },
  close: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center' },
});
