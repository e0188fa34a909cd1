/*
 * Shows an album's photos in a window of their own, with a counter, a close button and a download
 * button for the current photo. The index starts at the photo that was tapped and then follows the
 * zoom viewer; the counter, the download and the request for more photos all read it. The list may
 * grow while the window is open, as the caller answers onNearEnd with further photos.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TOAST_MODE } from '../../../core/constants/kit';
import { savePhotos } from '../../../core/media/download';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useOnce } from '../../../kit/base/useOnce';
import { Window } from '../../../kit/base/Window';
import { ZoomViewer } from '../../../kit/base/ZoomViewer';
import { Icon } from '../../../kit/Icon';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import type { CachedImageProps } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { useOpenViewer } from '../../../platform/openViewers';
import { useAppDispatch } from '../../../state/store';
import { servingAddresses } from '../../home/actions/images';
import type { AlbumImage } from '../albums';

interface Props {
  images: AlbumImage[];
  /** How many photos the album has; some of them may not be here yet. */
  count: number;
  /**
   * Read only when the viewer is mounted as far as the index goes: a later change of it doesn't
   * move the counter.
   */
  initialIndex: number;
  /**
   * Spread first into the zoom viewer, so the addresses and index handling given there win over
   * props of the same name.
   */
  picture: Partial<CachedImageProps>;
  /** More photos will be wanted soon. */
  onNearEnd: () => void;
  onClose: () => void;
}

/**
 * How close to the end of the loaded photos the parent may come before more are asked for.
 */
const NEAR = 3;

/** The album's photos over the whole screen, one at a time. */
export function PhotoViewer({ images, count, initialIndex, picture, onNearEnd, onClose }: Props) {
  const dispatch = useAppDispatch();
  const { top, bottom } = useSafeAreaInsets();
  // Zero based, while the counter shows index + 1. The total is the larger of count and the loaded
  // photos, so 12 photos with a count still at 0 read "1 / 12".
  const [index, setIndex] = useState(initialIndex);
  const [isSaved, showSaved] = useBriefly<boolean>();
  useOpenViewer();

  // Gets a serving address for the photo first, then saves it. savePhotos returns the addresses it
  // could not save, so only an empty list brings up the success toast. While this runs, isSaving
  // disables the button and puts a spinner in place of its icon.
  const [save, isSaving] = useOnce(async ({ source }: AlbumImage) => {
    const addresses = await dispatch(servingAddresses([source]));
    // A refusal is not spoken of here.
    if (addresses && !(await savePhotos(addresses, false)).length) showSaved(true);
  });

  // Calls the newest onNearEnd without making it a dependency of the effect; otherwise a caller
  // passing a new function on each render would be asked again each time.
  const askForMore = useEffectEvent(onNearEnd);
  // With 20 photos loaded this turns true at index 17, the 18th photo, since 17 + 3 = 20. A short
  // list is near its end from the start.
  const isNearEnd = index + NEAR >= images.length;
  // The length is a dependency because isNearEnd can stay true after a small page arrives: at
  // index 19, going from 20 to 22 photos must ask again. If nothing arrives, the length stays the
  // same and the request isn't repeated.
  useEffect(() => {
    if (isNearEnd) askForMore();
  }, [isNearEnd, images.length]);

  return (
    <Window animationType="slide" onRequestClose={onClose} aria-label={t('photoAlbum.photos')}>
      <StatusBar barStyle="light-content" />
      <View style={[styles.viewer, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={styles.bar}>
          <Touch label="Close" style={styles.slot} onPress={onClose}>
            <Icon set="community" name="close-circle" size={28} color="white" />
          </Touch>
          <StyledText h4 style={styles.text}>
            {`${index + 1} / ${Math.max(count, images.length)}`}
          </StyledText>
          <View style={styles.slot} />
        </View>
        <View style={styles.photos}>
          <ZoomViewer
            {...picture}
            addresses={images.map(({ url }) => url)}
            initialIndex={initialIndex}
            onChangeIndex={setIndex}
          />
        </View>
        <Touch
          style={styles.download}
          disabled={isSaving || !images[index]}
          onPress={() => void save(images[index])}
        >
          {isSaving ? (
            <ActivityIndicator color="white" aria-label="Loading" />
          ) : (
            <Icon set="community" name="download" size={24} color="white" />
          )}
          <StyledText iconText>{t('common.download')}</StyledText>
        </Touch>
        {isSaved && (
          <ToastMessage
            desc={t('common.yourPhotoDownload')}
            toastMode={TOAST_MODE.SUCCESS_TOAST}
            bottomOffset={bottom + 70}
          />
        )}
      </View>
    </Window>
  );
}

/**
 * The empty slot on the right is as wide as the close button on the left, which keeps the counter
 * in the middle.
 */
const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: 'black' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  slot: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center' },
  text: { color: 'white' },
  photos: { flex: 1 },
  download: { flexDirection: 'row', gap: 8, alignItems: 'center', justifyContent: 'center', minHeight: 54 },
});
