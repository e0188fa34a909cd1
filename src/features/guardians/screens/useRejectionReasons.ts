import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import type { ConfigCode } from '../../../core/types';
import { useAppDispatch } from '../../../state/store';
import { fetchRejectionReasons } from '../actions/relationships';

/** Why a centre can turn a guardian down; asked for whenever the screen comes into view. */
export function useRejectionReasons(isAllowed: boolean) {
  const dispatch = useAppDispatch();
  const [reasons, setReasons] = useState<ConfigCode[]>([]);
  useFocusEffect(
    useCallback(() => {
      if (isAllowed) void dispatch(fetchRejectionReasons()).then(found => found && setReasons(found));
    }, [dispatch, isAllowed]),
  );
  return reasons;
}
