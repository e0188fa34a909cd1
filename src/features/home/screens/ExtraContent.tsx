/*
 * Builds the block below a post's text from the raw post and the areas that the card data has
 * already sorted out. Each kind of detail becomes a row of an icon and its texts; missing data
 * counts as an empty list, and empty rows are dropped before drawing. It is a plain function
 * rather than a component, so its caller can tell from undefined that there is nothing to show.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { joinNames } from '../../../core/text';
import { Icon, type IconProps } from '../../../kit/Icon';
import { LinkPreview } from '../../../kit/links/LinkPreview';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import type { FeedPost } from '../cardData';
import type { LearningGoalRelation } from '../types';

/**
 * A relation without a goal gives an empty text instead of failing.
 */
const titleOf = ({ learningGoal }: LearningGoalRelation) => learningGoal?.title ?? '';

/** What stands under a post's text: link, tags, children and what they learnt. Nothing when there is none of it. */
export function extraContentOf(post: FeedPost, onLinkPress: (address: string) => void): ReactNode {
  const { link, ...item } = post.rawData;
  const children = item.child?.data ?? [];
  // The first child decides for all. A name that is null still counts as present; only undefined
  // for both leaves the row out.
  const areNamed = children[0]?.firstname !== undefined || children[0]?.lastname !== undefined;
  const goals = item.classActivityLearningGoals?.data ?? [];
  const isVsld = ({ learningGoal }: LearningGoalRelation) => !!learningGoal?.isVsld;

  // The tag's size of 18 replaces the default 20, because the icon's own props are spread last;
  // the star has none and stays at 20.
  const tag = { set: 'community', name: 'tag', size: 18 } as const;
  const star = { set: 'community', name: 'star-circle' } as const;
  // The order here is the order on screen. Goals are split in two rows by isVsld and put one to a
  // line, the other texts are joined by commas.
  const rows: [icon: IconProps, texts: string[], inLines?: boolean][] = [
    [
      tag,
      (item.classActivityTagRelations?.data ?? []).map(relation => relation.classActivityTag?.name ?? ''),
    ],
    [
      { set: 'material', name: 'child-care' },
      areNamed ? children.map(child => joinNames(child.firstname, child.lastname)) : [],
    ],
    [star, post.developMentalArea.map(titleOf)],
    [star, post.learningArea.map(({ domain }) => domain?.title ?? '')],
    [star, goals.filter(goal => !isVsld(goal)).map(titleOf), true],
    [star, goals.filter(isVsld).map(titleOf), true],
  ];
  const filled = rows.filter(([, texts]) => texts.length);
  // An empty block would still take up its top margin of 15.
  if (!link && !filled.length) return undefined;
  return (
    <View style={styles.block}>
      {!!link && <LinkPreview url={link} ignorePreview handleURLClickCB={onLinkPress} />}
      {filled.map(([icon, texts, inLines], at) => (
        <View key={at} style={styles.row}>
          <View style={styles.icon}>
            <Icon size={20} color={baseStyles.textGreyColor} {...icon} />
          </View>
          <StyledText style={styles.text}>{texts.join(inLines ? '\n' : ', ')}</StyledText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 15, gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  icon: { width: 20, alignItems: 'center' },
  text: {
    flex: 1,
    lineHeight: 20,
    fontSize: baseStyles.bodyFontSize,
    fontFamily: baseStyles.latoMedium,
    color: baseStyles.dimGray,
  },
});
