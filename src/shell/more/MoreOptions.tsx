/*
 * Lays the hook's menu out as a grid of tiles and hands a tapped item back to the hook, which
 * decides where it leads. The same hook says whether the notice for a child who starts later is
 * due.
 */
import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { Touch } from '../../kit/base/Touch';
import { ExploreMoreSVGIcons } from '../../kit/icons/ExploreMoreSVGIcons';
import { StyledText } from '../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../kit/theme';
import { Header } from '../../frame/Header';
import { useMoreOptions } from './useMoreOptions';
import { UnenrolledModal } from './UnenrolledModal';

/** The way to every feature that has no tab of its own. */
export default function MoreOptions() {
  const { menu, open, isNoticeShown, closeNotice } = useMoreOptions();
  // A screen stays mounted when another opens above it, and the dialog would then lie over that
  // one. A notice that wasn't closed shows again when the focus returns.
  const isFocused = useIsFocused();
  // Read at drawing and not in the style sheet, which would keep the colour of the moment the
  // module loaded.
  const { primaryColor } = SharedConfig.Colors;
  return (
    <View style={[styles.page, { backgroundColor: primaryColor }]}>
      <Header routeName={t('common.exploreCaps')} />
      <ScrollView
        testID="MoreOptions.menu"
        style={styles.sheet}
        contentContainerStyle={styles.grid}
        showsVerticalScrollIndicator={false}
      >
        {menu.map(item => (
          <Touch key={item.id} label={item.name} style={styles.tile} onPress={() => open(item)}>
            <ExploreMoreSVGIcons iconName={item.icon} iconColor={primaryColor} />
            <StyledText style={styles.name}>{item.name}</StyledText>
          </Touch>
        ))}
      </ScrollView>
      {isNoticeShown && isFocused && <UnenrolledModal onClickCB={closeNotice} />}
    </View>
  );
}

/**
 * Three tiles of 33.33% make 99.99%, so the third still fits its row. Seven items take three rows,
 * 360 high plus 32 of padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: { flex: 1, backgroundColor: 'white', borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 16 },
  tile: { width: '33.33%', height: 120, alignItems: 'center', paddingTop: 16 },
  name: {
    width: '78%',
    marginTop: 4,
    color: baseStylesV2.baseColor.neutral.darkerGrey,
    fontFamily: baseStylesV2.fontFamily.semiBold,
    fontSize: baseStylesV2.fontSize.size12,
    textAlign: 'center',
  },
});
