import { DdRum } from '@datadog/mobile-react-native';
import { startMonitoring } from './monitoring';

jest.unmock('./monitoring');
jest.mock('./afterFirstPaint', () => ({ afterFirstPaint: Promise.resolve() }));
jest.mock('@datadog/mobile-react-native', () => ({
  CoreConfiguration: class {},
  TrackingConsent: {},
  DdSdkReactNative: { initialize: async () => {} },
  DdRum: { startResource: jest.fn() },
}));

test('monitoring hears of a request, and not of the signature that opens a stored file', async () => {
  // Kept before the start, which puts a wrapper in its place; the wrapper cuts the address at "?"
  // and calls this one.
  const report = DdRum.startResource;
  await startMonitoring({ clientToken: '', applicationId: '', env: '', version: '', service: '' });
  await DdRum.startResource('1', 'GET', 'https://files/ann.jpg?X-Amz-Signature=abc', {});
  expect(report).toHaveBeenCalledWith('1', 'GET', 'https://files/ann.jpg', {});
});
