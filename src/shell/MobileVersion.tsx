import { useEffect } from 'react';
import { addOrUpdateUserDevice, initPushNotification } from '../features/auth/actions/device';
import { ForceUpdateModal } from '../kit/notices/ForceUpdateModal';
import { checkMobileVersion } from '../state/coreActions';
import { useAppDispatch, useAppSelector } from '../state/store';

/** Stops an app that is too old, and registers the phone for push messages whenever somebody signs in. */
export default function MobileVersion() {
  const dispatch = useAppDispatch();
  const mobileVersion = useAppSelector(state => state.mobileVersion.data);
  const userId = useAppSelector(state => state.userDetails.data?.me?.ID);

  useEffect(() => {
    if (userId) void initPushNotification(device => dispatch(addOrUpdateUserDevice(device)));
  }, [dispatch, userId]);

  return (
    <ForceUpdateModal
      checkMobileVersion={app => dispatch(checkMobileVersion(app))}
      mobileVersion={mobileVersion}
    />
  );
}
