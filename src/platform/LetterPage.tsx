import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { tellLinks, type LetterPageProps } from './letterPageProps';

/** A letter that came as HTML. */
export const LetterPage = ({ html, title, onLinkClick }: LetterPageProps) => (
  <WebView<object>
    source={{ html, baseUrl: '' }}
    style={styles.page}
    accessibilityLabel={title}
    originWhitelist={['*']}
    // The page's frames may load what they show, the page itself only the letter.
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || /^(about|data):/.test(url)}
    setSupportMultipleWindows={false}
    nestedScrollEnabled
    injectedJavaScript={tellLinks}
    onMessage={({ nativeEvent }) => onLinkClick(nativeEvent.data)}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
