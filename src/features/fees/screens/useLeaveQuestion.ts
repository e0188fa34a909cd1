import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { onBackPress } from '../../../platform/backPress';
import { useAppDispatch } from '../../../state/store';

/**
 * Asks before a setup is left halfway, by the arrow, the phone's back key or the choice of another child; answers what the
 * header does for the first and the last. Nothing leaves it while it is being sent.
 */
export function useLeaveQuestion({ isSaved = false, isSending = false } = {}) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  const leave = () => navigation.navigate('GiroSetup', { ocbcResult: false });
  const askBefore = (go: () => void) => {
    if (isSending) return;
    if (isSaved) return go();
    dispatch(
      showCustomAlert(true, {
        desc: t('giro.backHandlerConfirmationMessage'),
        primaryButtonText: t('common.confirm'),
        primaryButtonCallback: go,
        cancelButtonText: t('common.cancel'),
      }),
    );
  };

  const onBack = useEffectEvent(() => {
    askBefore(leave);
    return true;
  });
  useEffect(() => (isFocused ? onBackPress(() => onBack()) : undefined), [isFocused]);
  return { backButton: () => askBefore(leave), beforeSwitch: askBefore };
}
