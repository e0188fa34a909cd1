import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { scaledHeight } from '../scale';
import { baseStyles } from '../theme';
import { PdfView } from './PdfView';

const SCREEN_UNDER_HEADER = scaledHeight(680) - baseStyles.navHeight;

/** A document inside a scrolling page: one page fills the screen, more stand under one another. */
export function PDFViewer({ documentURI }: { documentURI: string }) {
  const [pageCount, setPageCount] = useState(1);
  const height = pageCount > 1 ? KitConstants.DEFAULT_PDF_PAGE_SIZE * pageCount : SCREEN_UNDER_HEADER;

  return (
    <View style={styles.column}>
      <View style={[styles.pages, { height }]}>
        {/* An iPhone's view scrolls by itself and keeps its height. */}
        <PdfView uri={documentURI} onLoaded={Platform.OS === 'ios' ? undefined : setPageCount} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  pages: { width: '100%' },
});
