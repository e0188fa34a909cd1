/*
 * Frames a screen's content in a white panel with rounded top corners, a centred title and a back
 * button. The caller gives the title and the children, and the panel handles the way back and the
 * space at the bottom of the screen.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useBackKey } from '../../../frame/useBackKey';
import { Touch } from '../../../kit/base/Touch';
import { useBottomBar } from '../../../kit/base/useBottomBar';
import { Icon } from '../../../kit/Icon';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';

/** A white panel on the brand's colour, with its own title and way back. */
export function PanelPage({ title, children }: { title: string; children: ReactNode }) {
  // The bottom edge is left out of the safe area, and the panel takes its bottom padding from
  // useBottomBar instead. The white therefore runs down to the edge of the screen rather than
  // ending above a strip of the brand's colour. That colour is read while rendering, so a theme
  // set after start is picked up.
  const navigation = useNavigation();
  const paddingBottom = useBottomBar();
  useBackKey();
  return (
    <SafeAreaView
      edges={['top', 'left', 'right']}
      style={[styles.page, { backgroundColor: SharedConfig.Colors.primaryColor }]}
    >
      <View style={[styles.panel, { paddingBottom }]}>
        <View style={styles.header}>
          <Touch label="Back" style={styles.back} onPress={() => goBack(navigation)}>
            <Icon set="community" name="arrow-left" size={30} />
          </Touch>
          <StyledText h2 role="heading" style={styles.title}>
            {title}
          </StyledText>
          <View style={styles.back} />
        </View>
        {children}
      </View>
    </SafeAreaView>
  );
}

/**
 * The back style is used twice, for the button and for an empty box on the other side. With 44 on
 * both sides the title stays centred in the panel. The hidden overflow clips children to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: {
    flex: 1,
    marginTop: 40,
    backgroundColor: 'white',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, paddingVertical: 12 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
});
