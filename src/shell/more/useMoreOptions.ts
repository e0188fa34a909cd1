/*
 * Supplies the menu screen with its visible tiles, the action that opens one, and a notice for a
 * child whose enrolment lies ahead. Each focus raises `visit`, which has the switches read again,
 * and fetches the parent's details, after which the right to the menu is asked once more. The
 * tiles are worked out on every render from the child, the rights and the switches; when none is
 * left, the parent is sent to `PageNotFound`.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../../core/children';
import { followSettings } from '../../core/schoolConfig';
import { FEATURE_FLAGS } from '../../core/constants/app';
import { useFeatureFlag } from '../../core/useFeatureFlag';
import { fetchUserDetails } from '../../features/auth/actions/userDetails';
import { useCan, type AskRight } from '../../frame/useCan';
import { activeChild } from '../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../state/store';
import { NavigationService } from '../navigation/NavigationService';
import { isSwitchedOn } from './isSwitchedOn';
import {
  MORE_OPTIONS_MENU_ALL,
  MORE_OPTIONS_MENU_LIMITED,
  tileParams,
  type MenuSwitches,
  type MoreOptionsMenuItem,
} from './menu';

const { navigate } = NavigationService;

/** What decides which tiles show, read again on each visit. */
function useMenuSwitches(visit: number): MenuSwitches {
  const { treatment } = useFeatureFlag(FEATURE_FLAGS.CARE_JOURNAL_PARENT_ENABLED_FE, { fetchTime: visit });
  const [ofSchool, setOfSchool] = useState<MenuSwitches>({});
  useEffect(() => {
    const { IS_PIM_ENABLED, ABOUT_US_ENABLED, EP_WEBVIEW_ENABLE } = FEATURE_FLAGS;
    return followSettings(async () => {
      const switches = [IS_PIM_ENABLED, ABOUT_US_ENABLED, EP_WEBVIEW_ENABLE];
      // The answers are taken by position, so their order must match that of `switches`. If one
      // read fails, nothing is set and the earlier values stay.
      const [isEnabledPIM, showAboutUs, showEPWebview] = await Promise.all(switches.map(isSwitchedOn));
      setOfSchool({ isEnabledPIM, showAboutUs, showEPWebview });
    });
  }, [visit]);
  return { ...ofSchool, isEnabledCJ: treatment === 'on' };
}

/** Nothing at all when the parent may not see the menu; the caller then sends them away. */
function renderMenus(can: AskRight, isChildAway: boolean, switches: MenuSwitches): MoreOptionsMenuItem[] {
  const limited = () => MORE_OPTIONS_MENU_LIMITED(switches);
  // A refusal of the full menu falls back to the limited one, which has tiles that no switch
  // hides, so an empty list can come only from the first branch.
  const tiles = isChildAway
    ? can({ action: 'MoreOptions:view', yes: limited, no: () => [] })
    : can({ action: 'MoreOptionsAllMenu:view', yes: () => MORE_OPTIONS_MENU_ALL(switches), no: limited });
  return tiles!.filter(({ showIcon }) => showIcon);
}

export function useMoreOptions() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [visit, setVisit] = useState(0);
  const switches = useMenuSwitches(visit);
  const childList = useAppSelector(state => state.childList);
  const childId = useAppSelector(activeChild) ?? 0;
  const can = useCan();

  const isFutureEnrolled = checkIsFutureEnrolled(childId, childList) === true;
  const isChildAway = isFutureEnrolled || checkIsTemporaryWithdrawned(childId, childList) === true;
  const menu = renderMenus(can, isChildAway, switches);

  // The notice comes back with every visit and with every child.
  const occasion = `${visit} ${childId}`;
  // Holds the occasion on which the notice was closed. Closed on visit 2 with child 7 it is `2 7`;
  // the next focus makes the occasion `3 7`, and the notice shows again.
  const [readOn, setReadOn] = useState('');

  useFocusEffect(
    useCallback(() => {
      // Set on leaving, so that a late answer doesn't pull a parent who has moved on to
      // `PageNotFound`.
      let isAway = false;
      setVisit(count => count + 1);
      dispatch(fetchUserDetails(false, false))
        .catch(() => {})
        .then(() => {
          if (!isAway) can({ action: 'MoreOptions:view', no: () => navigation.navigate('PageNotFound') });
        });
      return () => void (isAway = true);
    }, [dispatch, can, navigation]),
  );

  const isRefused = menu.length === 0;
  // Runs on focus and also when `isRefused` changes while the menu is in view.
  useFocusEffect(
    useCallback(() => {
      if (isRefused) navigation.navigate('PageNotFound');
    }, [isRefused, navigation]),
  );

  return {
    menu,
    open: ({ route }: MoreOptionsMenuItem) => navigate(route, tileParams(route, isChildAway, navigate)),
    isNoticeShown: isFutureEnrolled && readOn !== occasion,
    closeNotice: () => setReadOn(occasion),
  };
}
