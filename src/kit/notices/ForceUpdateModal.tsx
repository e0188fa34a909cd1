import { useEffect, useEffectEvent, useState } from 'react';
import { AppState, Linking, Platform } from 'react-native';
import { KitConstants } from '../../core/constants/kit';
import { getAppVersion, getBundleId } from '../../platform/device';
import { host } from '../host';
import { ModalCard } from './ModalCard';
import { isLower, mustUpdate, readVersion } from './versions';

const APP_VERSION_KEY = 'appVersion';

interface MobileVersion {
  version?: string | null;
  minSupportVersion?: string | null;
  downloadURL?: string | null;
  message?: string | null;
}

export interface ForceUpdateModalProps {
  checkMobileVersion: (app: { platform: string; bundleIdentifier: string }) => Promise<any>;
  mobileVersion?: MobileVersion;
  navigation?: { navigate: (route: string) => void };
  connectToSendBirdChat?: () => void;
}

/** Covers the app for good when it is too old to talk to the backend. Asks again on each return to the app. */
export function ForceUpdateModal({ mobileVersion: given, ...props }: ForceUpdateModalProps) {
  const [isVisible, setIsVisible] = useState(false);
  // The owner's store is emptied at a sign-in, and by a check that fails. The window stays, and so does its only way on.
  const [mobileVersion, setMobileVersion] = useState<MobileVersion>({});
  if (given !== mobileVersion && Object.values(given ?? {}).some(Boolean)) setMobileVersion(given!);

  const fetchMobileVersion = useEffectEvent(() =>
    isAppTooOld(props.checkMobileVersion).then(isTooOld => {
      if (isTooOld) setIsVisible(true);
      else props.navigation?.navigate('AuthValidatorRoute');
    }),
  );

  const returnToApp = useEffectEvent(() => {
    void fetchMobileVersion();
    props.connectToSendBirdChat?.();
  });

  useEffect(() => {
    void fetchMobileVersion();
    let before = AppState.currentState;
    const subscription = AppState.addEventListener('change', state => {
      if (/inactive|background/.test(before) && state === 'active') returnToApp();
      before = state;
    });
    return () => subscription.remove();
  }, []);

  // Without asking first: a phone says "no" of each scheme, such as a store's, that the app doesn't list.
  const openDownload = async () => {
    if (mobileVersion.downloadURL) await Linking.openURL(mobileVersion.downloadURL);
  };

  return (
    <ModalCard
      modalVisible={isVisible}
      title=""
      desc={mobileVersion.message || 'A new version is available. Please update'}
      hideCancelButton
      isNotHidden
      hasPrimaryClickValidation
      primaryClick={() => void openDownload().catch(() => {})}
      handleModal={() => {}}
    />
  );
}

/** A check that fails blocks nobody. */
async function isAppTooOld(checkMobileVersion: ForceUpdateModalProps['checkMobileVersion']) {
  try {
    const reply = await checkMobileVersion({
      platform: Platform.OS === 'ios' ? KitConstants.IOS : KitConstants.ANDROID,
      bundleIdentifier: getBundleId(),
    });
    const latest: MobileVersion = reply?.data?.getLatestMobileVersion ?? {};
    const installed = getAppVersion();
    await rememberVersion(installed);
    return mustUpdate(installed, latest.version, latest.minSupportVersion);
  } catch (error) {
    console.debug('The version check failed', error);
    return false;
  }
}

/** Keeps the highest version that has run on this phone. */
async function rememberVersion(installed: string) {
  const version = readVersion(installed);
  if (!version) return;
  const stored = await host.retrieveAsyncStorage(APP_VERSION_KEY);
  if (!stored || isLower(readVersion(stored), version)) {
    await host.storeAsyncStorage(APP_VERSION_KEY, version.join('.'));
  }
}
