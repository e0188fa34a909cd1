import type { ExpoConfig } from 'expo/config';
// Expo compiles this file alone; this compiles what it imports.
import 'tsx/cjs';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { brandOf, getSchoolIdByBundleID } from './brands';

const env = process.env;

// Xcode and Gradle read this file again while they build, and may know nothing of the settings that their project was
// made with. They would put the test app of another brand into it.
if (process.argv.some(argument => /getAppConfig\.js$|^export:embed$/.test(argument))) {
  const file = path.join(__dirname, env.PODS_ROOT ? 'ios' : 'android', 'settings.json');
  const made: Record<string, string> = JSON.parse(readFileSync(file, 'utf8'));
  const changed = Object.keys(made).filter(name => env[name] && env[name] !== made[name]);
  if (changed.length) {
    throw new Error(
      `This project was made with another ${changed.join(', ')}: run "npx expo prebuild --clean"`,
    );
  }
  Object.assign(env, made);
}

/**
 * Every setting that makes one build differ from another. Each can be given in the environment under its own
 * name; the defaults are the local backend and the brand KLO. "{backend}" stands for the address at which the
 * local backend answers: a built browser app finds it at its own origin, everything else at BACKEND_URL.
 */
const apiEndpoint = env.API_ENDPOINT || '{backend}/api';

const settings = {
  BACKEND_URL: 'http://localhost:4000',
  SCHOOL: 'KLO',
  APP_ENV: 'development',
  APP_NAME: 'zi_rirido',
  DEFAULT_LANGUAGE: 'en',
  DEEP_LINK_PREFIX: 'zozivudavav://',
  DEVELOPMENT_DOMAIN: 'dev.localhost',
  PORTAL_DOMAIN: 'portal.localhost',
  ENRICHMENT_HOST: 'enrichment.localhost',
  API_ENDPOINT: apiEndpoint,
  API_URL: `${apiEndpoint}/common`,
  REMOTE_LOCALISATION_URL: `${apiEndpoint}/rpc/localisation/file?schoolID=SCHOOL_ID&language=LANGUAGE`,
  BROADCAST_MS_API_URL: '{backend}/broadcast/v1',
  NOTIFICATION_MS_API_URL: '{backend}/notification/v1',
  CICO_ATTENDANCE_HEALTH_MS_API_URL: '{backend}/health-attendance/v1',
  CHILD_MS_API_URL: '{backend}/child/v1',
  USER_MS_API_URL: '{backend}/user/v1',
  CLASS_OPS_MS_API_URL: '{backend}/class-ops/v1',
  CARE_JOURNAL_MS_API_URL: '{backend}/care-journal/v1',
  PSS_MS_API_URL: '{backend}/pss-service/v1',
  PIM_MS_API_URL: '{backend}/pim/v1',
  IMAGE_SERVICE_MS_URL: '{backend}/image-service',
  CLOUD_FRONT_URL: '{backend}/media',
  CDN_URL: '{backend}/cdn',
  S3_URL: '{backend}/bucket',
  OCBC_GIRO_URL:
    '{backend}/bank/ocbcauthentication/api/oauth2/authorize?client_id=OCBC_CLIENT_ID_KEY&redirect_uri=OCBC_REDIRECT_URL_KEY' +
    '&scope=corvpx_fast_transaction+corvpx_giro_customerdetail_accountdetail+corvpx_giro_fundtransfersetup',
  ENRICHMENT_WEBVIEW_URL: '{backend}/enrichment',
  FRESHCHAT_URL: '{backend}/chat',
  OMNIGATE_SETTINGS: '{backend}/sign-on/settings',
  AUTH0_DOMAIN: 'sign-on.localhost',
  AUTH0_CLIENT_ID_ANDROID: 'localandroidclient00000000000000',
  AUTH0_CLIENT_ID_IOS: 'localiosclient000000000000000000',
  DATA_DOG_CLIENT_ID: 'pub00000000000000000000000000000000',
  DATA_DOG_APP_ID: '00000000-0000-0000-0000-000000000000',
  SENDBIRD_APP_ID: '00000000-0000-0000-0000-000000000000',
  SPLIT_AUTHORIZATIONKEY: 'localhost',
};

