/*
 * Runs the feed hook against the real store with a faked `fetch`, to check which pages are asked
 * for after a reload in which one of the two lists failed. The steps depend on their order: load,
 * filter, page on, reload with a failure, then page on twice.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { activeChildFound } from '../../../state/coreSlices';
import { store } from '../../../state/store';
import { childListSet } from '../../auth/slices';
import { useHomeFeed } from './useHomeFeed';

jest.mock('../useMediaService', () => ({ useMediaService: () => ({}) }));
jest.mock('../../messages/actions/announcement', () => ({ getCurrentSystemAnnouncement: () => () => {} }));
// The school that has taken observations over.
jest.mock('../../../core/storage', () => ({
  ...jest.requireActual('../../../core/storage'),
  getSchoolId: async () => 2,
}));

test('a feed of two lists leaves no page out when only one of them has begun anew', async () => {
  const pages: number[] = [];
  // While this is false, requests for the migrated list get a 500, and the other list still
  // answers.
  let hasFormer = true;
  global.fetch = (async (path: string) => {
    if (path.includes('migrated') && !hasFormer) return new Response('{}', { status: 500 });
    if (!path.includes('get-home-feed-v2')) return new Response('{"data":[]}');
    pages.push(Number(/[?&]page=(\d+)/.exec(path)?.[1]));
    // The page number doubles as the ID of its single post, so different pages bring different
    // posts.
    return new Response(JSON.stringify({ data: [{ id: pages.at(-1) }] }));
  }) as typeof fetch;
  const relation: any = { child: { ID: 1, currentClass: { class: { ID: 21 } } } };
  store.dispatch(childListSet({ value: [relation] }));
  store.dispatch(activeChildFound({ value: { data: 1, error: null } }));
  const { result } = renderHook(useHomeFeed, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await waitFor(() => expect(result.current.state).toBe('known'));
  act(() => result.current.onSubmitFilter({ activityType: [], fromDate: '01 Jan 2024', toDate: '' }));
  await waitFor(() => expect(result.current.state).toBe('known'));
  await act(() => result.current.loadMore());

  // Emptied in place, because the fake `fetch` holds this same array. Pages fetched before the
  // reload no longer count.
  pages.length = 0;
  hasFormer = false;
  await act(() => result.current.reload());
  hasFormer = true;
  for (let times = 0; times < 2; times++) await act(() => result.current.loadMore());
  // The reload asks for page 1 and is left partial, so the first `loadMore` asks for page 1 again.
  // With both lists begun anew, the second one goes on to page 2.
  expect(pages).toEqual([1, 1, 2]);
});
