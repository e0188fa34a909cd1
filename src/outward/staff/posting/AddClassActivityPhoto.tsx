/*
 * Draws the media of a post: one large add button while there is nothing, otherwise small buttons
 * for videos and photos, a block of failed uploads and a grid of the rest. It keeps no state; taps
 * go out through the callbacks, and the view changes when the owner passes new lists. Both grids
 * come from drawTiles, which hands the status of its list to the callbacks, and the fixed texts go
 * through say for translation.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { KitConstants } from '../../../core/constants/kit';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon, type IconProps } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { kindOf, videoPlaces, type MediaConfigs, type MediaListItem, type MediaStatus } from './classMedia';
import { MediaTile } from './MediaTile';

const { VIDEO, PHOTO, ALL, ANDROID } = KitConstants;

/**
 * An index in the callbacks counts within one list, from 0. Where a status comes along, it tells
 * which list is meant: "failed" for failedMediaList, "success" for mediaList.
 */
export interface AddClassActivityPhotoProps {
  mediaList: readonly MediaListItem[] | null;
  /** What could not be uploaded. */
  failedMediaList: readonly MediaListItem[] | null;
  /** With the places left, for videos. */
  handleAddMedia: (kind: typeof VIDEO | typeof PHOTO | typeof ALL, places?: number) => void;
  /**
   * The button that deletes all failed media sends index 0, "failed" and true, so with isAll the
   * index singles out no item. A single tile sends its own index and false.
   */
  removeMedia: (index: number, status: MediaStatus, isAll: boolean) => void;
  /**
   * Called in place of openViewer when a tile passes true to its onPress, for that one item.
   */
  handleMediaReupload?: (kind: typeof VIDEO | typeof PHOTO, count: 1, index: number) => void;
  openViewer?: (index: number, status: MediaStatus) => void;
  t?: Translate;
  isMandatory?: boolean;
  mediaConfigs?: MediaConfigs | null;
  errorMessage?: string;
  /**
   * Goes into the wording of the notice and is 1 when left out. It is not compared with the number
   * of items here, so enforcing it is up to the owner.
   */
  minimumMediaReqired?: number;
  translationText?: { media?: { label?: string } };
  /**
   * Takes effect while both lists are empty and isMandatory is set. The errorMessage, by contrast,
   * shows for a mandatory field once there is an item.
   */
  showMinimunRequired?: boolean;
}

const ALBUM = `${Config.CLOUD_FRONT_URL}/ClassActivity/Icons/icon-album.png`;

/**
 * The names here are also translation keys, which say looks up under "common.", so renaming one
 * changes the key as well.
 */
const notes = {
  addMediaInfoAndroid:
    'You can submit .jpg, .png and other picture format. Maximum 10 videos only (not more than 100MB each). Note that .MOV videos are not supported. To add caption please tap the individual photo/video.',
  addMediaInfoIOS:
    'You can submit .jpg, .png, and other picture format. Maximum 10 videos only (not more than 100 mb each) To add caption please tap the individual photo/video',
};

