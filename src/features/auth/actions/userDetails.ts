import { trackSignIn } from '../../../core/analytics';
import { settleWithin } from '../../../core/async';
import {
  checkHigherRole,
  findChild,
  getCurrentActiveChildData,
  getFirstActiveChild,
  getFirstChildByEnrollmentDetails,
  getSortedActiveChilds,
  getSortedChildrenCentreList,
  getUpcomingEnrolledChilds,
  saveChildId,
  sortByChildEnrollmentStatus,
} from '../../../core/children';
import { Config, schoolName } from '../../../core/config';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import { FeatureFlagSdk } from '../../../core/flags';
import { graphQLQueryOrMutation } from '../../../core/graphql';
import { withoutPrivate } from '../../../core/privacy';
import { followSession } from '../../../core/session';
import {
  clearFormerUser,
  followMail,
  getUserData,
  setActiveChildrenCentreIDs,
  setFkLevel,
  setSchoolId,
  setUserData,
} from '../../../core/storage';
import type { ChildRelation, Dispatch, GetState, GraphQLResult, Thunk } from '../../../core/types';
import { wasChosen } from '../../../frame/switchChild';
import { t } from '../../../i18n/t';
import { getAppVersion, getDeviceId, getDeviceName } from '../../../platform/device';
import { gqlMe } from '../documents';
import { threePartVersion } from '../../../core/version';
import { fetchActiveChildId } from '../../../state/coreActions';
import { loggedOut } from '../../../state/coreSlices';
import { childListSet, omnigateTokenReceived, userDetailsChanged, userRoleSet } from '../slices';
import type { MeRecord } from '../types';
import { cleanUpAfter, refuse, signOutUser } from './signOut';

const ROLES = [
  AppConstants.MAIN_APPLICANT,
  AppConstants.ALL_ACCESS,
  AppConstants.PARTIAL_ACCESS,
  AppConstants.CHECK_IN_OUT_ACCESS,
];

/** A flag service that is down must not keep a parent at the door; until it answers, the services' form is used. */
const FLAG_PATIENCE = 2000;

/** The account is good, but there is no child to show: the parent reads why and stays outside. */
export interface AccountRefusal {
  error: true;
  errorTitle: string;
  errorMessage: string;
}

export type UserDetails = GraphQLResult & { role?: string | false };

export const isRefusal = (result: unknown): result is AccountRefusal =>
  (result as AccountRefusal)?.error === true;

const onlyPending = (): AccountRefusal => ({
  error: true,
  errorTitle: t('common.helloThere'),
  errorMessage: t('error.account_will_be_activated', {
    schoolName,
  }),
});

const noChildLeft = (): AccountRefusal => ({
  error: true,
  errorTitle: t('common.sorry'),
  errorMessage: t('auth.withdrawLoginMsg'),
});

const relationsOf = (me: MeRecord): ChildRelation[] => me?.childRelations?.data ?? [];

/** Whether the record leaves the parent without a child, or lacks one of those `held`, or its level. */
function lacksChild(me: MeRecord, held: ChildRelation[]) {
  const relations = relationsOf(me);
  if (relations.some(({ child }) => !child)) return true;
  const left = sortByChildEnrollmentStatus(getSortedActiveChilds(relations));
  const isLost = ({ child }: ChildRelation) => {
    const found = findChild(child.ID, left);
    return !found || (child.currentLevel?.fkLevel && !found.child.currentLevel?.fkLevel);
  };
  return !left.length || held.some(isLost);
}

function hasPendingRegistration(me: MeRecord) {
  const registrations: { state: string }[] = me.registrationParent?.registrations?.data ?? [];
  return registrations.some(
    ({ state }) => state !== AppConstants.CANCELLED && state !== AppConstants.ENROLLED_CHILD,
  );
}

export async function featureFlagAttributes(me: MeRecord) {
  const children = relationsOf(me).map(({ child }) => child);
  const texts = (ids: unknown[]) => ids.filter(Boolean).map(String);
  return {
    deviceId: await getDeviceId().catch(() => ''),
    deviceName: getDeviceName(),
    appFixVersion: threePartVersion(getAppVersion()),
    email: me.email,
    classIds: texts(children.map(child => child.currentClass?.class?.ID)),
    centreIds: texts(children.map(child => child.currentLevel?.centre?.ID)),
    levelIds: texts(children.map(child => child.currentLevel?.fkLevel)),
    platform: Config.APP_NAME,
  };
}

/** Which backend serves a request depends on the parent. */
export async function followFlagsOf(me: MeRecord) {
  const isOver = followSession();
  const attributes = await featureFlagAttributes(me);
  if (isOver()) return;
  // Until the attributes are set, the flags of a centre or a class don't count: nothing that takes time stands between.
  await settleWithin(FLAG_PATIENCE, FeatureFlagSdk.updateUserId(me.ID));
  if (!isOver()) FeatureFlagSdk.setAttributes(attributes);
}

const userDataOf = (me: MeRecord) => {
  const { ID, email, firstname, gender, homePhone, lastname, mobilePhone, mobilePhoneCountryCode } = me;
  const { birthdate, childRelations, parent } = me;
  return {
    ID,
    email,
    firstname,
    gender,
    homePhone,
    lastname,
    mobilePhone,
    mobilePhoneCountryCode,
    birthdate,
    childRelations,
    parentId: parent?.ID,
  };
};

