/*
 * Runs the work around the check-in flow on the first screen. Opening the screen loads the
 * children, the news, the profile reminder and the theme; a return to the app reloads the children
 * and the news. Links arrive as route params: one with a parentID leads to the survey, one with a
 * child, a centre and a day but no parentID to the flow's missing record. The flow's state and
 * steps are handed on in the same object, and its scan, picker and requests decide whether the
 * Omnigate reminder may show.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { trackPageView } from '../../../core/analytics';
import { CustomConfig } from '../../../core/brandColors';
import { FEATURE_FLAGS } from '../../../core/constants/app';
import { registered } from '../../../core/registry';
import { getValueByKey, refreshSchoolConfig } from '../../../core/schoolConfig';
import { getOmnigateReminder, setOmnigateReminder } from '../../../core/storage';
import { checkIfJson } from '../../../core/text';
import type { Thunk } from '../../../core/types';
import { useGuard } from '../../../frame/useGuard';
import { useParams } from '../../../frame/useParams';
import { SharedConfig } from '../../../kit/theme';
import { onReturn } from '../../../platform/returns';
import { fetchActiveChildId } from '../../../state/coreActions';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { OV2_DWA_PARENT_HOME } from '../../auth/analyticsNames';
import { whoAhead } from '../../auth/actions/landing';
import { fetchUserDetails, isRefusal } from '../../auth/actions/userDetails';
import { findAllRelationship } from '../../guardians/actions/relationships';
import { getNotificationCount } from '../../notifications/actions/notifications';
import { getOpenSurvey, startParentSurvey, toggleGMMessageModal } from '../../survey/actions/survey';
import { childrenAhead } from '../actions/children';
import { useCheckInOutFlow, type MissingRecordLink } from './useCheckInOutFlow';

type LinkParams = Partial<Record<keyof MissingRecordLink | 'parentID', string | null>>;
/**
 * setParams merges into the params that are there, so a key left out would keep its old value;
 * that is why all four are set to null by name.
 */
const noLink: LinkParams = { centreID: null, childID: null, CIDate: null, parentID: null };

/** A store that was emptied has lost the answer that came ahead. */
const areChildrenHeld: Thunk<boolean> = (_, getState) => !getState().childCheckInOut.allChildByParentLoading;

/** What the first screen does when it comes into view, when it is left, and when the app comes back. */
export function useCheckInOutHome() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isAllowed = useGuard('Home:view');
  const isOpen = useIsFocused() && isAllowed;
  const { childID, centreID, CIDate, parentID } = useParams<'CheckInOutHome'>();
  const userID = useAppSelector(state => state.userDetails.data?.me?.ID);
  const flow = useCheckInOutFlow();
  const [isGuardianNRICMissingAlertEnabled, setNRICAlertEnabled] = useState(false);
  const [showConnectOmnigateModal, setShowConnectOmnigateModal] = useState(false);
  const [, redraw] = useState({});

  async function fetchPageData() {
    await flow.updateV2ChildStates();
    await fetchNews();
  }

  // Only the flag is awaited: the promise can settle while the notification count and the survey
  // are still on their way.
  async function fetchNews() {
    void dispatch(getNotificationCount({ fkUser: userID }));
    void dispatch(getOpenSurvey());
    setNRICAlertEnabled(
      Boolean(checkIfJson(await getValueByKey(FEATURE_FLAGS.ENABLE_GUARDIAN_NRIC_MISSING_ALERT))),
    );
  }

  // Children fetched ahead spare a second request only if they arrived and the store still holds
  // them; otherwise the whole page is fetched. That part isn't awaited, so slow children don't
  // hold up the theme.
  const onAuthorized = async () => {
    void (async () => {
      const isThere = (await childrenAhead.share()) && dispatch(areChildrenHeld);
      await (isThere ? fetchNews() : fetchPageData());
    })();
    // The child switcher says by it what the parent is to each child.
    void dispatch(findAllRelationship());
    trackPageView(OV2_DWA_PARENT_HOME);
    void remindOfOmnigate();
    // These steps wait for one another: the theme is fetched after the school config was
    // refreshed, and a rejection on the way leaves the present theme in place.
    await dispatch(fetchActiveChildId());
    await refreshSchoolConfig(dispatch);
    SharedConfig.setTheme(await CustomConfig.fetchTheme(), { forceUpdate: () => redraw({}) });
  };

  async function remindOfOmnigate() {
    const result = await (whoAhead.share() ?? dispatch(fetchUserDetails(false, false)));
    const me = result && !isRefusal(result) ? result.data?.me : undefined;
    // Without an answer nobody knows whether the accounts are connected.
    if (!me || me.omnigateUID) return;
    // The stored reminder names one user. Dismissed by user 5, it still comes up when user 8 is
    // signed in on the same phone.
    const reminder = await getOmnigateReminder();
    if (!reminder || reminder.userID !== me.ID) setShowConnectOmnigateModal(true);
  }

  // Effect events see the values of the latest render, so the effect below can depend on isOpen
  // alone and doesn't fetch again whenever the flow's state changes.
  const onFocus = useEffectEvent(() => void onAuthorized());
  const onBlur = useEffectEvent(() => flow.toggleState({ scanMode: false }));
  // Nobody has asked for it: a failure leaves what stands there.
  const onComeBack = useEffectEvent(() => void flow.updateV2ChildStates(true).then(fetchNews));

  useEffect(() => {
    if (!isOpen) return;
    onFocus();
    const stop = onReturn(() => onComeBack());
    return () => {
      stop();
      onBlur();
    };
  }, [isOpen]);

  // A link can also reach the screen while it is open.
  const followLink = useEffectEvent((link: MissingRecordLink) => {
    // Once cleared, the params no longer meet the effect's condition, and the same link tapped
    // again counts as a change.
    navigation.setParams(noLink);
    void flow.onMissingRecordUpdate(link);
  });
  useEffect(() => {
    if (isOpen && childID && centreID && CIDate && !parentID) followLink({ childID, centreID, CIDate });
  }, [isOpen, childID, centreID, CIDate, parentID]);

  const followSurveyLink = useEffectEvent(() => {
    navigation.setParams(noLink);
    dispatch(toggleGMMessageModal(true));
  });
  useEffect(() => {
    if (isOpen && parentID) followSurveyLink();
  }, [isOpen, parentID]);

  // The reminder is only hidden while one of the conditions below fails; its state stays true, so
  // it appears by itself once the scan or the request is over.
  return {
    ...flow,
    fetchPageData,
    fetchNews,
    openNotificationModal: () => void dispatch(startParentSurvey()),
    isGuardianNRICMissingAlertEnabled,
    goToMyProfile: () => registered.navigate('UserProfileView'),
    // Never in the way of a parent who is at the door by the time that it is known.
    showConnectOmnigateModal:
      showConnectOmnigateModal &&
      isOpen &&
      !flow.scan &&
      !flow.showChild &&
      !flow.isApiRequested &&
      !flow.missingChildIds.length,
    setShowConnectOmnigateModal,
    // Storing the ID keeps the reminder away at later visits; without a known user it is closed
    // for now and may return.
    handleDismissOmnigateReminder: () => {
      setShowConnectOmnigateModal(false);
      if (userID) void setOmnigateReminder({ userID });
    },
    // Nothing is stored here, so the reminder can return at the next focus for as long as the
    // profile has no omnigateUID.
    handleConnectOmnigate: () => {
      setShowConnectOmnigateModal(false);
      registered.navigate('ConnectEmailAccount', { showTabBar: false });
    },
  };
}
