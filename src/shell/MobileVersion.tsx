import '../i18n/tables/en/later';
import { useEffect, useEffectEvent } from 'react';
import { addOrUpdateUserDevice, initPushNotification } from '../features/auth/actions/device';
import { fetchUserDetails } from '../features/auth/actions/userDetails';
import { ForceUpdateModal } from '../kit/notices/ForceUpdateModal';
import { onReturn } from '../platform/returns';
import { checkMobileVersion } from '../state/coreActions';
import { useAppDispatch, useAppSelector } from '../state/store';

/**
 * Stops an app that is too old, registers the phone for push messages whenever somebody signs in, and asks at each return
 * what the parent may see by now.
 */
export default function MobileVersion() {
  const dispatch = useAppDispatch();
  const mobileVersion = useAppSelector(state => state.mobileVersion.data);
  const userId = useAppSelector(state => state.userDetails.data?.me?.ID);

  useEffect(() => {
    if (userId) void initPushNotification(device => dispatch(addOrUpdateUserDevice(device)));
  }, [dispatch, userId]);

  const askWhoIsIn = useEffectEvent(() => {
    if (userId) void dispatch(fetchUserDetails(false, false));
  });
  useEffect(() => onReturn(() => askWhoIsIn()), []);

  return (
    <ForceUpdateModal
      checkMobileVersion={app => dispatch(checkMobileVersion(app))}
      mobileVersion={mobileVersion}
    />
  );
}
