/*
 * Draws up to three children as overlapping avatars that form a single button. `activeFirst` puts
 * the active child at the front, and each later step relies on that order: the label names the
 * first child, the first avatar gets the dot, and stacking and fading follow the index.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { getFullName } from '../core/text';
import { AvatarNavigator } from '../kit/pictures/AvatarNavigator';
import { baseStyles, SharedConfig } from '../kit/theme';
import { useAppSelector } from '../state/store';
import { activeFirst } from './childCard';

const SIZE = baseStyles.iconSmallWidth;
/**
 * Also the base for `zIndex`: the three places get 3, 2 and 1, so an earlier avatar lies over a
 * later one.
 */
const MOST = 3;
/**
 * One value per place, so a larger `MOST` needs more entries here.
 */
const opacities = [1, 0.6, 0.5];

/** The children half over one another, the active one in front with a dot. */
export function ChildAvatars({ activeId, onPress }: { activeId?: number; onPress: () => void }) {
  // Cut after sorting, so the active child is kept even if it stands fourth in the store's list.
  const children = activeFirst(
    useAppSelector(state => state.childList),
    activeId,
  ).slice(0, MOST);
  // Same order and length as `children`, so an index fits both. With no children the label falls
  // back to "none".
  const names = children.map(({ child }) => getFullName(child.firstname, child.lastname));
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Switch child, now ${names[0] ?? 'none'}`}
      style={styles.row}
      onPress={onPress}
    >
      {children.map(({ child }, index) => (
        <View
          key={child.ID}
          style={[
            styles.avatar,
            { zIndex: MOST - index, opacity: opacities[index] },
            index > 0 && styles.behind,
          ]}
        >
          <AvatarNavigator
            image_url={child.imageKeyPresignedURL}
            avathar_text={names[index]}
            useFirstLetter
            customWidth={SIZE}
            customHeight={SIZE}
            customFontSize={20}
          />
          {index === 0 && <View style={[styles.dot, { borderColor: SharedConfig.Colors.primaryColor }]} />}
        </View>
      ))}
    </Pressable>
  );
}

/**
 * Each avatar after the first moves left by half its width, so three of them take up twice `SIZE`.
 * The minimum of 44 keeps the row large enough to press when there are fewer.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minWidth: 44, minHeight: 44, alignItems: 'center' },
  avatar: { width: SIZE, height: SIZE },
  behind: { marginLeft: -SIZE / 2 },
  dot: {
    position: 'absolute',
    top: 0,
    left: -2,
    width: 15,
    height: 15,
    borderWidth: 2,
    borderRadius: 10,
    backgroundColor: baseStyles.brightCyan,
  },
});
