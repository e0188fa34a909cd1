/*
 * Shows AddClassActivityPhoto filled, with ten videos and two failed photos, and empty but
 * mandatory, with a minimum of three. Both share one set of callbacks, and their lists are
 * constants, so removing or adding media does not change what is drawn.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AddClassActivityPhoto } from './AddClassActivityPhoto';

const photo = (at: number) => ({ type: 'image/png', isS3: true, url: `photo${at}.png` });
/**
 * The thumbnails start over after eight: indexes 0 to 7 give photo1 to photo8, and 8 and 9 give
 * photo1 and photo2 again.
 */
const videos = Array.from({ length: 10 }, (_, at) => ({
  type: 'video/mp4',
  isS3: true,
  thumbnail: `photo${(at % 8) + 1}.png`,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const callbacks = {
    handleAddMedia: tell('handleAddMedia'),
    removeMedia: tell('removeMedia'),
    handleMediaReupload: tell('handleMediaReupload'),
    openViewer: tell('openViewer'),
  };
  return (
    <View style={{ marginHorizontal: -16, gap: 20 }}>
      <AddClassActivityPhoto mediaList={videos} failedMediaList={[photo(1), photo(2)]} {...callbacks} />
      <AddClassActivityPhoto
        mediaList={[]}
        failedMediaList={[]}
        isMandatory
        showMinimunRequired
        minimumMediaReqired={3}
        {...callbacks}
      />
    </View>
  );
};

export default { name: 'AddClassActivityPhoto', States } satisfies GalleryEntry;
