import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop } from '../base/Backdrop';
import { Touch } from '../base/Touch';
import { useOnce } from '../base/useOnce';
import { Window } from '../base/Window';
import { Icon, type IconProps } from '../Icon';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { documentsFromPhone, handOver, photosFromLibrary } from './pickDocuments';

/** One file picked on this phone. */
export interface PickedFile {
  pdfId: number;
  fileName: string;
  mimeType: string;
  filePath: string;
  fileSize: number;
  size: number;
  /** It is stored nowhere else yet. */
  createMode: boolean;
}

export interface CustomPickerProps {
  visible: boolean;
  /** Hides the sheet. It gets what was picked, or nothing when nothing was. */
  handlePickerModal?: (files?: PickedFile[]) => void;
  selectedFileLists?: (files: PickedFile[]) => void;
  /** MIME types that the document browser offers. */
  types?: string[];
  restrictVideo?: boolean;
  /** Several photos at a time. The document browser always allows several files. */
  hasMultiple?: boolean;
  mediaType?: 'any' | 'photo' | 'video';
}

/** Asks where a file shall come from. Only a choice or "Cancel" leads out. */
export function CustomPicker(props: CustomPickerProps) {
  const { bottom } = useSafeAreaInsets();
  const [pick, isPicking] = useOnce(handOver);
  const source = (text: string, icon: IconProps, from: typeof photosFromLibrary) => (
    <Touch style={styles.row} onPress={() => pick(from, props)}>
      <StyledText style={styles.text}>{text}</StyledText>
      <Icon {...icon} color={baseStyles.textGreyColor} />
    </Touch>
  );

  return (
    <Window visible={props.visible && !isPicking} animationType="slide" aria-label="Attach a file">
      <Backdrop color={baseStyles.lightGrayBackground} />
      <View style={[styles.sheet, { paddingBottom: bottom + 16 }]}>
        <View style={styles.box}>
          {source('Photo Library', { set: 'material', name: 'photo-library' }, photosFromLibrary)}
          <View style={styles.line} />
          {source('Browse', { set: 'material', name: 'more-horiz' }, documentsFromPhone)}
        </View>
        <Touch style={[styles.box, styles.row, styles.cancel]} onPress={() => props.handlePickerModal?.()}>
          <StyledText style={styles.text}>Cancel</StyledText>
        </Touch>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, justifyContent: 'flex-end', padding: 16, gap: 10, pointerEvents: 'box-none' },
  box: { borderRadius: 12, backgroundColor: baseStyles.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 16,
  },
  cancel: { justifyContent: 'center' },
  line: { height: 1, backgroundColor: baseStyles.platinumColor },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.veryDarkGray,
  },
});
