/*
 * Shows a single row that opens the Omnigate settings page and then refreshes the user details in
 * the store. A press hands the address from Config to openOmnigate, which waits for the page and
 * dispatches the fetch afterwards. The screen keeps no copy of the details, so a change reaches
 * the rest of the app through the store.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { Config } from '../../../core/config';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useOnce } from '../../../kit/base/useOnce';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch } from '../../../state/store';
import { fetchUserDetails } from '../actions/userDetails';
import { Auth_0 } from '../Auth_0';

export default function MyOmnigate() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // A failed opening is swallowed, so the refresh runs either way; without the catch a rejection
  // would skip it. The order matters too, as details fetched before openUrl settles could miss
  // what was changed there.
  const [openOmnigate] = useOnce(async (address: string) => {
    await Auth_0.openUrl(address).catch(() => {});
    // The parent may have changed something there, or unlinked the account.
    await dispatch(fetchUserDetails());
  });

  return (
    <View style={styles.page}>
      <Header routeName={t('accountAndSettings.myOmnigate')} backButton={navigation.goBack} />
      <Touch style={styles.row} onPress={() => openOmnigate(Config.OMNIGATE_SETTINGS)}>
        <StyledText style={styles.label}>{t('accountAndSettings.omnigateSettings')}</StyledText>
        <Icon set="material" name="chevron-right" size={20} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 68,
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.borderColor,
  },
  label: { flex: 1, ...baseStylesV2.font.h7, color: baseStyles.textColor },
});
