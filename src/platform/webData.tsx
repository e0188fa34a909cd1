import CookieManager from '@preeternal/react-native-cookie-manager';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import WebView from 'react-native-webview';

let clearStorage = () => {};

/** Forgets what web pages have kept on this phone: their cookies and their storage. */
export async function clearWebData(): Promise<void> {
  clearStorage();
  await CookieManager.clearAllStores();
}

const CLEAR = `<script>
  localStorage.clear();
  indexedDB.databases?.().then(all => all.forEach(({ name }) => indexedDB.deleteDatabase(name)));
</script>`;

/** Only a page of a site can empty that site's storage. Draws nothing, and is there only while it clears. */
export function WebDataCleaner({ sites }: { sites: string[] }) {
  const [round, setRound] = useState(0);
  const [isClearing, setClearing] = useState(false);
  useEffect(() => {
    clearStorage = () => {
      setRound(count => count + 1);
      setClearing(true);
    };
    return () => void (clearStorage = () => {});
  }, []);
  useEffect(() => {
    if (!isClearing) return;
    const timer = setTimeout(setClearing, 5000, false);
    return () => clearTimeout(timer);
  }, [isClearing, round]);

  if (!isClearing) return null;
  return (
    <View style={styles.hidden} aria-hidden>
      {sites.map(site => (
        <EmptyPage key={`${round} ${site}`} site={site} />
      ))}
    </View>
  );
}

function EmptyPage({ site }: { site: string }) {
  const view = useRef<WebView<object>>(null);
  return (
    <WebView<object>
      ref={view}
      originWhitelist={['*']}
      domStorageEnabled
      source={{ html: CLEAR, baseUrl: site }}
      // An iPhone empties the storage of every site at once.
      onLoadEnd={() => view.current?.clearCache?.(true)}
    />
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
