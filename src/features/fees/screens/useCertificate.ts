import { useState } from 'react';
import { t } from '../../../i18n/t';
import { isTooLarge, type AttachedFile } from '../../../kit/upload/attachedFile';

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
