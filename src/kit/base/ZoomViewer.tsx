/*
 * Joins a pager with a zoomable picture for each address. A picture reports upwards when it is
 * being zoomed, and that one flag locks the pager, so a finger moves the picture instead of
 * turning the page.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CachedImage, type CachedImageProps } from '../pictures/CachedImage';
import { Pager } from './Pager';
import { Zoomable } from './Zoomable';

export interface ZoomViewerProps extends Pick<
  CachedImageProps,
  'authToken' | 'customDefaultPhoto' | 'defaultPhotoLocalAsset'
> {
  addresses: readonly string[];
  initialIndex?: number;
  onChangeIndex?: (index: number) => void;
}

/** Pictures over its whole room, one at a time: swipe to the next, pinch to look closer. */
export function ZoomViewer({ addresses, initialIndex, onChangeIndex, ...picture }: ZoomViewerProps) {
  // `Zoomable` keeps the first `onZoom` it is given for good. A state setter suits that, as it
  // stays the same from one render to the next.
  const [isZoomed, setIsZoomed] = useState(false);
  return (
    <Pager
      items={addresses}
      initialIndex={initialIndex}
      onChangeIndex={onChangeIndex}
      isLocked={isZoomed}
      style={styles.fill}
      renderItem={(address, at) => (
        <Zoomable onZoom={setIsZoomed}>
          <CachedImage
            {...picture}
            source={address}
            alt={`Picture ${at + 1} of ${addresses.length}`}
            resizeMode="contain"
            shouldHandleError
            showIndividualMediaLoader
            style={styles.fill}
          />
        </Zoomable>
      )}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
