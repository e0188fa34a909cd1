/*
 * Shows the care icons in two rows, first with the default outline and then with a grey one, and
 * below them a tag with a name and one without.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { CareJournalIconList } from './CareJournalIconList';
import { CareJournalTags } from './CareJournalTags';

/**
 * "DIAPER" isn't a known name, so it draws nothing. In the grey row NAP and NOTE keep their navy
 * strokes.
 */
const States = () => (
  <>
    {[undefined, '#A8A8A8'].map(outline => (
      <View key={outline ?? ''} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        {['MILK', 'FEED', 'SOLID', 'DIAPPER', 'NAP', 'NOTE', 'DIAPER'].map(name => (
          <CareJournalIconList
            key={name}
            iconName={name}
            iconColor={outline ? '#E4E4E4' : '#CCECD1'}
            iconOutlineColor={outline}
          />
        ))}
      </View>
    ))}
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <CareJournalTags name="No dairy" />
      <CareJournalTags />
    </View>
  </>
);

export default { name: 'CareJournalIconList', States } satisfies GalleryEntry;
