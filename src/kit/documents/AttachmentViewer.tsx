/*
 * Shows one attachment in a window of its own, under a dark bar with a back button, the name and a
 * download button. Everything that changes comes from the handler made by usePdfList: the file,
 * the toast, and the functions that the buttons call. The component itself only decides how to
 * display the file.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touch } from '../base/Touch';
import { Window } from '../base/Window';
import { ZoomViewer } from '../base/ZoomViewer';
import { Icon } from '../Icon';
import { ToastMessage } from '../notices/ToastMessage';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import type { usePdfList } from './usePdfList';
import { PdfView } from './PdfView';

interface AttachmentViewerProps {
  name: string;
  /**
   * The caller runs the hook and passes its result in, so the caller and this window share the
   * same state.
   */
  handler: ReturnType<typeof usePdfList>;
  /** What shows a file that is neither a picture nor a PDF. */
  children?: ReactNode;
}

/**
 * Children take precedence over the file. Only when they are null or undefined does isPdf choose
 * between the PDF view and the zoomable picture.
 */
export function AttachmentViewer({ name, handler, children }: AttachmentViewerProps) {
  const { top } = useSafeAreaInsets();
  // The back button and the window's own close request both call toggleViewer, so either way out
  // goes through the handler.
  const { file, toast, toggleViewer, download } = handler;
  return (
    <Window onRequestClose={toggleViewer} aria-label={name}>
      <StatusBar barStyle="light-content" />
      <View style={styles.window}>
        <View style={[styles.bar, { paddingTop: top }]}>
          <Touch label="Back" onPress={toggleViewer}>
            <Icon set="ant" name="arrow-left" color="white" />
          </Touch>
          <StyledText h4 numberOfLines={1} style={styles.name}>
            {name}
          </StyledText>
          <Touch label="Download" onPress={() => void download()}>
            <Icon set="community" name="download" color="white" />
          </Touch>
        </View>
        {children ??
          (file.isPdf ? <PdfView uri={file.document} /> : <ZoomViewer addresses={[file.picture]} />)}
        {toast && <ToastMessage {...toast} bottomOffset={60} />}
      </View>
    </Window>
  );
}

/**
 * The bar's minimum height includes its padding, so a top inset of 47 leaves 37 of the 84 for the
 * buttons before the bar grows. Its zIndex keeps the shadow above the document, which is drawn
 * later. The name may shrink, so a long one is cut to one line between the buttons.
 */
const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: baseStyles.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 84,
    paddingHorizontal: 20,
    gap: 20,
    backgroundColor: 'black',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.3)',
    zIndex: 1,
  },
  name: { color: baseStyles.white, flexShrink: 1 },
});
