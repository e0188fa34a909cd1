/*
 * Sends two older leave operations through the store and looks at what they leave in its state.
 * The stub hands out its two answers in turn, so the cancellation has to be dispatched before the
 * application that is refused.
 */
import { setAuthToken } from '../../core/storage';
import { common } from '../../i18n/tables/en/common';
import { installTexts } from '../../i18n/t';
import { store } from '../../state/store';
import { applyChildLeave, cancelChildLeave } from './olderLeave';

test('an older operation keeps the whole answer; a refused application tells of it in an alert', async () => {
  const answer = { data: { cancelAndSliceLeaves: { totalCount: 1 } } };
  const answers = [answer, { errors: [{ message: 'no quota' }] }];
  globalThis.fetch = (async () => new Response(JSON.stringify(answers.shift()))) as typeof fetch;
  await setAuthToken('token');
  // The alert takes its title from `t`, so the texts must be there before the application is
  // dispatched.
  installTexts({ common });
  await store.dispatch(cancelChildLeave({ id: 1, forChild: true, partition: '2024-03-05' }));
  expect(store.getState().cancelChildLeave).toEqual({ data: answer, error: null });

  const days = { from: '2024-03-05', to: '2024-03-05' };
  await store.dispatch(applyChildLeave({ IDChild: 1, ...days, leaveTypeCode: 'sick', remark: '' }));
  expect(store.getState().customAlert).toMatchObject({
    isVisible: true,
    customAlertParam: { title: 'Updates Unsuccessful' },
  });
});
