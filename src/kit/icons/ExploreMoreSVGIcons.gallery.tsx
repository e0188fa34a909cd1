/*
 * Shows the drawings of SVG_ICONS side by side, each with its name underneath, in a wrapping row.
 * The names come from the table itself, so a new drawing turns up here without a change. One
 * made-up name is added at the end to show the empty place that an unknown name leaves.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { StyledTextV2 } from '../StyledText';
import { SharedConfig } from '../theme';
import { ExploreMoreSVGIcons, SVG_ICONS } from './ExploreMoreSVGIcons';

/**
 * The names double as React keys, so the made-up one mustn't match a real drawing. Underscores
 * become spaces so that a long name can break over lines in a tile 80 wide: CHILD_CHECK_IN_OUT is
 * shown as "CHILD CHECK IN OUT".
 */
const States = () => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
    {[...Object.values(SVG_ICONS), 'no such icon'].map(name => (
      <View key={name} style={{ width: 80, alignItems: 'center' }}>
        <ExploreMoreSVGIcons iconName={name} iconColor={SharedConfig.Colors.primaryColor} />
        <StyledTextV2 style={{ fontSize: 9, textAlign: 'center' }}>{name.replaceAll('_', ' ')}</StyledTextV2>
      </View>
    ))}
  </View>
);

export default { name: 'ExploreMoreSVGIcons', States } satisfies GalleryEntry;
