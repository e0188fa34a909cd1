/*
 * Offers a short menu that leads to the child's temperatures and past health records. Each entry
 * of `rows` becomes a touchable line, and pressing it navigates to the entry's route.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

/**
 * `as const` keeps each route and title as a literal type, so that navigate and t can check them
 * instead of getting any string. A route here has to match a screen name in healthScreens. It also
 * serves as the React key, so no route may occur twice.
 */
const rows = [
  { title: 'health.temperatureText', route: 'Temperature' },
  { title: 'health.healthRecords', route: 'PastHealthRecords' },
] as const;

export default function Health() {
  const navigation = useNavigation();
  return (
    <View style={styles.page}>
      <Header routeName={t('health.childHealthText')} backButton={() => goBack(navigation)} />
      {rows.map(({ title, route }) => (
        <Touch key={route} style={styles.row} onPress={() => navigation.navigate(route)}>
          <StyledText style={styles.title}>{t(title)}</StyledText>
          <Icon set="material" name="chevron-right" size={20} color={baseStyles.grayishBlue} />
        </Touch>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 25,
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  title: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.textColor,
  },
});
