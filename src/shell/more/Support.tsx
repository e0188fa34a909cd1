import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Config } from '../../core/config';
import { t } from '../../i18n/t';
import { WebPage } from '../../platform/WebPage';
import { Can } from '../../frame/Can';
import { Header } from '../../frame/Header';
import { useScreenLoader } from './useScreenLoader';

/** The chat with the people who help parents with the app. */
export default function Support() {
  const navigation = useNavigation<any>();
  const [isLoading, setLoading] = useState(false);
  useScreenLoader(isLoading);
  useFocusEffect(
    useCallback(
      () => Can({ action: 'Support:view', no: () => navigation.navigate('PageNotFound') }),
      [navigation],
    ),
  );
  return (
    <View style={styles.page}>
      <Header backButton={() => navigation.goBack()} />
      <WebPage
        url={Config.FRESHCHAT_URL}
        title={t('common.helpAndSupport')}
        onLoadStart={() => setLoading(true)}
        onLoadEnd={() => setLoading(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
