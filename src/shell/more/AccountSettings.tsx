/*
 * Puts the account's settings above the app's version and shows a message brought from another
 * screen. The hook supplies version, message and way back; the settings themselves are on their
 * own.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getAppEnv } from '../../core/config';
import { t } from '../../i18n/t';
import { ToastMessage } from '../../kit/notices/ToastMessage';
import { StyledText } from '../../kit/StyledText';
import { Header } from '../../frame/Header';
import { useAccountSettings } from './useAccountSettings';
import { Settings } from './Settings';

export default function AccountSettings() {
  const { appVersion, toast, openMenu } = useAccountSettings();
  // Must be a string, as undefined would be printed as a word. With 'test' and version 1.2.3 the
  // line reads "Version 1.2.3 - test".
  const environment = getAppEnv();
  return (
    <View style={styles.page}>
      <Header routeName={t('common.myProfileText')} backButton={openMenu} />
      <ScrollView contentContainerStyle={styles.content}>
        <Settings />
        <StyledText caption style={styles.version}>
          {`Version ${appVersion}${environment && ` - ${environment}`}`}
        </StyledText>
      </ScrollView>
      {toast && <ToastMessage {...toast} />}
    </View>
  );
}

/**
 * flexGrow with space-between keeps the version at the foot when the settings don't fill the
 * screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  version: { marginVertical: 20, textAlign: 'center' },
});
