import { Linking, Platform, StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { cookieScript, originOf, type WebPageProps } from './webPageProps';

/** A web page that fills its place. */
export function WebPage({ url, title, cookie, isPrivate, onMessage, onNavigate, ...events }: WebPageProps) {
  const origin = originOf(url);
  const script = cookie && cookieScript(origin, cookie);
  return (
    <WebView<object>
      source={{ uri: url }}
      style={styles.page}
      accessibilityLabel={title}
      // What isn't listed goes to the system; the local backend has no "https".
      originWhitelist={['https://*', 'tel:*', 'mailto:*', origin]}
      onShouldStartLoadWithRequest={request => {
        if (!/^(tel|mailto):/i.test(request.url)) return true;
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
