/*
 * Shows every kind of status label in the gallery, first without a translator and then with one.
 */
import { View } from 'react-native';
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { StatusLabel } from './StatusLabel';

const all = ['present', 'absent', 'leave', 'sick', 'pending', 'LATE PICK UP', 'Late Pick-up', 'CHECKED OUT'];
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;

/**
 * 'Present' differs from the known 'present' by its capital and so appears as an unknown word; the
 * empty status shows the outlined label.
 */
const States: GalleryEntry['States'] = () => (
  <>
    {[undefined, t].map((translate, at) => (
      <View key={at} style={row}>
        {[...all, 'verified', 'declined', 'Present', ''].map(status => (
          <View key={status} style={{ width: 110, alignItems: 'flex-start' }}>
            <StatusLabel status={status} t={translate} />
          </View>
        ))}
      </View>
    ))}
  </>
);

export default { name: 'StatusLabel', States } satisfies GalleryEntry;
