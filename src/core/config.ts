import Constants from 'expo-constants';
import { brandOf } from '../../brands';
import { localBackendOrigin } from '../platform/localBackend';

const settings = (Constants.expoConfig?.extra ?? {}) as Record<SettingName, string>;
const backend = localBackendOrigin(settings.BACKEND_URL);

/** The build's settings by name; `app.config.ts` says what each is and where its value comes from. */
export const Config: Record<SettingName, string> = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [name, value.replace('{backend}', backend)]),
) as Record<SettingName, string>;

type SettingName =
  | 'SCHOOL'
  | 'APP_ENV'
  | 'APP_NAME'
  | 'BUNDLE_ID'
  | 'DEFAULT_LANGUAGE'
  | 'DEEP_LINK_PREFIX'
  | 'DEVELOPMENT_DOMAIN'
  | 'PORTAL_DOMAIN'
  | 'ENRICHMENT_HOST'
  | 'BACKEND_URL'
  | 'API_ENDPOINT'
  | 'API_URL'
  | 'REMOTE_LOCALISATION_URL'
  | 'BROADCAST_MS_API_URL'
  | 'NOTIFICATION_MS_API_URL'
  | 'CICO_ATTENDANCE_HEALTH_MS_API_URL'
  | 'CHILD_MS_API_URL'
  | 'USER_MS_API_URL'
  | 'CLASS_OPS_MS_API_URL'
  | 'CARE_JOURNAL_MS_API_URL'
  | 'PSS_MS_API_URL'
  | 'PIM_MS_API_URL'
  | 'IMAGE_SERVICE_MS_URL'
  | 'CLOUD_FRONT_URL'
  | 'CDN_URL'
  | 'S3_URL'
  | 'OCBC_GIRO_URL'
  | 'ENRICHMENT_WEBVIEW_URL'
  | 'FRESHCHAT_URL'
  | 'OMNIGATE_SETTINGS'
  | 'AUTH0_DOMAIN'
  | 'AUTH0_CLIENT_ID_ANDROID'
  | 'AUTH0_CLIENT_ID_IOS'
  | 'DATA_DOG_CLIENT_ID'
  | 'DATA_DOG_APP_ID'
  | 'SENDBIRD_APP_ID'
  | 'SPLIT_AUTHORIZATIONKEY';

/** What the build's brand has of its own. */
export const brand = brandOf(Config.SCHOOL);
export const schoolName = brand.name;

/** The id of the build's brand, sent to the backend as `fkSchool`. */
export function getSchoolIdByConfig(): number {
  return brand.id;
}

export { getSchoolIdByBundleID } from '../../brands';

/** The first label of a development server's address ("dev18"); empty when the backend is no such server. */
export function developmentServer(): string {
  const host = Config.API_ENDPOINT.split('//')[1] ?? '';
  return host.includes(Config.DEVELOPMENT_DOMAIN) ? host.split('.')[0] : '';
}

/** What stands behind the version number, so that testers know where they are; nothing in production. */
export function getAppEnv(): string {
  if (Config.APP_ENV === 'development') return developmentServer() || 'Dev';
  return Config.APP_ENV === 'staging' ? 'Staging' : '';
}
