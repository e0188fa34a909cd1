/*
 * Shows the paged scroll view in a box 300 high, which its rows overflow, so that both pulling and
 * paging can be tried. The callback waits a moment and then sets how many rows there are.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { CustomScrollView } from './CustomScrollView';
import { FlatListLoader } from './FlatListLoader';

const States: GalleryEntry['States'] = ({ log }) => {
  const [rows, setRows] = useState(20);
  return (
    <View style={{ height: 300 }}>
      <CustomScrollView
        onPageChangeCB={async page => {
          log('onPageChangeCB', page ?? 'refresh');
          await new Promise(resolve => setTimeout(resolve, 300));
          // Page 3 gives 60 rows; a call without a page goes back to the first 20.
          setRows(20 * (page ?? 1));
        }}
      >
        {Array.from({ length: rows }, (_, at) => (
          <StyledText h4 key={at} style={{ padding: 8 }}>
            Row {at + 1}
          </StyledText>
        ))}
        <FlatListLoader isVisible />
      </CustomScrollView>
    </View>
  );
};

export default { name: 'CustomScrollView', States } satisfies GalleryEntry;
