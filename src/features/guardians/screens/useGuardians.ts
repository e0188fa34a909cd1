/*
 * Gathers what the guardian list of the active child shows: the parents from the child's detail,
 * the guardians from their own request, and the names needed to describe both. Parents and
 * guardians load separately but under one owner, so both follow a change of child. Names and
 * rejection reasons are fetched again each time the screen gains focus, and `reload` renews
 * everything together.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useToday } from '../../../core/clock';
import { useArrivalToast } from '../../../frame/useArrivalToast';
import { useGuard } from '../../../frame/useGuard';
import { useMay } from '../../../frame/useMay';
import { fetchChildDetail } from '../../../state/coreActions';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { getAllGuardianV2 } from '../actions/guardians';
import { findAllConfigByCategory, findAllRelationship } from '../actions/relationships';
import { getParentDetails, guardianGroups, type ParentRelation } from '../guardianRows';
import { centreOf } from '../relations';
import type { Guardian } from '../types';
import { useRejectionReasons } from './useRejectionReasons';

export function useGuardians() {
  const isAllowed = useGuard('AccountSettings:view');
  // Until when a guardian may come is held against it.
  useToday();
  const mayOpenParents = useMay('UserProfileView:view');
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const toast = useArrivalToast();
  const childId = useAppSelector(activeChild);
  const childList = useAppSelector(state => state.childList);
  const detail = useAppSelector(state => state.childDetails.data?.childByID);
  // The slice stores this list along with the owner taken from its request, so a list fetched for
  // another child can be told apart from the current one.
  const held = useAppSelector(state => state.guardian.getAllGuardianV2);
  const options = useAppSelector(state => state.guardian.relationshipOptions);
  const relationships = useAppSelector(state => state.allRelationship.data);
  // How the signed-in parent is related to this child. It isn't shown here but handed to the
  // guardian's profile, where it helps decide whether removal is offered. Undefined until the
  // user's details are in the store.
  const relationType = useAppSelector(
    state =>
      state.userDetails.data?.me?.childRelations?.data?.find(({ child }) => child.ID === childId)?.type,
  );
  const [isNoticeVisible, showNotice] = useState(false);
  const [reasons, loadReasons] = useRejectionReasons(isAllowed);

  // Undefined without permission or without an active child.
  const owner = isAllowed && childId ? { child: childId } : undefined;
  const centre = centreOf(childList, childId);
  const guardians = useLoaded({
    owner,
    held: held ?? {},
    isFresh: () => false,
    load: async () =>
      childId ? dispatch(getAllGuardianV2({ IDChild: childId, centreID: centre })) : undefined,
  });
  const parents = useLoaded({
    owner,
    // The check-in, too, asks for children, and for others than the one shown here.
    held:
      detail && detail.ID === childId ? { owner, data: getParentDetails(detail.childRelations?.data) } : {},
    isFresh: () => false,
    load: async () => {
      // Without a child nothing is dispatched. The `||` turns every empty outcome, such as false
      // or a missing child, into undefined.
      const reply = childId && (await dispatch(fetchChildDetail(childId, centre!)));
      return (reply && reply.data?.childByID) || undefined;
    },
  });

  // Memoised because the focus effect below depends on it: a new function on each render would
  // make that effect run, and fetch, every time.
  const loadNames = useCallback(
    () => Promise.all([dispatch(findAllConfigByCategory()), dispatch(findAllRelationship())]),
    [dispatch],
  );
  // `void` drops the promise, since a focus effect may return only a cleanup function or
  // undefined.
  useFocusEffect(useCallback(() => void (isAllowed && loadNames()), [isAllowed, loadNames]));

  return {
    parents,
    guardians,
    groups: childId ? guardianGroups(guardians.data ?? [], childId) : [],
    names: { childId: childId ?? 0, options, reasons, relationships },
    toast,
    isNoticeVisible,
    showNotice,
    // The requests run side by side, and the promise settles once all have succeeded or as soon as
    // one rejects.
    reload: () => Promise.all([guardians.reload(), parents.reload(), loadNames(), loadReasons()]),
    openMenu: () => navigation.navigate('MoreOptions'),
    addGuardian: () => navigation.navigate('GuardianIdentification', { showTabBar: false }),
    mayOpenParents,
    // isParentsAndGuardian makes the profile's back button navigate to this list instead of simply
    // going back.
    openParent: (parent: ParentRelation) =>
      navigation.navigate('UserProfileView', { isParentsAndGuardian: true, userData: parent }),
    openGuardian: ({ ID }: Guardian) =>
      navigation.navigate('GuardianProfile', {
        guardianId: ID,
        guardianApplicantType: relationType,
        toastParam: null,
        showTabBar: false,
      }),
  };
}
