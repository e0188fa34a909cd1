/*
 * Shows a web page in a phone's native web view. Addresses come in as `url`, and the view's events
 * go out through the callbacks, while the owner steers back and forth through the ref. An address
 * that `isWebAddress` turns down is not loaded. When loading fails, a layer covers the page,
 * either with a retry or with a spinner.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { ActivityIndicator, Linking, Platform, StyleSheet, View } from 'react-native';
import type WebView from 'react-native-webview';
import { WHITE_LIST_TYPES } from '../../core/constants/kit';
import { PhonePage } from '../../platform/PhonePage';
import { EmptyList } from '../lists/EmptyList';
import { baseStyles } from '../theme';
import { isWebAddress } from './webAddress';

/**
 * On a phone this is the web view's own event; in a browser `Frame` builds it from the steps that
 * it keeps.
 */
export interface PageState {
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageControls {
  goBack: () => void;
  goForward: () => void;
}

export interface PageViewProps {
  /** A web address, or empty for an empty page. */
  url: string;
  /**
   * In a browser it is called for a step back or forward, not for a new `url`.
   */
  onLoadStart?: () => void;
  onNavigate: (page: PageState) => void;
  /**
   * On a phone it also comes after a load that failed, as `onLoadEnd` does.
   */
  onLoaded: (page: PageState) => void;
  /** Says that a page couldn't be loaded, and loads it again. A browser shows its own page for that. */
  tellsFailure?: boolean;
  ref?: Ref<PageControls>;
}

export default function PageView({ url, ref, tellsFailure, ...props }: PageViewProps) {
  const view = useRef<WebView<object>>(null);
  // The owner gets these two calls, not the whole web view. They look up `view.current` when
  // called, so with an empty page they do nothing.
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  // Has to stay below the hooks, which must run in the same order at every render.
  if (!url) return null;
  return (
    <PhonePage
      ref={view}
      source={{ uri: url }}
      originWhitelist={Object.values(WHITE_LIST_TYPES)}
      onShouldStartLoadWithRequest={request => isWebAddress(request.url)}
      onNavigationStateChange={props.onNavigate}
      onLoadStart={props.onLoadStart}
      onLoadEnd={event => props.onLoaded(event.nativeEvent)}
      onError={({ nativeEvent }) => {
        console.warn('A page failed to load', nativeEvent);
        // An Android app can't allow plain "http" for pages alone; the phone's browser shows them.
        if (Platform.OS === 'android' && /^http:/i.test(nativeEvent.url)) {
          // The pattern wants the colon right after "http", so "https:" doesn't match. If the
          // phone can't open the address, the layer from `renderError` still stands.
          Linking.openURL(nativeEvent.url).catch(() => {});
        }
      }}
      renderError={() =>
        tellsFailure ? (
          <EmptyList state="failed" onRetry={() => view.current?.reload()} style={styles.failed} />
        ) : (
          <View style={styles.failed}>
            <ActivityIndicator size="small" color={baseStyles.lightGrey} />
          </View>
        )
      }
      onMessage={() => {}}
      domStorageEnabled
      thirdPartyCookiesEnabled
      geolocationEnabled
      saveFormDataDisabled
      bounces={false}
      dataDetectorTypes="all"
    />
  );
}

const styles = StyleSheet.create({
  failed: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseStyles.white,
  },
});
