import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { SharedConfig } from '../theme';
import { ExploreMoreSVGIcons, SVG_ICONS } from './ExploreMoreSVGIcons';

const States = () => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
    {[...Object.values(SVG_ICONS), 'no such icon'].map(name => (
      <View key={name} style={{ width: 80, alignItems: 'center' }}>
        <ExploreMoreSVGIcons iconName={name} iconColor={SharedConfig.Colors.primaryColor} />
        <StyledText style={{ fontSize: 9, textAlign: 'center' }}>{name.replaceAll('_', ' ')}</StyledText>
      </View>
    ))}
  </View>
);

export default { name: 'ExploreMoreSVGIcons', States } satisfies GalleryEntry;