/** Another parent has signed in over a session that was never ended: nothing of the former one may show. */
async function forgetFormerUser(me: MeRecord, dispatch: Dispatch, getState: GetState) {
  const former = await getUserData();
  if (!former?.ID || former.ID === me.ID) return;
  const { omniGateIdToken } = getState().loginWithOmnigate;
  await cleanUpAfter(dispatch);
  await clearFormerUser();
  dispatch(loggedOut());
  dispatch(omnigateTokenReceived({ value: omniGateIdToken }));
}

/**
 * Fetches the signed-in user and all that hangs on it. Answers the reply with the user's `role`; a reply
 * without `me` when the fetch failed (already shown); a refusal; or nothing when somebody else has moved the
 * parent on: a sign-out, another sign-in, the maintenance screen.
 */
export const askUserDetails =
  (forceSignOut = false, showLoader = true): Thunk<Promise<UserDetails | AccountRefusal | undefined>> =>
  async (dispatch, getState) => {
    const isOver = followSession();
    const store = (value: Parameters<typeof userDetailsChanged>[0]['value']) =>
      dispatch(userDetailsChanged({ value }));

    store({ loading: true });
    let reply: UserDetails | false | undefined;
    try {
      reply = await graphQLQueryOrMutation({
        dispatch,
        params: { query: gqlMe },
        shouldShowLoader: showLoader,
        moduleName: MODULE_NAME.LOGIN,
      });
    } catch (failure) {
      reply = { errors: [{ message: (failure as Error).message }] };
    }
    if (isOver()) return undefined;
    const me = reply && reply.data?.me;
    const { userDetails, childList } = getState();
    const held = me && me.ID === userDetails.data?.me?.ID ? childList : [];
    // Part of the backend is down: it knows the parent, and not all about the children.
    const isPartial = me && reply && reply.errors?.length && lacksChild(me, held);
    // What is stored stays when nothing better came.
    if (!me || isPartial) {
      store({ loading: false });
      return reply ? { errors: reply.errors } : undefined;
    }
    await forgetFormerUser(me, dispatch, getState);
    if (isOver()) return undefined;
    store({ ...(reply as UserDetails), loading: false });

    const relations = relationsOf(me);
    const level = (await getFirstActiveChild(relations))?.child.currentLevel?.fkLevel ?? 0;
    const upcoming = level ? [] : getUpcomingEnrolledChilds(relations);
    if (!level && !upcoming.length) {
      if (hasPendingRegistration(me)) return onlyPending();
      if (!forceSignOut) return noChildLeft();
      await dispatch(signOutUser());
      return undefined;
    }

    const later = sortByChildEnrollmentStatus(upcoming);
    const chosen = (await getCurrentActiveChildData(later)) ?? later[0];
    await followFlagsOf(me);
    if (isOver()) return undefined;
    await Promise.all([
      setSchoolId(me.userAccessControls?.data?.[0]?.school?.ID ?? 0),
      setUserData(userDataOf(me)),
      followMail(me.email),
      setFkLevel(level || (chosen?.child.upcomingLevel?.fkLevel ?? 0)),
    ]);
    if (isOver()) return undefined;

    let role: string | false;
    if (level) {
      role = await initRoleAndChildList(dispatch, relations, getState().childList);
    } else {
      dispatch(childListSet({ value: later }));
      await saveChildId(chosen);
      role = AppConstants.UPCOMING_ENROLLED_ACCESS;
    }
    await dispatch(fetchActiveChildId());
    if (isOver()) return undefined;
    trackSignIn(me.ID);
    return { ...(reply as UserDetails), role };
  };

/** Rights and enrolment may have changed: the parent is held to the new ones, wherever she is. */
export const followDetails =
  (answer: UserDetails | AccountRefusal | undefined): Thunk<unknown> =>
  dispatch => {
    if (isRefusal(answer)) return dispatch(refuse(answer));
    if (answer?.role) dispatch(userRoleSet({ value: answer.role }));
  };

/** As `askUserDetails`, and lets what came count at once. */
export const fetchUserDetails =
  (...how: Parameters<typeof askUserDetails>): ReturnType<typeof askUserDetails> =>
  async dispatch => {
    const answer = await dispatch(askUserDetails(...how));
    void dispatch(followDetails(answer));
    return answer;
  };

/** The list of the last run comes without what the device doesn't keep. */
const isSameList = (a: ChildRelation[], b: ChildRelation[]) =>
  JSON.stringify(a, withoutPrivate) === JSON.stringify(b, withoutPrivate);

/** Stores the children and chooses the one to show; answers the role that decides what the parent may do. */
export async function initRoleAndChildList(
  dispatch: Dispatch,
  relations: ChildRelation[],
  previous: ChildRelation[],
): Promise<string | false> {
  if (!relations.length) return false;
  const active = getSortedActiveChilds(relations);
  await setActiveChildrenCentreIDs(getSortedChildrenCentreList(active));
  const current = await getCurrentActiveChildData(active);
  // Also one whom the parent may merely bring and fetch: the next page that isn't open for it hands it back.
  const stays = !!current && wasChosen(current.child.ID);

  if (current && previous.length && isSameList(previous, active)) {
    dispatch(childListSet({ value: active }));
    const role = current.role?.name ?? '';
    if (role !== AppConstants.CHECK_IN_OUT_ACCESS) return role;
    const first = await getFirstActiveChild(previous);
    if (!stays) await saveChildId(first);
    return first?.role?.name ?? '';
  }

  dispatch(childListSet({ value: sortByChildEnrollmentStatus(active) }));
  for (const role of ROLES) {
    const candidate = getFirstChildByEnrollmentDetails(active, role);
    if (!candidate) continue;
    if (!stays && checkHigherRole(current, candidate)) await saveChildId(candidate);
    return role;
  }
  return false;
}
