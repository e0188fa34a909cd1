import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { onBackPress } from '../../../platform/backPress';
import { useAppDispatch } from '../../../state/store';

/**
 * Asks before a setup is left halfway, by the arrow or the phone's back key; answers what the arrow does. Nothing
 * leaves it while it is being sent.
 */
export function useLeaveQuestion({ isSaved = false, isSending = false } = {}): () => void {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  const leave = () => navigation.navigate('GiroSetup', { ocbcResult: false });
  const ask = () => {
    if (isSending) return;
    if (isSaved) return leave();
    dispatch(
      showCustomAlert(true, {
        desc: t('giro.backHandlerConfirmationMessage'),
        primaryButtonText: t('common.confirm'),
        primaryButtonCallback: leave,
        cancelButtonText: t('common.cancel'),
      }),
    );
  };

  const onBack = useEffectEvent(() => {
    ask();
    return true;
  });
  useEffect(() => (isFocused ? onBackPress(() => onBack()) : undefined), [isFocused]);
  return ask;
}
