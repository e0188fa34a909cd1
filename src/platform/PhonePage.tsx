import { useState, type Ref } from 'react';
import WebView, { type WebViewProps } from 'react-native-webview';

/**
 * What every page of a phone stands in. The system ends a page's process when memory runs short, which leaves the page
 * white: it is loaded again. A link that wants a window of its own gets this one.
 */
export function PhonePage(props: WebViewProps & { ref?: Ref<WebView<object>> }) {
  const [round, setRound] = useState(0);
  const loadAgain = () => setRound(count => count + 1);
  return (
    <WebView<object>
      key={round}
      {...props}
      setSupportMultipleWindows={false}
      onRenderProcessGone={loadAgain}
      onContentProcessDidTerminate={loadAgain}
    />
  );
}
