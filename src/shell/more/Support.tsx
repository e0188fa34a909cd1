import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { t } from '../../i18n/t';
import { WebPage } from '../../platform/WebPage';
import { Can } from '../../frame/Can';
import { Header } from '../../frame/Header';
import { PageLoader } from './PageLoader';

/** The chat with the people who help parents with the app. */
export default function Support() {
  const navigation = useNavigation();
  const [isLoading, setLoading] = useState(false);
  useFocusEffect(
    useCallback(
      () => Can({ action: 'Support:view', no: () => navigation.navigate('PageNotFound') }),
      [navigation],
    ),
  );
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
