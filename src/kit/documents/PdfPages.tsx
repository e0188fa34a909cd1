import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

export interface PdfPagesProps {
  /** Of the web or of a file on the phone. */
  uri: string;
  onLoaded: () => void;
  onFailed: () => void;
}

const FIT_BOTH = 2;

const PdfPages = ({ uri, onLoaded, onFailed }: PdfPagesProps) => (
  <Pdf
    source={{ uri, cache: true }}
    scale={1}
    fitPolicy={FIT_BOTH}
    trustAllCerts={false}
    onLoadComplete={() => onLoaded()}
    onError={onFailed}
    renderActivityIndicator={() => <></>}
    style={styles.pages}
  />
);

export default PdfPages;

const styles = StyleSheet.create({ pages: { flex: 1, width: '100%', backgroundColor: 'transparent' } });