/** The photos and videos of a post that is being written. Its owner picks, uploads and keeps them. */
export function AddClassActivityPhoto({ t, ...props }: AddClassActivityPhotoProps) {
  const { handleAddMedia, isMandatory, minimumMediaReqired: minimumCount = 1 } = props;
  // The English text stands in when there is no t or when it returns null or undefined; an empty
  // string from t would be shown as it is.
  const say = (key: string, text: string) => t?.(`common.${key}`) ?? text;
  // Null counts as an empty list from here on, for the failed items too.
  const mediaList = props.mediaList ?? [];
  const failedMediaList = props.failedMediaList ?? [];
  // Worked out from mediaList alone, so failed items do not enter into it. At 0 the button for
  // videos is disabled; otherwise the number goes to handleAddMedia along with the kind.
  const places = videoPlaces(mediaList);
  const hasFailed = failedMediaList.length > 0;
  // One failed upload is enough to make this false. The large button then gives way to the two
  // small ones, even though the grid of mediaList has no tiles yet.
  const isEmpty = !mediaList.length && !hasFailed;
  // Platforms other than Android, the web included, get the iOS note.
  const note = Platform.OS === ANDROID ? 'addMediaInfoAndroid' : 'addMediaInfoIOS';
  // Serves both as the default handed to t and as the text without t. A minimum of 3 reads
  // "Minimum of 3 Photos*".
  const least = `Minimum of ${minimumCount} Photos*`;

  // Runs once for each list, so the tile callbacks close over the status as well as the index;
  // without it the owner could not tell the first failed item from the first uploaded one. The
  // kind for a new upload is taken from the item by kindOf.
  const drawTiles = (items: readonly MediaListItem[], status: MediaStatus) => (
    <View style={styles.grid}>
      {items.map((item, index) => (
        <MediaTile
          key={index}
          item={item}
          status={status}
          index={index}
          configs={props.mediaConfigs}
          captions={{
            failed: say('failed', 'Failed'),
            fileSizeExceeded: say('fileSizeExceeded', 'File Size Exceeded'),
          }}
          onRemove={() => props.removeMedia(index, status, false)}
          onPress={isRepeated =>
            isRepeated
              ? props.handleMediaReupload?.(kindOf(item), 1, index)
              : props.openViewer?.(index, status)
          }
        />
      ))}
    </View>
  );

  return (
    <View>
      <View style={styles.head}>
        <StyledText caption isMandatory={isMandatory} style={styles.wide}>
          {props.translationText?.media?.label || 'Photo/Videos'}
        </StyledText>
        {!isEmpty && (
          <>
            <Control
              name="video-plus"
              text={say('addVideos', 'Videos')}
              disabled={!places}
              onPress={() => handleAddMedia(VIDEO, places)}
            />
            <Control text={say('addPhotos', 'Photos')} onPress={() => handleAddMedia(PHOTO)} />
          </>
        )}
        {isEmpty && isMandatory && props.showMinimunRequired && (
          <StyledText style={styles.red}>
            {t?.('common.minimumMedia', { minimumCount, defaultValue: least }) ?? least}
          </StyledText>
        )}
      </View>
      {hasFailed && (
        <View style={styles.failed}>
          <View style={styles.head}>
            <Icon set="ant" name="exclamation-circle" size={16} color={baseStyles.darkRed} />
            <StyledText style={[styles.red, styles.wide]}>
              {say('failedMediaLabel', 'Failed Photo/Video')}
            </StyledText>
            <Control
              name="trash-can"
              text={say('deleteAllFailedMedia', 'Delete All Failed Media')}
              onPress={() => props.removeMedia(0, 'failed', true)}
            />
          </View>
          {drawTiles(failedMediaList, 'failed')}
        </View>
      )}
      {isEmpty ? (
        <Touch onPress={() => handleAddMedia(ALL)} style={styles.add}>
          <CachedImage source={ALBUM} style={styles.album} />
          <StyledText style={styles.text}>{say('addMedia', 'Add Photo or Video')}</StyledText>
        </Touch>
      ) : (
        drawTiles(mediaList, 'success')
      )}
      <StyledTextV2 h8 style={styles.note}>
        {say(note, notes[note])}
      </StyledTextV2>
      {!isEmpty && isMandatory && !!props.errorMessage && (
        <AlertText style={styles.red}>{props.errorMessage}</AlertText>
      )}
    </View>
  );
}

/**
 * The name is limited to icons of the community set, because Control draws its icon from that set.
 */
interface ControlProps {
  /** Without one it has the picture of an album. */
  name?: Extract<IconProps, { set: 'community' }>['name'];
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * A small button with an icon and a text; the one for photos passes no name and so gets the album
 * picture. When disabled it takes no presses and fades to an opacity of 0.3.
 */
const Control = ({ name, text, disabled, onPress }: ControlProps) => (
  <Touch disabled={disabled} onPress={onPress} style={[styles.control, disabled && styles.dim]}>
    {name ? (
      <Icon set="community" name={name} size={16} color={baseStyles.darkBlue} />
    ) : (
      <CachedImage source={ALBUM} style={styles.smallAlbum} />
    )}
    <StyledText style={styles.text}>{text}</StyledText>
  </Touch>
);

/**
 * Font and size shared by the text and red styles, which differ in colour.
 */
const small = { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.captionFontSize };

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 10 },
  wide: { flex: 1 },
  control: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  dim: { opacity: 0.3 },
  text: { ...small, color: baseStyles.darkBlue },
  album: { width: 30, height: 30 },
  smallAlbum: { width: 16, height: 16 },
  red: { ...small, color: baseStyles.darkRed },
  failed: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: '#CFCFCF' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  add: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
    borderColor: baseStyles.darkBlue,
    borderRadius: baseStyles.borderRadius5,
  },
  note: { color: baseStylesV2.baseColor.neutral.darkGrey, marginVertical: 8 },
});
