import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { getSchoolIdByConfig } from '../../../core/config';
import { getSchoolConfig } from '../../../core/schoolConfig';
import { onReturn } from '../../../platform/returns';
import { useAppDispatch } from '../../../state/store';
import { redirectByAuthStatus } from '../actions/landing';

const PAUSE = 20_000;

/** Leads back into the app once the backend answers again: it is asked now and then, and when the parent returns. */
export function useEndOfMaintenance() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();

  const ask = useEffectEvent(async () => {
    const isBack = await dispatch(getSchoolConfig({ fkSchool: getSchoolIdByConfig() }));
    if (isBack && navigation.isFocused()) await dispatch(redirectByAuthStatus(navigation));
  });

  useEffect(() => {
    const timer = setInterval(() => void ask(), PAUSE);
    const stop = onReturn(() => void ask());
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
}
