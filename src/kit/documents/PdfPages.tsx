import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';
import { withoutSignature } from '../../core/media/presigned';
import { forgetCached } from '../../platform/passingFiles';

export interface PdfPagesProps {
  /** Of the web or of a file on the phone. */
  uri: string;
  onLoaded: () => void;
  onFailed: () => void;
}

const FIT_BOTH = 2;

/** In seconds. The school may put another document in the place of this one. */
const KEPT_FOR = 3600;

/** One copy of a document stays on the phone, however its address is signed. The phone takes no longer names. */
export const cachedName = (uri: string) =>
  `${withoutSignature(uri)
    .replace(/[^\w.-]+/g, '_')
    .slice(-150)}.pdf`;

const PdfPages = ({ uri, onLoaded, onFailed }: PdfPagesProps) => (
  <Pdf
    source={{ uri, cache: true, cacheFileName: cachedName(uri), expiration: KEPT_FOR }}
    scale={1}
    fitPolicy={FIT_BOTH}
    trustAllCerts={false}
    onLoadComplete={() => onLoaded()}
    // What came in its place would be shown again the next time.
    onError={() => void forgetCached(cachedName(uri)).then(onFailed)}
    renderActivityIndicator={() => <></>}
    style={styles.pages}
  />
);

export default PdfPages;

const styles = StyleSheet.create({ pages: { flex: 1, width: '100%', backgroundColor: 'transparent' } });
