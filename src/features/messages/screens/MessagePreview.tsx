/*
 * Shows one announcement, with a web view above it for links that open inside the app.
 * `useMessagePreview` supplies the message, the loading state and the handlers; this component
 * only chooses what to draw from them. A pressed link goes to `handleUrlClick`, which may set
 * `showWebView`, and that address alone opens the window.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { useToday } from '../../../core/clock';
import { getFullName } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Window } from '../../../kit/base/Window';
import { CustomWebView } from '../../../kit/browser/CustomWebView';
import { AnnouncementPreview } from '../../../kit/cards/AnnouncementPreview';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { useMessagePreview } from './useMessagePreview';

export default function MessagePreview() {
  useGuard('MessageDetail:view');
  const navigation = useNavigation();
  // `page` keeps the remaining members: `state` and `getBroadcastByID` serve the placeholder and
  // its retry while there is no message, and `closeWebView` empties the address, which hides the
  // window again.
  const { message, showWebView, ...page } = useMessagePreview();
  useToday();
  return (
    <View style={styles.page}>
      <Header routeName={t('message.broadcasts')} backButton={() => goBack(navigation)} />
      {message ? (
        <AnnouncementPreview
          isParentApp
          t={t}
          message={message}
          showToField={false}
          multipleReceiver={false}
          userFullName={getFullName(
            message.user?.firstname,
            message.user?.lastname,
            message.creator?.displayName,
          )}
          handleUrlClick={page.handleUrlClick}
        />
      ) : (
        <EmptyList state={page.state} onRetry={page.getBroadcastByID} />
      )}
      <Window visible={!!showWebView} animationType="none" onRequestClose={page.closeWebView}>
        <View style={styles.page}>
          <CustomWebView
            url={showWebView}
            closeWebView={page.closeWebView}
            useNavigationStateChange={false}
          />
        </View>
      </Window>
    </View>
  );
}

/**
 * Used for the screen and again inside the window, where `flex: 1` lets the web view fill the
 * height.
 */
const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
