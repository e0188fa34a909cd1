/*
 * Lays out one post as a card: header, main picture, title, text or extra content, and the like
 * bar. `componentType` steers the layout: "RESOURCES" drops the picture and shows the plain
 * description, "EVENT" adds the event type and makes the whole card pressable, and other values
 * hand the text to `PostText`. The upload state is worked out here and fades the header and the
 * content alike. Presses go back to the caller through the callbacks in the props.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type LayoutRectangle,
  type NativeTouchEvent,
} from 'react-native';
import { pictureSource } from '../core/media/presigned';
import type { Translate } from '../i18n/t';
import { LikeBar } from './LikeBar';
import { PostHeader } from './PostHeader';
import { isUploading, textOf } from './postRules';
import { PostText } from './PostText';
import { StyledText } from './StyledText';
import { baseStyles } from './theme';

export interface PostData {
  creator?: { name?: string; image?: string };
  time?: string;
  pinned?: boolean;
  /**
   * Either the address itself or an object that carries it in `path`; `MainPicture` takes both.
   */
  image?: string | { path?: string };
  title?: string;
  description?: string;
  /** Written already. */
  dateOfActivity?: string | false;
  /** HTML. */
  interpretation?: string;
  likeCounts?: number;
  showLikesLoader?: boolean;
  /**
   * For the status "in_progress" a missing `updatedAt` counts as still uploading, so such a card
   * stays dimmed until a stamp or another status comes in.
   */
  rawData?: { updatedAt?: string | null };
}

export interface PostActivityProps {
  postData?: PostData;
  status?: string;
  showStatus?: boolean;
  /** Shows the button for actions when truthy; it isn't drawn itself. */
  actionComponent?: unknown;
  /**
   * Left out, the like bar is still shown but can't be pressed.
   */
  handleLikeCallback?: () => void;
  showLikeCount?: boolean;
  /** What kind of post it is, in words. "EVENT" and "RESOURCES" have layouts of their own. */
  componentType?: string;
  hasBorderRadius?: boolean;
  /**
   * Squares the two lower corners; it has an effect only together with `hasBorderRadius`.
   */
  isPendingActivity?: boolean;
  /** Stands in place of the main picture. */
  customPhotoComponent?: ReactNode;
  /**
   * Shown at once for "EVENT" and "RESOURCES"; for other kinds `PostText` holds it back as long as
   * there is something left to open.
   */
  extraContent?: ReactNode;
  t?: Translate;
  onClickActionBtnCB?: (postData: PostData, press: NativeTouchEvent) => void;
  extraButtonComponent?: ReactNode;
  isSelfLike?: boolean;
  /** Told where the label is, to show the reason beside it. */
  onClickRejectReasonModal?: (event: GestureResponderEvent, labelFrame?: LayoutRectangle) => void;
  /**
   * Called only by a press on an "EVENT" card; other cards aren't pressable as a whole.
   */
  onClickNavigationCB?: () => void;
  eventType?: string;
  sectionExpiryDate?: string;
}

/** One post as a card. It asks for nothing and keeps nothing but whether it is opened. */
export function PostActivity({
  postData = {},
  status = '',
  showStatus = true,
  showLikeCount = true,
  componentType = '',
  isSelfLike = false,
  ...props
}: PostActivityProps) {
  const { t, extraContent } = props;
  const isEvent = componentType === 'EVENT';
  const isResources = componentType === 'RESOURCES';
  // Judged at each render, without a timer: an "in_progress" post updated 5 minutes ago is dimmed,
  // one updated 11 minutes ago is not.
  const isDimmed = isUploading(status, postData.rawData?.updatedAt);

  // The props with defaults were taken out of `props` above, so the header has to get them by
  // name. A `customPhotoComponent` of null or undefined gives way to the main picture, while
  // `false` leaves the place empty, because `??` lets it through.
  const content = (
    <>
      <PostHeader {...{ ...props, postData, status, showStatus, componentType, isDimmed }} />
      {!isResources && (props.customPhotoComponent ?? <MainPicture image={postData.image} />)}
      <View style={[styles.content, isDimmed && styles.dimmed]}>
        <StyledText h3 role="heading" style={styles.title}>
          {postData.title}
        </StyledText>
        {!!props.sectionExpiryDate && (
          <StyledText style={styles.expiry}>
            {`${textOf('common.expiryOn', t)} ${props.sectionExpiryDate}`}
          </StyledText>
        )}
        {isEvent && <StyledText style={styles.eventType}>{props.eventType}</StyledText>}
        {isResources && !!postData.description && (
          <StyledText style={styles.resource}>{postData.description}</StyledText>
        )}
        {isEvent || isResources ? extraContent : <PostText {...postData} t={t} extraContent={extraContent} />}
        {showLikeCount && (
          <LikeBar
            count={postData.likeCounts}
            isSelfLike={isSelfLike}
            isLoading={postData.showLikesLoader}
            onPress={props.handleLikeCallback}
            t={t}
          />
        )}
      </View>
      {props.extraButtonComponent}
    </>
  );

  const frame = props.hasBorderRadius && [styles.framed, props.isPendingActivity && styles.openBelow];
  return isEvent ? (
    <Pressable style={frame} onPress={() => props.onClickNavigationCB?.()}>
      {content}
    </Pressable>
  ) : (
    <View style={frame}>{content}</View>
  );
}

/**
 * An empty address, or an object without a `path`, draws nothing, so the card closes up without a
 * gap.
 */
function MainPicture({ image }: Pick<PostData, 'image'>) {
  const address = typeof image === 'object' ? image.path : image;
  return address ? (
    <Image source={pictureSource(address)} contentFit="cover" style={styles.picture} accessibilityLabel="" />
  ) : null;
}

/**
 * `framed` needs its `overflow: 'hidden'`, or the square white backgrounds inside would stick out
 * over its rounded corners. `aspectRatio: 2` reserves the picture's place before it has loaded: at
 * a width of 360 it is 180 high.
 */
const styles = StyleSheet.create({
  framed: {
    backgroundColor: baseStyles.white,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: baseStyles.borderColor,
    borderRadius: baseStyles.borderRadius8,
    overflow: 'hidden',
  },
  openBelow: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  picture: { width: '100%', aspectRatio: 2 },
  content: { paddingHorizontal: 15, paddingTop: 12, backgroundColor: baseStyles.white },
  dimmed: { opacity: 0.3 },
  title: { fontFamily: baseStyles.latoBold, fontWeight: 'bold', color: baseStyles.veryDarkGray },
  expiry: { marginTop: 10, fontFamily: baseStyles.latoRegular, color: baseStyles.textGreyColor },
  eventType: {
    fontSize: baseStyles.bodyFontSize,
    fontFamily: baseStyles.latoRegular,
    color: baseStyles.textGrey66Color,
  },
  resource: { marginTop: 10, fontFamily: baseStyles.latoRegular, color: baseStyles.veryDarkGray },
});
