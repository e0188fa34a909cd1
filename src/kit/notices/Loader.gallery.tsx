/*
 * Shows the loader with its spinner and with a custom one, each in a box of fixed height, since
 * the default loader fills its parent.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { Loader } from './Loader';

const States = () => (
  <>
    <View style={{ height: 140 }}>
      <Loader isVisible />
    </View>
    <View style={{ height: 40 }}>
      <Loader isVisible customLoader={() => <StyledText h4>Saving your photo…</StyledText>} />
    </View>
  </>
);

export default { name: 'Loader', States } satisfies GalleryEntry;
