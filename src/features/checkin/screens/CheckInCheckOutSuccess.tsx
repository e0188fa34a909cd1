/*
 * Shows and speaks the result of a check-in or check-out until the parent presses Done or the
 * visit ends. Done calls the caller's `onDone` if there is one and otherwise goes back. The end of
 * the visit goes back without calling `onDone`.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useSpoken } from '../../../kit/base/spoken';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { useEndOfVisit } from '../useEndOfVisit';

const { baseColor, font } = baseStylesV2;

export default function CheckInCheckOutSuccess() {
  const navigation = useNavigation();
  const { title, message, onDone } = useParams<'CheckInCheckOutSuccess'>();
  // An empty title falls back to the general text too, as `||` is used.
  const heading = title || t('common.successful');
  useSpoken(`${heading}, ${message}`);

  // The next morning it would greet a parent whose child hasn't been recorded yet.
  const [isOver, setIsOver] = useState(false);
  // This just notes the end; the effect below does the leaving, once the screen is also in front.
  useEndOfVisit(() => setIsOver(true));
  const isFocused = useIsFocused();
  // If the visit ends while another screen is in front, nothing happens yet. `isFocused` is a
  // dependency, so the effect runs again when the parent returns here, and then goes back.
  useEffect(() => {
    if (isOver && isFocused) navigation.goBack();
  }, [isOver, isFocused, navigation]);

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.content} role="status">
        <Icon set="material" name="check-circle" size={130} color={baseColor.status.success} />
        <StyledText role="heading" style={styles.title}>
          {heading}
        </StyledText>
        <StyledText style={styles.message}>{message}</StyledText>
      </View>
      <CommonButton type="primary" name={t('common.done')} handleClick={onDone ?? navigation.goBack} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 20, paddingBottom: 30, backgroundColor: 'white' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { ...font.h3, marginTop: 10, fontWeight: '700', textAlign: 'center' },
  message: { ...font.h4, marginTop: 15, textAlign: 'center' },
});