const extra = Object.fromEntries(
  Object.entries(settings).map(([name, fallback]) => [name, env[name] || fallback]),
) as typeof settings;

/** What the two stores want to know of a build. These stay out of `extra`, which the app carries along. */
const build = {
  BUNDLE_ID: env.BUNDLE_ID,
  BUILD_NUMBER: env.BUILD_NUMBER,
  IOS_GOOGLE_SERVICES_FILE: env.IOS_GOOGLE_SERVICES_FILE,
  ANDROID_GOOGLE_SERVICES_FILE: env.ANDROID_GOOGLE_SERVICES_FILE,
};
const hasFirebase = !!build.IOS_GOOGLE_SERVICES_FILE && !!build.ANDROID_GOOGLE_SERVICES_FILE;

const isReal = extra.APP_ENV === 'staging' || extra.APP_ENV === 'production';

// A build for real parents must not talk to somebody's desk.
if (isReal) {
  const isLocal = (value: string) => /\{backend\}|localhost|^local|^(pub)?[0-]+$/.test(value);
  const missing = [
    ...Object.entries(extra).filter(([name, value]) => name !== 'BACKEND_URL' && isLocal(value)),
    ...Object.entries(build).filter(([, value]) => !value),
  ];
  if (missing.length) {
    throw new Error(
      `A ${extra.APP_ENV} build needs these settings: ${missing.map(([name]) => name).join(', ')}`,
    );
  }
}

const buildNumber = build.BUILD_NUMBER || '1';
if (!/^[1-9]\d{0,8}$/.test(buildNumber))
  throw new Error(`BUILD_NUMBER must be a whole number: ${buildNumber}`);

const brand = brandOf(extra.SCHOOL);
const code = extra.SCHOOL.toLowerCase();
const pictures = `./assets/brands/${code}`;
const icon = `${pictures}-icon.png`;
const bundleId = build.BUNDLE_ID || `org.parents.${code}`;
// Before anybody has signed in, the app knows its school by this.
if (getSchoolIdByBundleID(bundleId) !== brand.id)
  throw new Error(`BUNDLE_ID must have the brand's code in it, "${code}": ${bundleId}`);

for (const name of ['IOS_GOOGLE_SERVICES_FILE', 'ANDROID_GOOGLE_SERVICES_FILE'] as const) {
  const file = build[name];
  // An iPhone would only note in its log that it can't have push messages.
  if (file && !new RegExp(`[">]${bundleId}["<]`).test(readFileSync(path.resolve(__dirname, file), 'utf8')))
    throw new Error(`${name} is for another app than ${bundleId}: ${file}`);
}

/** Web addresses that the phone opens in the app. */
const enrichmentHosts = [`parent.${extra.PORTAL_DOMAIN}`, extra.ENRICHMENT_HOST];

/**
 * Android knows a font's bold and italic only when it is built in; else it takes the system's own. Each file counts as the
 * heaviest, or Android would thicken "Lato-Bold" once more where a style also says bold.
 */
const fontFiles = {
  Regular: ['Lato-Regular'],
  Semibold: ['Lato-Medium', 'Lato-SemiBold', 'Lato-Semibold'],
  Bold: ['Lato-Bold', 'Lato-Black', 'DKSugaryPancake', 'Futura-Bold'],
};
const fonts = Object.entries(fontFiles).flatMap(([file, names]) =>
  names.map(fontFamily => ({
    fontFamily,
    fontDefinitions: [{ path: `./assets/fonts/Lato-${file}.ttf`, weight: 900 }],
  })),
);

