/*
 * Shows two pictures side by side: one with a caption over it, and one that begins with an address
 * that can't be decoded and so shows the error path. The button swaps the second one's source,
 * which gives it a fresh attempt.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Config } from '../../core/config';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { CachedImage } from './CachedImage';

const photo = `${Config.CLOUD_FRONT_URL}/Assets/default_event_image.png`;
/**
 * The text after the comma is no PNG data, so the load fails without any network.
 */
const gone = 'data:image/png,no-picture';
const box = { width: 150, height: 100 };

const States: GalleryEntry['States'] = ({ log }) => {
  const [source, setSource] = useState(gone);
  return (
    <>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <CachedImage source={photo} style={box} imageStyle={{ borderRadius: 8 }} onLoad={() => log('onLoad')}>
          <StyledText iconText>Sports day</StyledText>
        </CachedImage>
        <CachedImage
          source={source}
          style={box}
          alt="A photo of Ann"
          shouldHandleError
          showIndividualMediaLoader
          onErrorProp={failed => log('onErrorProp', failed)}
        />
      </View>
      <CommonButton type="secondary" name="Another source" handleClick={() => setSource(photo)} />
    </>
  );
};

export default { name: 'CachedImage', States } satisfies GalleryEntry;
