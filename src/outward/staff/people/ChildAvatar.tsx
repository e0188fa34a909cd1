/*
 * Draws a child's picture with a status dot, the name and a line under it, and buttons at the
 * right end. The buttons depend on the mode: notes and tags for a profile, nothing while editing,
 * and otherwise one that unfolds. It keeps no state: expanded and the filled icons come from the
 * owner, and presses go back through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import {
  CARE_JOURNAL_DUE_STATUS_COLOR,
  CARE_JOURNAL_STATUS_SMALL_CASE,
  CARE_JOURNAL_UPCOMING_STATUS_COLOR,
} from '../../constants';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { StatusDot } from './StatusDot';

const { navy } = baseStylesV2.baseColor.neutral;
/**
 * Stands in when profileNav is left out, so the picture can still be pressed, to no effect. A
 * default value does not replace null, and that is how null gets through to disable the press.
 */
const nothing = () => {};

/**
 * Keyed by the small-case statuses, unlike the map in ChildCareActivitiesIcons, so
 * careJournalStatus has to come from that set to match. OVERDUE takes the colour named for due.
 */
const dots = {
  [CARE_JOURNAL_STATUS_SMALL_CASE.OVERDUE]: CARE_JOURNAL_DUE_STATUS_COLOR,
  [CARE_JOURNAL_STATUS_SMALL_CASE.UPCOMING]: CARE_JOURNAL_UPCOMING_STATUS_COLOR,
};

export interface ChildAvatarProps {
  imageUrl?: string;
  title?: string;
  subTitle?: string;
  careJournalStatus?: string;
  expanded?: boolean;
  /**
   * The owner must flip expanded itself, or the arrow stays as it was.
   */
  expandCard?: () => void;
  /**
   * Leaves the right end empty. It counts for nothing when isProfile is set, since that is asked
   * first.
   */
  isEdit?: boolean;
  /** Buttons for notes and tags in place of the one that expands. */
  isProfile?: boolean;
  noteFn?: () => void;
  tagFn?: () => void;
  isNotesIconFilled?: boolean;
  isTagIconFilled?: boolean;
  /** Null: the picture takes no press. */
  profileNav?: (() => void) | null;
}

export function ChildAvatar({
  imageUrl = '',
  title = '',
  subTitle = '',
  careJournalStatus = '',
  profileNav = nothing,
  ...props
}: ChildAvatarProps) {
  // An empty title still leaves the picture a spoken label, "Profile".
  return (
    <View style={styles.row}>
      <View style={styles.child}>
        <Touch label={title || 'Profile'} disabled={!profileNav} onPress={() => profileNav?.()}>
          <StatusDot status={careJournalStatus} colors={dots} />
          <CachedImage source={imageUrl} shouldHandleError style={styles.picture} />
        </Touch>
        <View style={styles.texts}>
          <StyledText h4>{title}</StyledText>
          <StyledText caption>{subTitle}</StyledText>
        </View>
      </View>
      <View style={styles.controls}>
        {props.isProfile ? (
          <>
            <Touch label="Notes" onPress={() => props.noteFn?.()} style={styles.control}>
              <Icon
                set="community"
                name={props.isNotesIconFilled ? 'note' : 'note-outline'}
                size={24}
                color={navy}
              />
            </Touch>
            <Touch label="Tags" onPress={() => props.tagFn?.()} style={styles.control}>
              <Icon
                set="community"
                name={props.isTagIconFilled ? 'tag' : 'tag-outline'}
                size={22}
                color={navy}
                style={styles.turned}
              />
            </Touch>
          </>
        ) : (
          !props.isEdit && (
            <Touch
              label={props.expanded ? 'Close' : 'Open'}
              aria-expanded={!!props.expanded}
              onPress={() => props.expandCard?.()}
              style={styles.control}
            >
              <Icon set="ion" name={props.expanded ? 'chevron-up' : 'chevron-down'} size={18} color={navy} />
            </Touch>
          )
        )}
      </View>
    </View>
  );
}

/**
 * The picture's radius, 32.5, is half its side of 65, which makes it round; change them together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  child: { width: '80%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 65, height: 65, borderRadius: 32.5 },
  texts: { flex: 1, gap: 5 },
  controls: { width: '20%', flexDirection: 'row', justifyContent: 'flex-end' },
  control: { width: 36, height: 44, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '90deg' }] },
});
