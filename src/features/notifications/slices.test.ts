import { notificationsLoaded, notificationSlices } from './slices';

test('what was looked for in vain behind a short list is not looked for at the next visit', () => {
  const { initial, on } = notificationSlices.notification;
  const come = (held: typeof initial, page: number, ...IDs: number[]) => {
    const value = { data: { getNotifications: { data: IDs.map(ID => ({ ID })) } } };
    const action = notificationsLoaded({ value, reqParam: { page } } as never);
    return on[action.type](held, action);
  };
  const first = come(come(come(initial, 1, 3, 2), 2), 3);
  expect(first.notificationList?.emptyResponseCount).toBe(2);
  expect(come(first, 1, 4, 3, 2).notificationList?.emptyResponseCount).toBe(2);
  // So is a page that only repeats what is there, as those do whose last entry has no date.
  expect(come(first, 4, 3, 2).notificationList?.emptyResponseCount).toBe(3);
  // The list begins later now, and there is something behind it.
  expect(come(first, 1, 5, 4, 3).notificationList?.emptyResponseCount).toBe(0);
});
