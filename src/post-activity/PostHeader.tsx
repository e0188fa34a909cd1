/*
 * Draws the top row of a card: the poster's picture and name, a status label and the button for
 * actions. The post and its upload state come in as props, and presses go back out through
 * callbacks. The one thing kept is the last measured frame of the status label, written at layout
 * and read at a press, so that the caller can place something beside it.
 */
import { Image } from 'expo-image';
import { useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type LayoutRectangle } from 'react-native';
import { pictureSource } from '../core/media/presigned';
import { Touch } from '../kit/base/Touch';
import { Icon } from '../kit/Icon';
import type { PostActivityProps } from './PostActivity';
import { StatusLabel } from './StatusLabel';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';
import { sign } from '../kit/base/screenReader';

/**
 * Picked from the card's own props, so a changed type there reaches the header too. `isDimmed` is
 * added because the card works it out itself.
 */
type PostHeaderProps = Pick<
  PostActivityProps,
  | 'postData'
  | 'componentType'
  | 'status'
  | 'showStatus'
  | 'actionComponent'
  | 'onClickActionBtnCB'
  | 'onClickRejectReasonModal'
  | 't'
> & { isDimmed: boolean };

/** Who posted it and when, what became of it, and what can be done with it. */
export function PostHeader({
  postData = {},
  componentType,
  status = '',
  isDimmed,
  ...props
}: PostHeaderProps) {
  // A ref and not state: only the press handler reads it, so a new layout needs no render. The
  // frame is relative to the parent, not to the screen, and undefined until the first layout.
  const labelFrame = useRef<LayoutRectangle>(undefined);
  const { creator, time, pinned } = postData;
  // The status label takes a press only while the status is "rejected". When the header is dimmed,
  // an empty box replaces the button for actions, so none can be started from here on a post that
  // is still uploading.
  return (
    <View
      style={[
        styles.header,
        componentType === 'RESOURCES' ? styles.underlined : styles.tall,
        isDimmed && styles.dimmed,
      ]}
    >
      <View style={styles.creator}>
        <Avatar image={creator?.image} />
        {pinned && (
          <View style={styles.pin} {...sign('Pinned')}>
            <Icon set="community" name="pin" size={24} color={baseStyles.declineRed} />
          </View>
        )}
        <View style={styles.names}>
          <StyledText h3 style={styles.name}>
            {creator?.name}
          </StyledText>
          <StyledText caption>{`${componentType} | ${time ?? ''}`}</StyledText>
        </View>
      </View>
      {props.showStatus && (
        <Touch
          disabled={status !== 'rejected'}
          onLayout={({ nativeEvent }) => void (labelFrame.current = nativeEvent.layout)}
          onPress={event => props.onClickRejectReasonModal?.(event, labelFrame.current)}
        >
          <StatusLabel status={status} t={props.t} showIcon />
        </Touch>
      )}
      {!!props.actionComponent &&
        (isDimmed ? (
          <View style={styles.noAction} />
        ) : (
          <Touch
            label="More actions"
            onPress={(event: GestureResponderEvent) =>
              props.onClickActionBtnCB?.(postData, event.nativeEvent)
            }
          >
            <Icon
              set="material"
              name="more-horiz"
              size={baseStyles.iconMediumWidth}
              color={baseStyles.darkBlue}
            />
          </Touch>
        ))}
    </View>
  );
}

/**
 * Without an address, or with an empty one, the person icon stands on the grey ground instead.
 */
const Avatar = ({ image }: { image?: string }) => (
  <View style={styles.avatar}>
    {image ? (
      // Kept in memory only: a new photo of a teacher shows with the next start at the latest.
      <Image
        source={pictureSource(image)}
        cachePolicy="memory"
        style={StyleSheet.absoluteFill}
        accessibilityLabel=""
      />
    ) : (
      <Icon set="material" name="person" size={40} color={baseStyles.white} />
    )}
  </View>
);

/**
 * The avatar's radius is half its width, 26.5 of 53, which makes the square a circle, and
 * `overflow: 'hidden'` cuts the photo to it. The pin is therefore a sibling of the avatar and not
 * its child: the clip would cut off the 5 points by which it sticks out.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 15,
    backgroundColor: baseStyles.white,
  },
  tall: { minHeight: 93, paddingBottom: 8 },
  underlined: { paddingVertical: 8, borderBottomWidth: 0.5, borderBottomColor: baseStyles.borderColor },
  dimmed: { opacity: 0.3 },
  creator: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: {
    width: baseStyles.imageAvatarWidth,
    height: baseStyles.imageAvatarWidth,
    borderRadius: baseStyles.imageAvatarWidth / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.noImageBgColor,
  },
  pin: { position: 'absolute', left: -5, top: -5 },
  names: { flex: 1 },
  name: { fontFamily: baseStyles.latoBold },
  noAction: { padding: 5 },
});
