/*
 * Asks for a guardian's number and name and starts the check on them. The state and the check live
 * in useGuardianIdentification; this screen only ties them to two fields and a button. A refusal
 * of the name comes back as a text of its own and is shown under that field, next to the form's
 * own problems.
 */
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getFileUrl } from '../../../core/files';
import { t } from '../../../i18n/t';
import { useKeyboardShown } from '../../../kit/base/useKeyboardShown';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { goBack } from '../../../kit/NavigationUtils';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { CustomButtonComponent } from '../../../kit/steps/CustomButtonComponent';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { Field } from './Field';
import { useGuardianIdentification } from './useGuardianIdentification';
import { TitleBar } from '../../../frame/TitleBar';

export default function GuardianIdentification() {
  const navigation = useNavigation();
  // The button is taken away while the keyboard is shown, so it can be pressed only after the
  // keyboard has closed.
  const isKeyboardVisible = useKeyboardShown();
  // Typing in the name field sets the form's value first and then calls forgetRefusal, since Field
  // runs the caller's onChangeText after its own. A problem found by the form hides nameRefusal
  // for as long as it lasts.
  const { form, nameRefusal, forgetRefusal, verifyGuardianDetails, isBusy } = useGuardianIdentification();
  // isBusy locks both fields as well as the button, so the values cannot be edited while the check
  // on them is running.
  return (
    <View style={styles.page}>
      <TitleBar title={t('accountAndSettings.addGuardian')} onBack={() => goBack(navigation)} />
      <CustomKeyboard
        isScrollView
        refusals={form.refusals}
        keyboardStyle={styles.page}
        contentContainerStyle={styles.content}
      >
        <CachedImage
          source={getFileUrl('Assets/nric_default_photo_card.png')}
          resizeMode="contain"
          style={styles.card}
        />
        <StyledText h3 role="heading" style={styles.centred}>
          {t('guardian.guardianIdentificationText')}
        </StyledText>
        <StyledTextV2 h8 style={styles.centred}>
          {t('guardian.gurdianIdentificationTextInfo')}
        </StyledTextV2>
        <Field
          form={form}
          name="identificationNo"
          label={t('guardian.guardianIdentificationText')}
          isMandatory
          placeholder={t('accountAndSettings.enterNumber')}
          autoCorrect={false}
          autoComplete="off"
          editable={!isBusy}
        />
        <Field
          form={form}
          name="fullName"
          label={t('guardian.guardianFullName')}
          isMandatory
          placeholder={t('guardian.enterGuardianName')}
          autoComplete="off"
          editable={!isBusy}
          refusal={nameRefusal}
          onChangeText={forgetRefusal}
        />
      </CustomKeyboard>
      {!isKeyboardVisible && (
        <CustomButtonComponent
          type="primary"
          textBold
          name={t('accountAndSettings.addGuardian')}
          disabled={isBusy}
          handleClick={verifyGuardianDetails}
        >
          {isBusy && <ActivityIndicator size="small" color="white" style={styles.busy} />}
        </CustomButtonComponent>
      )}
    </View>
  );
}

/**
 * The page style serves both the outer view and the keyboard area. The spinner is placed
 * absolutely, so the button's text does not shift when it appears.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { padding: 20, gap: 20 },
  card: { width: 124, height: 140, alignSelf: 'center' },
  centred: { textAlign: 'center' },
  busy: { position: 'absolute', left: 20 },
});
