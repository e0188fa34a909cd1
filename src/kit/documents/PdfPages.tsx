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

/** 32 bits that depend on every sign of the text. */
function digest(text: string, factor: number): string {
  let sum = factor;
  for (let at = 0; at < text.length; at++) {
    sum = Math.imul(sum ^ text.charCodeAt(at), factor);
    sum ^= sum >>> 15;
  }
  return (sum >>> 0).toString(16);
}

const FACTORS = [0x9e3779b1, 0x85ebca77, 0xc2b2ae3d];

/** One copy of a document stays on the phone, however its address is signed. An address is too long for a name. */
export const cachedName = (uri: string) =>
  `${FACTORS.map(factor => digest(withoutSignature(uri), factor)).join('-')}.pdf`;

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
