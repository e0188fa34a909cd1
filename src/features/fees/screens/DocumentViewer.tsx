/*
 * Shows a document in a window that slides over the page, with a bar for going back and
 * downloading. It holds no open state: the window follows uri, so the caller closes it by clearing
 * uri in onClose.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { PDFViewer } from '../../../kit/documents/PDFViewer';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { Toast, type ToastContent } from './Toast';

interface Props {
  /** Open while there is one. */
  uri: string;
  /**
   * Serves both the Back button and the window's own request to close.
   */
  onClose: () => void;
  /**
   * Gets the uri on show, so the caller needn't remember which document is open.
   */
  onDownload: (uri: string) => void;
  toast?: ToastContent;
}

/**
 * The PDF viewer is mounted only while there is a uri, so it isn't handed an empty address when
 * the window is closed. The toast is drawn inside the window because one on the page beneath would
 * be covered.
 */
export function DocumentViewer({ uri, onClose, onDownload, toast }: Props) {
  // Added as padding inside the bar, so its white reaches the top edge while the buttons stay
  // below the status bar.
  const { top } = useSafeAreaInsets();
  const title = t('statementOfAccounts.viewDocument');
  return (
    <Window visible={!!uri} onRequestClose={onClose} animationType="slide" aria-label={title}>
      <View style={styles.page}>
        <View style={[styles.bar, { paddingTop: top }]}>
          <Touch label="Back" style={styles.button} onPress={onClose}>
            <Icon set="material" name="arrow-back" size={30} color={baseStyles.darkBlue} />
          </Touch>
          <StyledText role="heading" style={styles.title}>
            {title}
          </StyledText>
          <Touch label="Download" style={styles.button} onPress={() => onDownload(uri)}>
            <Icon set="material" name="file-download" size={30} color={baseStyles.darkBlue} />
          </Touch>
        </View>
        {!!uri && <PDFViewer documentURI={uri} />}
        <Toast toast={toast} />
      </View>
    </Window>
  );
}

/**
 * The bar comes before the document in the tree, so it needs the zIndex to cast its shadow over
 * it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStyles.lightGreyColor },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    backgroundColor: baseStyles.white,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.15)',
    zIndex: 1,
  },
  button: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
    color: baseStyles.darkBlue,
  },
});
