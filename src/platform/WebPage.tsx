import { Linking, Platform, StyleSheet } from 'react-native';
import { PhonePage } from './PhonePage';
import { cookieScript, isForPage, originOf, type WebPageProps } from './webPageProps';

/** A web page that fills its place. */
export function WebPage({ url, title, cookie, isPrivate, onMessage, onNavigate, ...events }: WebPageProps) {
  const origin = originOf(url);
  const script = cookie && cookieScript(origin, cookie);
  return (
    <PhonePage
      source={{ uri: url }}
      style={styles.page}
      accessibilityLabel={title}
      // It would ask the system whether another app opens a link, and hear "no" of each that the app doesn't list.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={request => {
        // The local backend has no "https".
        if (isForPage(request.url) || originOf(request.url) === origin) return true;
        Linking.openURL(request.url).catch(() => {});
        return false;
      }}
      domStorageEnabled
      // Android would forget the cookies of every other page too.
      incognito={isPrivate && Platform.OS === 'ios'}
      injectedJavaScriptBeforeContentLoaded={script}
      injectedJavaScript={script}
      onMessage={({ nativeEvent }) => {
        if (originOf(nativeEvent.url) === origin) onMessage?.(nativeEvent.data);
      }}
      onNavigationStateChange={({ url: address }) => onNavigate?.(address)}
      onLoadStart={events.onLoadStart}
      onLoadEnd={events.onLoadEnd}
      onError={events.onError}
      onHttpError={events.onError}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
