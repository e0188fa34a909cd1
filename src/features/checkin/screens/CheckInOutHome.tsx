import { StyleSheet, View } from 'react-native';
import { Header } from '../../../app/frame/Header';
import { Config } from '../../../core/config';
import { getFullName } from '../../../core/text';
import { t } from '../../../i18n/t';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { StyledText } from '../../../kit/StyledText';
import { useAppSelector } from '../../../state/store';

export default function CheckInOutHome() {
  const me = useAppSelector(state => state.userDetails.data?.me) ?? {};
  const name = getFullName(me.firstname, me.lastname);
  const picture = me.imageKeyPresignedURL || `${Config.CLOUD_FRONT_URL}/${me.imageKey}`;
  return (
    <View style={styles.page}>
      <Header routeName={t('common.check_in_out')} />
      <View style={styles.welcome}>
        <AvatarNavigator
          image_url={picture}
          avathar_text={name}
          useFirstLetter
          customHeight={80}
          customWidth={80}
        />
        <StyledText h3>{t('guardian.welcomeBack')}</StyledText>
        <StyledText h3>{t('guardian.welcomeBackZh')}</StyledText>
        <StyledText h1>{name}</StyledText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  welcome: { alignItems: 'center', padding: 24, gap: 4 },
});
