/*
 * Draws one file of a post: a thumbnail or an icon, the texts, and a download arrow. What a press
 * does is up to the parent, which passes the two handlers; the row only disables the touch area
 * whose handler is missing. The link supplies the kind and the thumbnail's address, while the
 * texts come from the file itself.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { pictureSource } from '../../core/media/presigned';
import type { Translate } from '../../i18n/t';
import { Touch } from '../../kit/base/Touch';
import { Icon, type IconProps } from '../../kit/Icon';
import { textOf } from '../../post-activity/postRules';
import { dayOf } from './dayOf';
import type { FileKind, FileLink, ResourceFile } from './resourceFile';
import { StyledText } from '../../post-activity/StyledText';
import { baseStyles } from '../../post-activity/theme';

/**
 * Pictures have no icon because the row shows the picture itself. The record type makes the
 * compiler ask for an icon as soon as `FileKind` gains another kind.
 */
const icons: Record<Exclude<FileKind, 'picture'>, IconProps> = {
  pdf: { set: 'community', name: 'file-pdf-box' },
  text: { set: 'community', name: 'file-document-outline' },
  table: { set: 'community', name: 'file-excel-outline' },
  slides: { set: 'ant', name: 'file-ppt' },
};

interface ResourceFileRowProps {
  file: ResourceFile;
  /**
   * Missing when the file has no address. A link may also come without a kind, and then the icon's
   * column stays empty but keeps its width, so the texts of all rows line up.
   */
  link?: FileLink;
  onView?: () => void;
  onDownload?: () => void;
  t: Translate;
}

/** A file of a post: a press on its name shows it, the arrow saves it. */
export function ResourceFileRow({ file, link, onView, onDownload, t }: ResourceFileRowProps) {
  // Names the file in the labels of both touch areas, with the file name standing in for an empty
  // title: no title and 'plan.pdf' give "View plan.pdf".
  const name = file.title || file.filename || '';
  return (
    <View style={styles.row}>
      <Touch label={`View ${name}`} disabled={!onView} onPress={onView} style={styles.name}>
        <View style={styles.icon}>
          {link?.kind === 'picture' ? (
            <Image source={pictureSource(link.address)} style={styles.thumbnail} accessibilityLabel="" />
          ) : (
            link?.kind && <Icon {...icons[link.kind]} size={SIZE} color={baseStyles.darkBlue} />
          )}
        </View>
        <View style={styles.texts}>
          <StyledText style={styles.text}>{file.title}</StyledText>
          {!!file.resourceExpiryDate && (
            <StyledText style={[styles.text, styles.expiry]}>
              {`${textOf('common.expiryOn', t)} ${dayOf(file.resourceExpiryDate)}`}
            </StyledText>
          )}
          {!!file.description && <StyledText style={styles.text}>{file.description}</StyledText>}
        </View>
      </Touch>
      <Touch label={`Download ${name}`} disabled={!onDownload} onPress={onDownload} style={styles.download}>
        <Icon set="community" name="download" size={SIZE} color={baseStyles.darkBlue} />
      </Touch>
    </View>
  );
}

/**
 * Has to stand above the styles, which read it while the module loads. The component above may use
 * it because it reads it only when it renders.
 */
const SIZE = baseStyles.iconSmallWidth;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  icon: { width: '11%', alignItems: 'flex-start' },
  thumbnail: { width: SIZE, height: SIZE, borderRadius: 6 },
  texts: { flex: 1, gap: 2, paddingVertical: 6 },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.veryDarkGray,
  },
  expiry: { color: baseStyles.textGreyColor },
  download: { width: '10%', alignItems: 'flex-end' },
});
