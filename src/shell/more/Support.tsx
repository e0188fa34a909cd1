/*
 * Opens the support chat as a web page for roles that pass the guard. The page's reports of start
 * and end drive the cover, which lies within the content and leaves the header's way back free.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { useGuard } from '../../frame/useGuard';
import { t } from '../../i18n/t';
import { WebPage } from '../../platform/WebPage';
import { Header } from '../../frame/Header';
import { PageLoader } from './PageLoader';

/** The chat with the people who help parents with the app. */
export default function Support() {
  useGuard('Support:view');
  const navigation = useNavigation();
  // Starts as false, so the cover comes with the first onLoadStart. Each further start covers the
  // chat again; if no end is reported, PageLoader lifts the cover after a minute.
  const [isLoading, setLoading] = useState(false);
  return (
    <View style={styles.page}>
      <Header backButton={() => navigation.goBack()} />
      <View style={styles.content}>
        <WebPage
          url={Config.FRESHCHAT_URL}
          title={t('common.helpAndSupport')}
          onLoadStart={() => setLoading(true)}
          onLoadEnd={() => setLoading(false)}
        />
        <PageLoader isLoading={isLoading} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1 },
});
