/*
 * Passes a message through the real `showNotification`, catches what reaches the package and gives
 * that to the package's own validator, so that a refusal shows without a phone.
 */
import notifee from 'react-native-notify-kit';
import { showNotification } from './localNotifications';

jest.unmock('./localNotifications');
// The real Android constants stay, since `showNotification` reads its importance and style from
// them.
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  ...jest.requireActual('react-native-notify-kit/dist/types/NotificationAndroid'),
  EventType: {},
  default: { createChannel: async ({ id }: any) => id, displayNotification: jest.fn(async () => {}) },
}));

const { default: validate } = jest.requireActual(
  'react-native-notify-kit/dist/validators/validateNotification',
);

test.each(['Ann has a fever', ''])('the package takes a message that says "%s"', async body => {
  const channel = { id: 'sendbird', name: 'Chat' };
  await showNotification({ id: '1', title: 'Miss Lim', body, data: {}, channel });
  // Takes the latest call, as earlier cases may have left theirs.
  const [[shown]] = jest.mocked(notifee.displayNotification).mock.calls.slice(-1);
  expect(validate(shown)).toMatchObject({ title: 'Miss Lim', body });
});
