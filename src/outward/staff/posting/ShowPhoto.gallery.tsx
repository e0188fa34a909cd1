/*
 * Gallery sample that stacks an event's cover, the edit banner and the upload tile, the last two
 * reporting their presses to the log.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { EditPhoto } from './EditPhoto';
import { ShowPhoto } from './ShowPhoto';
import { UploadImage } from './UploadImage';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // The negative margin lets the samples reach 16 points further out on each side.
  return (
    <View style={{ marginHorizontal: -16, gap: 12 }}>
      <ShowPhoto imageUri="photo1.png" eventTitle="Sports day" event="Centre event" />
      <EditPhoto editAction={tell('editAction')} />
      <UploadImage uploadAction={tell('uploadAction')} />
    </View>
  );
};

export default { name: 'ShowPhoto', States } satisfies GalleryEntry;
