/*
 * Lets the parent add documents to an enquiry and take them away again. A press on the box opens a
 * sheet with the gallery and the documents as sources, `usePickedFiles` hands back what was
 * picked, and the list below shows the files held. That list belongs to the enquiry, and this
 * component changes it through `setFiles`. While the enquiry is being submitted, the box and the
 * rows are disabled.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { AlertText } from '../../../kit/notices/AlertText';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { SourceSheet } from '../../../kit/upload/SourceSheet';
import type { EnquiryFile } from '../types';
import type { Enquiry } from '../useEnquiry';
import { usePickedFiles } from '../usePickedFiles';
import { UploadedFileListItem } from './UploadedFileListItem';

interface Props {
  /**
   * Removing compares files by object identity, so of two entries for the same document just the
   * pressed one goes. For the same reason the row keys join the index to the URI, which alone
   * might repeat.
   */
  enquiry: Pick<Enquiry, 'files' | 'setFiles' | 'filesProblem' | 'isSubmitting'>;
  /**
   * Marks the heading and nothing more. Whether a file is needed is up to the `isComplete` of the
   * form's rules.
   */
  isMandatory?: boolean;
}

/** The documents of an enquiry: the box that asks for them, what is wrong with them, and each with a way out. */
export function FileUpload({ enquiry, isMandatory }: Props) {
  // Those on their way are what the centre gets.
  const { files, setFiles, filesProblem, isSubmitting } = enquiry;
  // The hook is told how many files are held already. What it returns is appended through an
  // updater, because picking takes time and the list may have changed since this render; a plain
  // `[...files, ...added]` could bring back a removed file. With two held and three picked, the
  // list becomes five, the old ones first.
  const sheet = usePickedFiles(files.length, added => setFiles((held: EnquiryFile[]) => [...held, ...added]));
  return (
    <View style={styles.block}>
      <StyledText h2 isMandatory={isMandatory}>
        Upload Supporting Document(s)
      </StyledText>
      <Touch style={styles.box} disabled={isSubmitting} onPress={sheet.open}>
        <View style={styles.round}>
          <Icon set="community" name="file-multiple" size={32} color={baseStyles.darkBlue} />
        </View>
        <StyledText style={styles.text}>
          {
            'Picture (.jpg, .png, .jpeg, or HEIC), .doc/.docx, .xls/.xlsx\nor PDF format. Maximum 5 attachments.'
          }
        </StyledText>
        <StyledText style={styles.text}>
          {'Max Total Upload Size : '}
          <StyledText style={styles.bold}>10 MB</StyledText>
        </StyledText>
        <View style={styles.link}>
          <StyledText style={styles.linkText}>Upload File</StyledText>
          <Icon set="community" name="upload" size={20} color={baseStyles.darkBlue} />
        </View>
      </Touch>
      {!!filesProblem && <AlertText style={styles.problem}>{filesProblem}</AlertText>}
      {files.map((file: EnquiryFile, index: number) => (
        <UploadedFileListItem
          key={`${index} ${file.uri}`}
          file={file}
          disabled={isSubmitting}
          onRemove={() => setFiles((held: EnquiryFile[]) => held.filter(other => other !== file))}
        />
      ))}
      <SourceSheet
        visible={sheet.isOpen}
        onClose={sheet.close}
        label="Choose files"
        sources={[
          { text: t('common.photoGallery'), onPress: sheet.pickFromGallery },
          { text: t('common.documents', { defaultValue: 'Documents' }), onPress: sheet.pickDocuments },
        ]}
        cancelText={t('common.cancel')}
      />
    </View>
  );
}

/**
 * Has to stand above the styles, which read `status` and `neutral` as soon as the module loads.
 */
const { neutral, status } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  block: { gap: 10 },
  box: {
    alignItems: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 10,
    backgroundColor: baseStyles.whiteSmoke,
  },
  round: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.platinumColor,
  },
  text: { textAlign: 'center', ...baseStylesV2.font.h8, color: neutral.darkGrey },
  bold: { fontFamily: baseStyles.latoBold },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  linkText: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStylesV2.fontSize.size14,
    color: baseStyles.darkBlue,
  },
  problem: { textAlign: 'center', ...baseStylesV2.font.h8, color: status.error },
});
