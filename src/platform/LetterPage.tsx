import { StyleSheet } from 'react-native';
import { tellLinks, type LetterPageProps } from './letterPageProps';
import { PhonePage } from './PhonePage';

/** A letter that came as HTML. */
export const LetterPage = ({ html, title, onLinkClick, onScrolled }: LetterPageProps) => (
  <PhonePage
    source={{ html, baseUrl: '' }}
    style={styles.page}
    accessibilityLabel={title}
    originWhitelist={['*']}
    // The page's frames may load what they show, the page itself only the letter.
    onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || /^(about|data):/.test(url)}
    nestedScrollEnabled
    onScroll={({ nativeEvent }) => onScrolled?.(nativeEvent.contentOffset.y <= 0)}
    injectedJavaScript={tellLinks}
    onMessage={({ nativeEvent }) => onLinkClick(nativeEvent.data)}
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
