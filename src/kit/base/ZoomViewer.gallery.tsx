/*
 * Shows the zoom viewer in the gallery with eight pictures in a box of fixed height. Each change
 * of picture is logged and moves the counter above it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Config } from '../../core/config';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { ZoomViewer } from './ZoomViewer';

const addresses = Array.from({ length: 8 }, (_, at) => `${Config.CLOUD_FRONT_URL}/photo${at + 1}.png`);

const States: GalleryEntry['States'] = ({ log }) => {
  // The same 4 as `initialIndex` below, so the counter reads 5 / 8 before the first swipe.
  const [index, setIndex] = useState(4);
  return (
    <>
      <StyledText h4>{`${index + 1} / ${addresses.length}`}</StyledText>
      <View style={{ height: 260, backgroundColor: 'black' }}>
        <ZoomViewer
          addresses={addresses}
          initialIndex={4}
          onChangeIndex={next => {
            log('onChangeIndex', next);
            setIndex(next);
          }}
        />
      </View>
    </>
  );
};

export default { name: 'ZoomViewer', States } satisfies GalleryEntry;
