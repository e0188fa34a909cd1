/*
 * Plays a service that loses the acknowledgement but still lists the notes, to check that the
 * outcome is then looked up.
 */
import { store } from '../../../state/store';
import { acknowledgeParentNotes } from './parentNotes';

test('a request that was read long after it came is found, though the answer is lost and newer ones fill a page', async () => {
  // Note 3 is on the second page and has a reader.
  const pages = [[{ id: 1 }, { id: 2 }], [{ id: 3, fk_ack_user: 101 }], []];
  global.fetch = (async (address: string) => {
    const page = new URL(address).searchParams.get('page');
    // The acknowledgement carries no page number and fails here.
    if (!page) throw new TypeError('Network request failed');
    return new Response(JSON.stringify({ notes: { data: pages[Number(page) - 1] } }));
  }) as typeof fetch;
  expect(await store.dispatch(acknowledgeParentNotes(3, 1))).toBe(true);
});
