/*
 * Shows one album as a grid of photos under its cover, and turns the same page into a picker when
 * photos are to be saved. `useAlbumDetails` supplies the photos, the paging and the `download`
 * state; the page itself keeps just the index of the photo that is open in the viewer.
 * `download.isChoosing` switches the list's data, its header, its paging and what a tap does. The
 * bar, the dialogs and the toast follow from the same `download` object, so its steps are changed
 * through its methods and not here.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppConstants } from '../../../core/constants/app';
import { DEFAULT_IMAGES, TOAST_MODE } from '../../../core/constants/kit';
import { t } from '../../../i18n/t';
import { brokenImage } from '../../../kit/album/RenderEachImages';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { PagedList } from '../../../kit/lists/PagedList';
import { goBack } from '../../../kit/NavigationUtils';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { CachedImage, type CachedImageProps } from '../../../kit/pictures/CachedImage';
import { useAuthToken } from '../../../kit/pictures/useAuthToken';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAlbumDetails } from './useAlbumDetails';
import { AlbumTexts } from './AlbumTile';
import { ChoiceBar, ChoiceMark, DownloadLink, LeaveChoice } from './ChoiceBar';
import { DownloadDialogs } from './DownloadDialogs';
import { PhotoViewer } from './PhotoViewer';

const { INDIVIDUAL, ALL } = AppConstants;

/** One album: its photos to look at, and to save on the phone. */
export default function AlbumDetails() {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  // The cover reaches up behind the status bar: the inset is added to its height and again as
  // padding of the veil, which keeps the back button below the bar.
  const { top } = useSafeAreaInsets();
  const album = useAlbumDetails();
  const { images, download } = album;
  const { isChoosing, chosen } = download;
  // An index into `images`, undefined while the viewer is closed. The first photo has index 0, so
  // a plain truth test would keep it from opening.
  const [shownAt, setShownAt] = useState<number>();
  // Shared by the cover, the tiles and the viewer, so that they load and fail alike.
  // `useAuthToken` is a hook and has to run on each render, so this object must not be moved
  // behind a condition.
  const picture: Partial<CachedImageProps> = {
    authToken: useAuthToken(),
    shouldHandleError: true,
    defaultPhotoLocalAsset: brokenImage,
    customDefaultPhoto: album.isEvent ? DEFAULT_IMAGES.DEFAULT_EVENT_IMAGE_URL : undefined,
  };

  // Left out while photos are chosen. Without photos there is neither a cover picture nor a
  // download link, but the back button and the texts remain.
  const head = (
    <>
      <View style={[styles.cover, { height: width * baseStyles.imageRatio + top }]}>
        {images.length > 0 && (
          <CachedImage {...picture} source={images[0].url} style={StyleSheet.absoluteFill} />
        )}
        <View style={[styles.veil, { paddingTop: top }]}>
          <Touch label="Back" style={styles.back} onPress={() => goBack(navigation)}>
            <Icon set="community" name="arrow-left" size={30} color="white" />
          </Touch>
          <View style={styles.texts}>
            <AlbumTexts album={album.cover} lines={2} isHeading />
          </View>
        </View>
      </View>
      {images.length > 0 && <DownloadLink isAtEnd onPress={download.open} />}
    </>
  );

  // The changing `key` makes React build a new list when choosing starts or ends, so the scroll
  // position of one mode doesn't carry over to the other. Paging is off during the choice, because
  // the list then shows `download.items` and not the growing `images`.
  return (
    <View style={styles.page}>
      {isChoosing && <LeaveChoice onPress={download.close} />}
      <PagedList
        key={isChoosing ? 'choice' : 'album'}
        data={isChoosing ? download.items : images}
        numColumns={3}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item, index }) => {
          // `includes` compares by identity, so `chosen` has to hold the very objects of
          // `download.items`; copies with the same ID would look unchosen.
          const isChosen = chosen.includes(item);
          // A tile is a third of the width less its margin of 1: at a width of 390 it measures
          // 129, and three times 129 + 1 fill the row. The index given to the viewer fits
          // `images`, since that is the list's data whenever a tap opens a photo.
          return (
            <Touch
              role={isChoosing ? 'checkbox' : 'button'}
              aria-checked={isChoosing ? isChosen : undefined}
              label={`Photo ${index + 1}`}
              style={[styles.tile, { width: width / 3 - 1, height: width / 3 - 1 }]}
              onPress={() => (isChoosing ? download.toggle(item) : setShownAt(index))}
            >
              <CachedImage {...picture} source={item.url} showIndividualMediaLoader style={styles.photo} />
              {isChoosing && (
                <View style={styles.shade}>
                  <ChoiceMark isChosen={isChosen} />
                </View>
              )}
            </Touch>
          );
        }}
        ListHeaderComponent={isChoosing ? undefined : head}
        empty={t('photoAlbum.noPhotosYet')}
        emptyStyle={styles.empty}
        paging={isChoosing ? undefined : album}
      />
      {isChoosing && chosen.length > 0 && <ChoiceBar download={download} />}
      <DownloadDialogs
        download={download}
        labels={{ [INDIVIDUAL]: t('common.downloadIndividualPhoto'), [ALL]: t('common.downloadAllPhoto') }}
        title={t('photoAlbum.imageDownload')}
        desc={t('photoAlbum.imageDownloadSubtitle', { photoCount: chosen.length })}
      />
      {shownAt !== undefined && (
        <PhotoViewer
          images={images}
          count={album.cover.albumCount}
          initialIndex={shownAt}
          picture={picture}
          onNearEnd={album.loadMore}
          onClose={() => setShownAt(undefined)}
        />
      )}
      {download.isDone && (
        <ToastMessage desc={t('common.yourPhotoAlbumDownload')} toastMode={TOAST_MODE.SUCCESS_TOAST} />
      )}
    </View>
  );
}

/**
 * `veil` and `shade` lie over their pictures, so they must come after them in the tree. The
 * half-dark veil keeps the white texts readable on bright photos.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  cover: { backgroundColor: baseStylesV2.baseColor.neutral.grey },
  veil: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', backgroundColor: 'rgba(0,0,0,0.4)' },
  back: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center' },
  texts: { padding: baseStyles.defaultMarginWidth },
  tile: { marginLeft: 1, marginTop: 1 },
  photo: { flex: 1 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.2)' },
  empty: { minHeight: 250 },
});
