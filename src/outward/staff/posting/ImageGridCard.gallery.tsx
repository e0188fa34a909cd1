/*
 * Gallery samples of the photo card: one with text beneath its photos, and one in its bare
 * class-activity form inside a pressable parent. Presses on the text and on the parent are
 * reported to the gallery's log.
 */
import { Pressable } from 'react-native';
import { Config } from '../../../core/config';
import { now } from '../../../core/dates';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ImageGridCard } from './ImageGridCard';

/**
 * More than the four cells of the card, so the fourth one shows how many are left: 7 - 4 = 3.
 */
const photos = Array.from({ length: 7 }, (_, at) => ({
  url: `${Config.CLOUD_FRONT_URL}/photo${at + 1}.png`,
}));

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <ImageGridCard
      imageArray={photos}
      imageHeight={260}
      customDate={now()}
      heading="A morning at the beach"
      desc="Shells, sand and a crab."
      handleCardClick={useCallbacks(log).tell('handleCardClick')}
    />
    <Pressable onPress={useCallbacks(log).tell('pressed beneath')}>
      <ImageGridCard imageArray={photos.slice(0, 3)} imageHeight={200} staffClassActivity />
    </Pressable>
  </>
);

export default { name: 'ImageGridCard', States } satisfies GalleryEntry;
