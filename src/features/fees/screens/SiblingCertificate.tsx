import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { FormErrorMessageLabel } from '../../../kit/forms/FormErrorMessageLabel';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { isTooLarge, type AttachedFile } from '../../../kit/upload/attachedFile';
import { UploadArea } from '../../../kit/upload/UploadArea';

/** The sibling's birth certificate that the parent has picked. */
export function useCertificate() {
  const [file, setFile] = useState<AttachedFile>();
  const [message, setMessage] = useState('');
  return {
    file,
    setFile,
    message,
    clearMessage: () => setMessage(''),
    /** The file, if it can be sent; otherwise says why not. */
    checked(): AttachedFile | undefined {
      const wrong = !file ? t('common.required') : isTooLarge(file) ? t('giro.fiveMBlimitErr') : '';
      setMessage(wrong);
      return wrong ? undefined : file;
    },
  };
}

interface Props {
  certificate: ReturnType<typeof useCertificate>;
  isSending: boolean;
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
    {!!certificate.message && <FormErrorMessageLabel errorMessage={certificate.message} />}
  </View>
);

const styles = StyleSheet.create({
  box: { gap: 16 },
  text: { fontFamily: baseStyles.latoRegular, fontSize: 14, color: baseStylesV2.baseColor.neutral.darkGrey },
});
