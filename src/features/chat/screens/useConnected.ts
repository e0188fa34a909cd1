import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { showErrorMessage } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { useAppDispatch } from '../../../state/store';
import { connectUserToSendbird } from '../actions/connect';

/** Leads back from a page that has nothing to show without the chat, and says that something is wrong. */
export function useConnected() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const leave = useEffectEvent(() => {
    dispatch(showErrorMessage(true, t('error.defaultError')));
    if (navigation.isFocused()) navigation.goBack();
  });
  useEffect(() => {
    let isOver = false;
    void dispatch(connectUserToSendbird()).then(service => {
      if (!service && !isOver) leave();
    });
    return () => void (isOver = true);
  }, [dispatch]);
}
