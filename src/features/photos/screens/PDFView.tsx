/*
 * Shows one PDF from the route's parameters, under a bar with a close button, the name and a
 * download button. The viewer gets the address as it was passed in, while a download goes through
 * useDocuments, which asks for a serving address first. The outcome of a save comes back as a
 * toast over the page.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { PDFViewer } from '../../../kit/documents/PDFViewer';
import { Icon } from '../../../kit/Icon';
import { goBack } from '../../../kit/NavigationUtils';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { useDocuments } from './useDocuments';

/** One PDF over the whole screen. */
export default function PDFView() {
  const navigation = useNavigation();
  // The fallback object keeps the screen from throwing when it is opened without documentData. The
  // download button stays disabled as long as there is no address.
  const { documentUri = '', documentName, stored } = useParams<'PDFViewer'>().documentData ?? {};
  // The stored address goes along with each save, since useDocuments derives from it the key for a
  // fresh address. When no addresses come back, nothing is saved.
  const { toast, save } = useDocuments();
  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.bar}>
        <Touch label={t('common.close')} style={styles.button} onPress={() => goBack(navigation)}>
          <Icon set="material" name="close" size={25} color={baseStyles.darkBlue} />
        </Touch>
        <StyledText role="heading" numberOfLines={1} style={styles.title}>
          {documentName}
        </StyledText>
        <Touch
          label={t('common.download')}
          style={styles.button}
          disabled={!documentUri}
          onPress={() => void save([{ address: documentUri, stored }])}
        >
          <Icon set="community" name="download" size={25} color={baseStyles.darkBlue} />
        </Touch>
      </View>
      <PDFViewer documentURI={documentUri} />
      {toast && <ToastMessage {...toast} />}
    </SafeAreaView>
  );
}

/**
 * The title takes what the two 54 wide buttons leave, so it stays centred between them and is cut
 * to one line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: baseStyles.navHeight },
  button: { width: 54, height: 54, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.textColor,
  },
});
