/*
 * Shows two InfoBox samples on the curved card page, the first with its default colours and the
 * second with a header colour that replaces the grey one.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { curvedCard } from './curvedCardStyle';
import { InfoBox } from './InfoBox';

/**
 * The outer top padding leaves a strip of the page colour, so the white card's rounded corners can
 * be seen.
 */
const States = () => (
  <View style={[curvedCard.container, { paddingTop: 30 }]}>
    <View style={[curvedCard.curvedContainer, { padding: 16, gap: 16 }]}>
      <InfoBox title="Venue" desc="Sunny Lane, the hall on the ground floor" />
      <InfoBox title="Bring along" desc="A hat and a bottle of water" headerStyle={{ color: '#12B886' }} />
    </View>
  </View>
);

export default { name: 'InfoBox', States } satisfies GalleryEntry;
