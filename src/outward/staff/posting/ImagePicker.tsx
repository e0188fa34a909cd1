/*
 * Lets the user add photos from the phone, mark them and remove the marked ones. The component
 * owns the list, and adding, marking and removing all go through `change`, which brings a ref and
 * the state up to date and then tells the owner. Picking waits for the phone's own picker, so the
 * ref, and not the rendered state, is what edits start from.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { showAlert } from '../../../platform/alert';
import { pickImages, type PickedImage } from '../../../platform/imagePicker';
import { Touch } from '../../../kit/base/Touch';
import { Icon, type IconProps } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledHeight, SharedConfig } from '../../../kit/theme';
import { picked } from '../../../kit/upload/picked';

export interface PhotoEntry {
  /**
   * Given out by the picker and not taken from the file, so the same photo picked twice makes two
   * entries that can be marked apart.
   */
  id: number;
  /**
   * What Delete goes by. Newly added photos start unmarked.
   */
  selected: boolean;
  /** Where the picked file lies. */
  link: string;
}

/**
 * A limit for one visit to the phone's picker, not for the list: two visits can bring it to 40.
 */
const MOST = 20;

const linkOf = ({ path, sourceURL }: PickedImage & { sourceURL?: string }) => path || sourceURL || '';

export interface ImagePickerProps {
  /** Told the photos whenever they change, for a store of the owner's. */
  handleChange?: (imageList: PhotoEntry[]) => void;
}

/** Photos from the phone, to mark and to remove. */
export function ImagePicker({ handleChange }: ImagePickerProps) {
  const [imageList, setImageList] = useState<PhotoEntry[]>([]);
  // The list as of the last edit, even before React has rendered it. An edit that follows an await
  // would otherwise start from the list of an old render and lose what came between.
  const latest = useRef(imageList);
  // Only counts up, so an id isn't given out again after its photo is removed, and a key stays
  // with one photo.
  const nextId = useRef(0);

  // The one way to alter the list. Two edits before a render build on each other, since each reads
  // the ref that the one before has set. The owner is told here and not inside a state updater,
  // which React may run twice.
  const change = (edit: (list: PhotoEntry[]) => PhotoEntry[]) => {
    latest.current = edit(latest.current);
    setImageList(latest.current);
    handleChange?.(latest.current);
  };

  const chooseImages = async () => {
    const images = await picked(pickImages({ multiple: true, maxFiles: MOST }));
    const added = images.map(file => ({ id: nextId.current++, selected: false, link: linkOf(file) }));
    // An empty pick is no change, so the owner isn't told of it. The new photos go after those in
    // the list at this moment, not those from when the picker was opened.
    if (added.length) change(list => [...list, ...added]);
  };
  // Copies the entry that flips and leaves the others as they are. Entries must not be altered in
  // place, as the owner may still hold an earlier list.
  const selectImage = (id: number) =>
    change(list => list.map(entry => (entry.id === id ? { ...entry, selected: !entry.selected } : entry)));
  // Keeps the unmarked photos in their order. With nothing marked all of them stay, but the owner
  // is told the list all the same.
  const removeMediaFiles = () => change(list => list.filter(({ selected }) => !selected));

  // In each tile the eye button lies beside the checkbox and not inside it, so pressing it doesn't
  // also flip the mark.
  return (
    <View>
      <View style={styles.line}>
        <StyledText h4 style={styles.wide}>
          Event Photos
        </StyledText>
        <Touch
          label="Add photos"
          onPress={() => void chooseImages()}
          style={[styles.add, { backgroundColor: SharedConfig.Colors.btnPrimaryBgColor }]}
        >
          <Icon set="community" name="plus" color={baseStyles.white} />
        </Touch>
      </View>
      <View style={styles.line}>
        <StyledText caption style={styles.wide}>{`${imageList.length} items`}</StyledText>
        <Control label="Eye open" name="eye" onPress={() => showAlert('Eye open')} />
        <Control label="Eye closed" name="eye-off" onPress={() => showAlert('Eye closed')} />
        <Control label="Delete" name="delete" onPress={removeMediaFiles} />
      </View>
      {imageList.length ? (
        <ScrollView nestedScrollEnabled style={styles.area} contentContainerStyle={styles.grid}>
          {imageList.map(({ id, selected, link }, at) => (
            <View key={id} style={styles.tile}>
              <Touch
                role="checkbox"
                aria-checked={selected}
                label={`Photo ${at + 1}`}
                onPress={() => selectImage(id)}
                style={styles.fill}
              >
                <CachedImage source={link} style={styles.picture} />
                <View style={[styles.mark, styles.shade]}>
                  <Icon
                    set="community"
                    name={selected ? 'check-circle' : 'radiobox-blank'}
                    color={baseStyles.white}
                  />
                </View>
              </Touch>
              <View style={styles.eye}>
                <Control label="Visibility" name="eye" onPress={() => showAlert('Visibility')} isLight />
              </View>
            </View>
          ))}
        </ScrollView>
      ) : (
        <View style={[styles.area, styles.empty]}>
          <StyledText style={styles.text}>No media files found.</StyledText>
        </View>
      )}
    </View>
  );
}

interface ControlProps {
  label: string;
  /**
   * Names from the one icon set that Control draws with, so a name found only in another set fails
   * to compile.
   */
  name: Extract<IconProps, { set: 'community' }>['name'];
  onPress: () => void;
  isLight?: boolean;
}

/**
 * A press area of 44 points around a smaller icon. `isLight` is for use over photos: a white icon
 * on a dark disc.
 */
const Control = ({ label, name, onPress, isLight }: ControlProps) => (
  <Touch label={label} onPress={onPress} style={styles.control}>
    <View style={isLight && styles.shade}>
      <Icon set="community" name={name} color={isLight ? baseStyles.white : baseStyles.darkBlue} />
    </View>
  </Touch>
);

/**
 * Three tiles of 33.3% make 99.9% of the row, which leaves a little slack so that the third
 * doesn't wrap.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  wide: { flex: 1 },
  add: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  area: { minHeight: scaledHeight(0.43 * 680) },
  empty: { alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: baseStyles.latoRegular, fontSize: baseStyles.bodyFontSize },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '33.3%', aspectRatio: 1, padding: 3 },
  fill: { flex: 1 },
  picture: { flex: 1, borderRadius: baseStyles.borderRadius },
  // On a light photo a white sign alone can't be seen.
  shade: { padding: 3, borderRadius: 15, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  mark: { position: 'absolute', top: 6, right: 6 },
  eye: { position: 'absolute', top: 0, left: 0 },
});
