/*
 * Sends one file over each kind of fake network and checks both the outcome and how long the
 * transfer may last.
 */
import { phone } from '../../platform/fakePhoneFiles';
import { isUploaded, s3FileUploadBlob } from './upload';

jest.mock('react-native-blob-util', () => jest.requireActual('../../platform/fakePhoneFiles'));

test.each([
  [200, 0, true],
  ['slow', 300, true],
  ['weak', 50, true],
  [403, 0, false],
  ['portal', 0, false],
  ['lost', 0, false],
  ['silent', 60, false],
] as const)(
  'a file sent over a network that answers %s has ended after %i s',
  async (network, s, isStored) => {
    jest.useFakeTimers();
    // The phone knows the file by its decoded name, while the upload is given %20.
    phone.files.set('/my bill.pdf', '');
    phone.network = network;
    const reply = s3FileUploadBlob('https://storage/a.pdf', 'file:///my%20bill.pdf', 'application/pdf');
    await jest.advanceTimersByTimeAsync(s * 1000);
    // Checked before the reply is awaited, so the transfer can't end later than the case allows.
    expect(phone.busy).toBe(0);
    expect(isUploaded(await reply)).toBe(isStored);
    jest.useRealTimers();
  },
);
