/*
 * Asks for the address of the school's picture each time the page gets the focus, and draws the
 * picture once there is one. PageLoader covers the page as long as the address to show differs
 * from the one that has settled.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FEATURE_FLAGS } from '../../core/constants/app';
import { getValueByKey } from '../../core/schoolConfig';
import { t } from '../../i18n/t';
import { CachedImage } from '../../kit/pictures/CachedImage';
import { baseStyles } from '../../kit/theme';
import { Header } from '../../frame/Header';
import { PageLoader } from './PageLoader';

/** The picture with which a school presents itself. */
export default function AboutUs() {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const [imageUrl, setImageUrl] = useState('');
  // Holds the address that is done with, not a flag: if a later visit brings another address, the
  // two differ and the cover returns without a reset.
  const [settledUrl, setSettledUrl] = useState('');
  useFocusEffect(
    useCallback(() => {
      // The same address again changes no state, so the picture already shown stays uncovered.
      getValueByKey(FEATURE_FLAGS.ABOUT_US_IMAGE_URL).then(setImageUrl);
    }, []),
  );

  // Serves success and failure alike, or a picture that can't be loaded would stay covered until
  // PageLoader gives up.
  const settle = () => setSettledUrl(imageUrl);
  return (
    <View style={styles.page}>
      <Header routeName={t('common.aboutUs')} backButton={() => navigation.navigate('MoreOptions')} />
      <View style={styles.sheet}>
        <ScrollView contentContainerStyle={styles.content}>
          {!!imageUrl && (
            <CachedImage
              source={imageUrl}
              style={{ height: height * 0.7 }}
              resizeMode="contain"
              alt={t('common.aboutUs')}
              onLoad={settle}
              shouldHandleError
              onErrorProp={settle}
            />
          )}
        </ScrollView>
        <PageLoader isLoading={imageUrl !== settledUrl} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  sheet: { flex: 1 },
  content: { padding: baseStyles.defaultMarginWidth },
});
