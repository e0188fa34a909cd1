/*
 * Shows the upload area for a sibling's certificate with its label and, if there is one, its error
 * message. The state belongs to the caller's useCertificate: picking clears the old message, and a
 * changed file goes back through setFile.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { UploadArea } from '../../../kit/upload/UploadArea';
import type { useCertificate } from './useCertificate';

interface Props {
  /**
   * Must be the same object that the caller checks before sending, or the message would not appear
   * here.
   */
  certificate: ReturnType<typeof useCertificate>;
  isSending: boolean;
  /**
   * Handed to the label and nothing else; refusing a missing file is up to the caller.
   */
  isMandatory?: boolean;
}

export const SiblingCertificate = ({ certificate, isSending, isMandatory }: Props) => (
  <View style={styles.box}>
    <StyledText isMandatory={isMandatory} style={styles.text}>
      {t('giro.uploadSiblingBC')}
    </StyledText>
    <UploadArea
      file={certificate.file}
      onPick={certificate.clearMessage}
      onChange={certificate.setFile}
      disabled={isSending}
    />
    {!!certificate.message && (
      <FormErrorMessageLabel field={t('giro.uploadSiblingBC')} errorMessage={certificate.message} />
    )}
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 16 },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: baseStylesV2.baseColor.neutral.darkGrey },
});