const config: ExpoConfig = {
  name: 'DWA Parent',
  slug: 'parents-app',
  version: '1.0.0',
  scheme: extra.DEEP_LINK_PREFIX.replace('://', ''),
  orientation: 'portrait',
  icon,
  // The chat follows the phone from light to dark; unless this is said, an iPhone tells the app that it is always light.
  userInterfaceStyle: 'automatic',
  // What shows before the first screen is drawn; a dark phone would flash black.
  backgroundColor: '#ffffff',
  platforms: ['ios', 'android', 'web'],
  ios: {
    googleServicesFile: build.IOS_GOOGLE_SERVICES_FILE,
    bundleIdentifier: bundleId,
    buildNumber,
    appleTeamId: env.APPLE_TEAM_ID,
    supportsTablet: false,
    associatedDomains: enrichmentHosts.map(host => `applinks:${host}`),
    // It encrypts what it sends and keeps, as every app does.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      UIStatusBarStyle: 'UIStatusBarStyleDarkContent',
      // Pages that a post links to may lack encryption; what the app itself asks never does.
      NSAppTransportSecurity: {
        NSAllowsArbitraryLoads: false,
        NSAllowsLocalNetworking: true,
        NSAllowsArbitraryLoadsInWebContent: true,
      },
      // iOS ends an app that asks without saying why, and the store refuses one that doesn't say what for.
      NSCameraUsageDescription:
        'You check your child in and out by scanning the code at the door, and can take photos to send to the teachers.',
      NSMicrophoneUsageDescription: 'You can send voice messages to the teachers.',
      NSPhotoLibraryUsageDescription:
        'You can choose photos to send to the teachers, or to show who picks up your child.',
      NSPhotoLibraryAddUsageDescription: 'You can keep the photos of your child’s day among your own.',
      NSUserTrackingUsageDescription: 'This helps us to find and mend what goes wrong in the app.',
    },
  },
  android: {
    package: bundleId,
    versionCode: Number(buildNumber),
    // Earlier releases kept the password where a backup takes it along.
    allowBackup: false,
    googleServicesFile: build.ANDROID_GOOGLE_SERVICES_FILE,
    adaptiveIcon: {
      foregroundImage: `${pictures}-adaptive.png`,
      monochromeImage: `${pictures}-adaptive.png`,
      backgroundColor: brand.kitColour,
    },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: enrichmentHosts.map(host => ({ scheme: 'https', host, pathPrefix: '/enrichment' })),
      },
    ],
    // Packages bring these along for what the app doesn't do, and the store asks what each is for.
    blockedPermissions: [
      'ACCESS_ADSERVICES_AD_ID',
      'ACCESS_ADSERVICES_ATTRIBUTION',
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'READ_MEDIA_VISUAL_USER_SELECTED',
      'SYSTEM_ALERT_WINDOW',
      'FOREGROUND_SERVICE',
      'SCHEDULE_EXACT_ALARM',
      'ACCESS_NOTIFICATION_POLICY',
    ]
      .map(name => `android.permission.${name}`)
      .concat('com.google.android.gms.permission.AD_ID'),
  },
  web: { bundler: 'metro', output: 'single', name: 'Parents', favicon: icon },
  plugins: [
    './scripts/withAndroid.js',
    './scripts/withStarts.js',
    ['./scripts/withSettings.js', Object.keys({ ...settings, ...build, APPLE_TEAM_ID: '' })],
    './scripts/withCropScreen.js',
    ['./scripts/withReleaseKey.js', { isReal }],
    [
      'expo-build-properties',
      {
        ios: {
          // Built with Xcode 27, an app without scenes dies at its start.
          enableSceneSupport: true,
          // Firebase is written in Swift, and needs it.
          useFrameworks: 'static',
          // Their headers show React Native's, which no framework may.
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBPerf'],
        },
      },
    ],
    ['expo-splash-screen', { image: `${pictures}-splash.png`, imageWidth: 192, backgroundColor: '#ffffff' }],
    ['expo-font', { android: { fonts } }],
    ['react-native-auth0', { domain: extra.AUTH0_DOMAIN }],
    ['expo-audio', { enableBackgroundPlayback: false }],
    [
      'expo-notifications',
      {
        icon: `${pictures}-notification.png`,
        color: brand.kitColour,
        mode: isReal ? 'production' : 'development',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    // Has the colour above win over its own.
    '@react-native-firebase/messaging',
    // Firebase needs the files that name its project; a build without them has neither push messages nor analytics.
    ...(hasFirebase ? ['@react-native-firebase/app'] : []),
    './scripts/withFirebasePods.js',
  ],
  extra: { ...extra, BUNDLE_ID: bundleId },
};

export default config;
