/*
 * Closes the flow of adding a guardian or resetting a password, and lets the login details be
 * shared. The screen's own button, the hardware back key, back actions caught in beforeRemove and
 * a completed share all end in the same reset of the stack, which leaves the guardian list on top.
 */
import {
  CommonActions,
  useNavigation,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';
import { AppConstants, FEATURE_FLAGS } from '../../../core/constants/app';
import { log } from '../../../core/log';
import { getValueByKey } from '../../../core/schoolConfig';
import { getSchoolId } from '../../../core/storage';
import { useParams } from '../../../frame/useParams';
import { useOnce } from '../../../kit/base/useOnce';
import { shareText } from '../../../platform/share';
import { onBackPress } from '../../../platform/backPress';
import { loginText } from '../loginText';

const WAYS_BACK = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** The list and what lay under it; neither the filled form nor the PIN can be come back to. */
function toGuardians({ routes }: NavigationState): NavigationAction {
  // The topmost list wins if there are several. From [Home, Guardians, AddGuardian,
  // GuardianSuccess] `at` is 1 and the first two routes stay, with index 1. Without a list, [Home,
  // AddGuardian, GuardianSuccess] becomes [Home, Guardians].
  const at = routes.findLastIndex(({ name }) => name === 'Guardians');
  const kept: { name: string }[] =
    at < 0 ? [...routes.slice(0, 1), { name: 'Guardians' }] : routes.slice(0, at + 1);
  return CommonActions.reset({ index: kept.length - 1, routes: kept } as PartialState<NavigationState>);
}

export function useGuardianSuccess() {
  const navigation = useNavigation();
  const { isExistingGuardian, isResetPassword, successParam = {} } = useParams<'GuardianSuccess'>();

  const submitAsSuccess = () => navigation.dispatch(toGuardians);

  const onBack = useEffectEvent(() => {
    // With another screen on top, the press is reported as not handled, and the stack isn't reset
    // from underneath it.
    if (!navigation.isFocused()) return false;
    submitAsSuccess();
    return true;
  });
  useEffect(() => onBackPress(() => onBack()), []);
  const onGesture = useEffectEvent(
    (event: { preventDefault(): void; data: { action: { type: string } } }) => {
      // The reset sent by submitAsSuccess fires beforeRemove too. Its type isn't among WAYS_BACK,
      // so it passes; if it were caught, it would be prevented and sent again without end.
      if (!WAYS_BACK.includes(event.data.action.type)) return;
      event.preventDefault();
      submitAsSuccess();
    },
  );
  useEffect(() => navigation.addListener('beforeRemove', (event: any) => onGesture(event)), [navigation]);

  const [shareGuardianLoginInfo] = useOnce(async () => {
    const { GUARDIAN_IOS_APP_URL, GUARDIAN_ANDROID_APP_URL } = FEATURE_FLAGS;
    const key = Platform.OS === AppConstants.IOS ? GUARDIAN_IOS_APP_URL : GUARDIAN_ANDROID_APP_URL;
    const [appLink, schoolId] = await Promise.all([getValueByKey(key), getSchoolId()]);
    try {
      // The screen is left only when shareText reports success; otherwise the parent stays and can
      // share again.
      if (await shareText(loginText(successParam, appLink, schoolId))) submitAsSuccess();
    } catch (failure) {
      log((failure as Error).message, { name: (failure as Error).name }, 'error');
    }
  });

  return {
    isExistingGuardian,
    isResetPassword,
    title: successParam.title,
    subTitle: successParam.subTitle,
    submitAsSuccess,
    shareGuardianLoginInfo,
  };
}
