/*
 * Lets a signed-in person change the password, phone number and registered devices. A phone change
 * takes two steps: the new number waits in `data.oneTimeCodes` under the person's id, and reaches
 * the person only when the matching code comes back. Resolvers write straight into the shared
 * world, so their changes show in later requests.
 */
import { randomInt } from 'node:crypto';
import { refusal } from '../../core/auth';
import type { Caller, Domain } from '../../core/types';

const typeDefs = `
  enum DevicePlatform { mobile web }
  enum DeviceOperatingSystem { ios android }
  input UserDeviceInput {
    deviceID: String!, version: String!, platform: DevicePlatform!, operatingSystem: DeviceOperatingSystem
    apnToken: NullString
  }
  type Mutation {
    forgetPassword(email: String!): Boolean
    changePassword(oldPassword: String!, newPassword: String!): Boolean
    changePrimaryPhone(countryCode: String!, phoneNumber: String!): Boolean
    sendOTP(userId: Int!): Boolean
    validateOTP(userId: Int!, otpReceived: String!): Boolean
    addOrUpdateUserDevice(device: UserDeviceInput!): Boolean
    removeUserDevice(userId: Int!, deviceId: String!): Boolean
  }
`;

/**
 * Padding keeps six digits: 42 becomes `000042`.
 */
const newCode = () => String(randomInt(1_000_000)).padStart(6, '0');

function forgetPassword(_: unknown, { email }: any, { data }: Caller) {
  // Only the input is trimmed and lowercased, so a stored address matches only if it is in that
  // form.
  if (!Object.values(data.people).some(person => person.email === email.trim().toLowerCase()))
    throw refusal('This user does not exist.');
  return true;
}

function changePassword(_: unknown, { oldPassword, newPassword }: any, { me }: Caller) {
  // The old password is checked first, so a wrong one is reported even when both values are equal.
  if (me.password !== oldPassword) throw refusal('incorrect password');
  if (newPassword === oldPassword) throw refusal('Invalid values provided, values need not to be the same');
  me.password = newPassword;
  return true;
}

/** The number changes once the code that was sent to it comes back. */
function changePrimaryPhone(_: unknown, { countryCode, phoneNumber }: any, { data, me }: Caller) {
  // One change waits per person; a second request replaces the first, number and code alike.
  data.oneTimeCodes[me.ID] = { code: newCode(), countryCode, phoneNumber };
  return true;
}

function sendOTP(_: unknown, { userId }: any, { data, me }: Caller) {
  const waiting = userId === me.ID && data.oneTimeCodes[me.ID];
  // Only the code is renewed and the waiting number stays; with nothing waiting the answer is
  // false, not an error.
  if (waiting) waiting.code = newCode();
  return Boolean(waiting);
}

function validateOTP(_: unknown, { userId, otpReceived }: any, { data, me }: Caller) {
  const waiting = data.oneTimeCodes[me.ID];
  // A foreign id, no waiting change and a wrong code all get the same refusal.
  if (userId !== me.ID || !waiting || waiting.code !== otpReceived) throw refusal('Invalid OTP');
  me.mobilePhone = waiting.phoneNumber;
  me.mobilePhoneCountryCode = waiting.countryCode;
  // Removing the entry makes the code good for one use.
  delete data.oneTimeCodes[me.ID];
  return true;
}

function addOrUpdateUserDevice(_: unknown, { device }: any, { data, me }: Caller) {
  data.devices[device.deviceID] = { ...device, user: me.ID };
  return true;
}

function removeUserDevice(_: unknown, { userId, deviceId }: any, { data, me }: Caller) {
  // An unknown device gives undefined here, which never equals the id, so the answer is false.
  const known = userId === me.ID && data.devices[deviceId]?.user === me.ID;
  if (known) delete data.devices[deviceId];
  return known;
}

const domain: Domain = {
  typeDefs,
  open: ['forgetPassword'],
  resolvers: {
    Mutation: {
      forgetPassword,
      changePassword,
      changePrimaryPhone,
      sendOTP,
      validateOTP,
      addOrUpdateUserDevice,
      removeUserDevice,
    },
  },
  // Both records must exist before a resolver runs, as the resolvers index into them directly.
  seed(data) {
    // By the user's id: the code on its way to a new phone number.
    data.oneTimeCodes = {};
    // By push token.
    data.devices = {};
  },
};
export default domain;
