import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppDispatch } from '../../../state/store';
import { findAllDocumentTypeConfig, getGuardianDetailsByNRIC } from '../actions/identityCard';
import { findAllRelationship } from '../actions/relationships';

/** What a profile tells beyond the person's own record: the names of relations, and the state of the identity card. */
export function useProfileLoads(nric: string | undefined, isAllowed = true) {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => {
      if (!isAllowed) return;
      void dispatch(findAllRelationship());
      void dispatch(findAllDocumentTypeConfig(false));
      if (nric) void dispatch(getGuardianDetailsByNRIC({ nric }, false));
    }, [dispatch, nric, isAllowed]),
  );
}
