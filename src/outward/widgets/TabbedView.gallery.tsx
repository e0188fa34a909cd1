/*
 * Shows the tabbed view once for each look of its bar, with two tabs and "Class" open at first.
 * Changes of tab are logged under the name of the look.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../kit/gallery';
import { StyledText } from '../../kit/StyledText';
import { TabbedView } from './TabbedView';
import type { TabLook, TabProps } from '../../kit/lists/TabBar';

/**
 * The label is a prop of the page itself: the tabbed view reads it from there for the bar, and the
 * page may use it too.
 */
const Page = ({ tabLabel }: TabProps) => (
  <StyledText h4 style={{ padding: 16 }}>
    What {tabLabel} holds
  </StyledText>
);

/**
 * The keys name the looks in the log; 'pills' sets no flag and so shows the bar's default.
 */
const looks: Record<string, TabLook> = {
  pills: {},
  switch: { switchMode: true },
  shadow: { tabShadow: true },
  text: { sessionMode: true },
  columns: { isChildAttendance: true, tabHeadTextStyle: '#ABABAB' },
};

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    {Object.entries(looks).map(([name, look]) => (
      <View key={name} style={{ height: 160, marginHorizontal: -16 }}>
        <TabbedView initialPage="Class" onChangeTab={change => log(name, change)} {...look}>
          <Page tabLabel="Class" tabDataCount={12} secondaryLabel="Since January" />
          <Page tabLabel="Events" tabColor={name === 'pills' ? '#12B886' : undefined} />
        </TabbedView>
      </View>
    ))}
  </>
);

export default { name: 'TabbedView', States } satisfies GalleryEntry;
