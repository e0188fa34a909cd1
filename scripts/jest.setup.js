// The app reads its settings from expo-constants, which is empty outside a running app.
jest.mock('expo-constants', () => {
  const { getConfig } = jest.requireActual('expo/config');
  const path = jest.requireActual('path');
  const { exp } = getConfig(path.join(__dirname, '..'), { skipSDKVersionRequirement: true });
  // Settings are read outside the test's own environment, which knows where its backend is.
  if (process.env.BACKEND_URL) exp.extra.BACKEND_URL = process.env.BACKEND_URL;
  return { __esModule: true, default: { expoConfig: exp } };
});

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const values = new Map();
  return {
    getItemAsync: async key => values.get(key) ?? null,
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async key => void values.delete(key),
  };
});

// The services' own SDKs need a phone. Of their browser twins, the first two keep what they are told in `__monitoring`.
jest.mock('../src/platform/monitoring', () => jest.requireActual('../src/platform/monitoring.web'));
jest.mock('../src/platform/analytics', () => jest.requireActual('../src/platform/analytics.web'));
jest.mock('../src/platform/push', () => jest.requireActual('../src/platform/push.web'));
jest.mock('../src/platform/localNotifications', () =>
  jest.requireActual('../src/platform/localNotifications.web'),
);
// Tests of the app's own code have nobody who would say something unasked.
jest.mock('../src/platform/localSocket', () => ({
  joinLocalSocket: () => ({ send: () => false, leave: () => {} }),
}));

// A busy machine draws late.
jest.requireActual('@testing-library/react-native/build/config').configure({ asyncUtilTimeout: 10_000 });
