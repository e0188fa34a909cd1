import { StyleSheet, View } from 'react-native';
import { scaledHeight } from '../scale';
import { baseStyles } from '../theme';
import { PdfView } from './PdfView';

/**
 * A document that scrolls by itself. It takes the room there is, and inside a scrolling page as much as the screen has:
 * an Android draws no more than a few pages of a document that stands there at its full length.
 */
export const PDFViewer = ({ documentURI }: { documentURI: string }) => (
  <View style={styles.document}>
    <PdfView uri={documentURI} />
  </View>
);

const styles = StyleSheet.create({
  document: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: scaledHeight(680) - baseStyles.navHeight,
    width: '100%',
  },
});
