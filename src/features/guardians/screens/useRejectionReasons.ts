import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getSchoolId } from '../../../core/storage';
import type { ConfigCode } from '../../../core/types';
import { useAppDispatch } from '../../../state/store';
import { fetchRelationshipConfig } from '../actions/relationships';

/** Why a centre can turn a guardian down, and what asks again: it is asked whenever the screen comes into view. */
export function useRejectionReasons(isAllowed: boolean) {
  const dispatch = useAppDispatch();
  const [reasons, setReasons] = useState<ConfigCode[]>([]);
  const load = useCallback(async () => {
    const params = {
      searchCategory: 'guardian_rejection_reason',
      filter: { fkSchool: await getSchoolId() },
    };
    const reply = await dispatch(fetchRelationshipConfig(params, false));
    if (reply) setReasons(reply.data?.findAllConfigByCategory?.data ?? []);
  }, [dispatch]);
  useFocusEffect(useCallback(() => void (isAllowed && load()), [isAllowed, load]));
  return [reasons, load] as const;
}
