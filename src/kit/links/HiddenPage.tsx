/*
 * Loads a page in a WebView without size, runs POST_TITLE in it and hands on the raw string that
 * comes back; splitting it is left to the caller.
 */
import { View } from 'react-native';
import WebView from 'react-native-webview';
import { POST_TITLE } from './pageMessage';

export interface HiddenPageProps {
  url: string;
  onMessage: (message: string) => void;
}

/** Opens a page only to learn what it calls itself. */
export default function HiddenPage({ url, onMessage }: HiddenPageProps) {
  // For any other scheme, such as mailto:, nothing loads and onMessage isn't called.
  if (!/^https?:/i.test(url)) return null;
  return (
    <View style={{ position: 'absolute', width: 0, height: 0, overflow: 'hidden' }}>
      <WebView<object>
        source={{ uri: url }}
        mediaPlaybackRequiresUserAction
        injectedJavaScript={POST_TITLE}
        onMessage={event => onMessage(event.nativeEvent.data)}
      />
    </View>
  );
}
