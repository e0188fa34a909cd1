import {
  getTrackingPermissionsAsync,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { afterFirstPaint } from './afterFirstPaint';

type Sdk = typeof import('@datadog/mobile-react-native');

export interface MonitoringSettings {
  clientToken: string;
  applicationId: string;
  env: string;
  version: string;
  service: string;
}

let loading: Promise<Sdk> | undefined;

/** Calls run in their order once the SDK is there, which holds them back itself until it has started. */
function tell(call: (sdk: Sdk) => unknown): Promise<void> {
  loading ??= afterFirstPaint.then(() => import('@datadog/mobile-react-native'));
  return loading.then(call).then(
    () => {},
    () => {},
  );
}

export const recordLine = (
  level: 'info' | 'warn' | 'error',
  message: string,
  context: Record<string, unknown>,
) => void tell(({ DdLogs }) => DdLogs[level](message, context));

/** What stands behind the question mark opens stored files, and names whom a request is about. */
function reportBareAddresses({ DdRum }: Sdk) {
  const start = DdRum.startResource;
  DdRum.startResource = (key, method, url, ...rest) => start(key, method, url.split('?')[0], ...rest);
}

export const startMonitoring = ({ clientToken, applicationId, env, version, service }: MonitoringSettings) =>
  tell(sdk => {
    const { CoreConfiguration, DdSdkReactNative, TrackingConsent } = sdk;
    reportBareAddresses(sdk);
    return DdSdkReactNative.initialize(
      new CoreConfiguration(clientToken, env, TrackingConsent.GRANTED, {
        site: 'EU1',
        service,
        version,
        logsConfiguration: {},
        rumConfiguration: {
          applicationId,
          trackInteractions: true,
          // A label names the child or the person whose row is pressed.
          useAccessibilityLabel: false,
          // React Native's `fetch` is among them, since it is made of what this watches; see metro.config.js.
          trackResources: true,
          trackErrors: true,
          nativeCrashReportEnabled: true,
          sessionSampleRate: 100,
        },
      }),
    );
  });

export const setMonitoringContext = (userId: string, context: Record<string, unknown>) =>
  void tell(({ DdSdkReactNative }) =>
    Promise.all([DdSdkReactNative.setUserInfo({ id: userId }), DdSdkReactNative.addAttributes(context)]),
  );

export const recordFlag = (flag: string, treatment: string) =>
  void tell(({ DdRum }) => DdRum.addFeatureFlagEvaluation(flag, treatment));

/** A view of our own making, beside those that the navigation reports. */
export const startView = (key: string, name: string) =>
  void tell(({ DdRum }) => DdRum.startView(key, name, {}));

export const stopView = (key: string) => void tell(({ DdRum }) => DdRum.stopView(key));

/** What a parent did. The service has types of its own, and takes any other for "custom". */
export const recordUserAction = (_type: string, name: string, context: Record<string, unknown>) =>
  void tell(({ DdRum, RumActionType }) => DdRum.addAction(RumActionType.CUSTOM, name, context));

export async function askToTrack(): Promise<void> {
  const { status } = await getTrackingPermissionsAsync();
  if (status === PermissionStatus.UNDETERMINED) await requestTrackingPermissionsAsync();
}
