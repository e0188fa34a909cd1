import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { showCustomAlert } from '../../../core/errors';
import { askBeforeLeaving } from '../../../frame/leaving';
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
  const askThen = (primaryButtonCallback: () => void) =>
    dispatch(
      showCustomAlert(true, {
        desc: t('giro.backHandlerConfirmationMessage'),
        primaryButtonText: t('common.confirm'),
        primaryButtonCallback,
        cancelButtonText: t('common.cancel'),
      }),
    );
  const ask = () => {
    if (isSending) return;
    if (isSaved) leave();
    else askThen(leave);
  };

  const onBack = useEffectEvent(() => {
    ask();
    return true;
  });
  const onLink = useEffectEvent((open: () => void) => (isSaved || isSending ? open() : void askThen(open)));
  useEffect(() => (isFocused ? onBackPress(() => onBack()) : undefined), [isFocused]);
  useEffect(() => (isFocused ? askBeforeLeaving(open => onLink(open)) : undefined), [isFocused]);
  return ask;
}
