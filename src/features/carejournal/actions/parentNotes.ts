/*
 * Reads the teachers' notes to parents page by page and tells the service when one has been read.
 * A page is filled in with the names of staff and the templates its notes refer to before it goes
 * into the store. Acknowledging shares the same page reader, to find out what became of a request
 * whose answer was lost.
 */
import { askService, sendChange } from '../../../core/ask';
import type { Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { ofCareJournal, requestBaseCJ, SERVICE_ENDPOINT_CJ } from '../endpoints';
import { mapUserDataToNotesData, templateIdsOf } from '../replies';
import { parentNotesLoaded } from '../slices';
import type { ParentNote, ParentNotes } from '../types';
import { fetchStaffUsers } from './staff';

export const NOTES_PER_PAGE = 50;

type Page = Omit<ParentNotes, 'notes'> & { notes: ParentNote[] };

/**
 * Newest notes come first. The nested list is flattened to `notes`, and is empty when the reply
 * has none, which is how a search knows that it is past the last page.
 */
async function readPage(child_id: number, page = 1, perPage = NOTES_PER_PAGE): Promise<Page> {
  const { data } = await requestBaseCJ().post<ParentNotes>(
    `${SERVICE_ENDPOINT_CJ.FETCH_ALL_PARENT_NOTES}?sort=-created_at&page=${page}&perPage=${perPage}`,
    { child_id, today_unack_count_flag: true },
  );
  return { ...data, notes: data?.notes?.data ?? [] };
}

/** Fetches a page of what the teachers ask for into the store; resolves to its notes. */
export const fetchAllParentNotes =
  (childId: number, page = 1, perPage = NOTES_PER_PAGE): Thunk<Promise<ParentNote[] | undefined>> =>
  async dispatch => {
    const request = startRequest('parentNotes', { child: childId }, page);
    const value = await askService<ParentNotes>(dispatch, {
      ...ofCareJournal,
      name: 'fetchAllParentNotes',
      async ms() {
        const {
          notes,
          unacknowledged_data = {},
          today_unack_count = 0,
        } = await readPage(childId, page, perPage);
        // Notes often share templates and writers, so the ids are gathered without repeats: [7, 3]
        // and [7] ask for 7 and 3.
        const note_template_ids = [...new Set(notes.flatMap(templateIdsOf))];
        const staff = new Set(notes.flatMap(({ fk_staff_user }) => fk_staff_user ?? []));
        // Neither lookup needs the other, so they run together; if one fails, the page fails with
        // it.
        const [templates, staffUsers] = await Promise.all([
          requestBaseCJ().post(SERVICE_ENDPOINT_CJ.NOTES_TEMPLATE_BY_IDS, { note_template_ids }),
          fetchStaffUsers([...staff]),
        ]);
        const data = mapUserDataToNotesData(notes, staffUsers, templates.data?.data ?? []);
        // `totalCount` is the number of notes on this page, not on all pages.
        return { notes: { totalCount: notes.length, data }, unacknowledged_data, today_unack_count, page };
      },
    });
    if (value) dispatch(parentNotesLoaded({ value, request }));
    return value?.notes?.data;
  };

/**
 * Tells the teachers that a parent has read their note about one of these `children`. Resolves to what the service says
 * to that.
 */
export const acknowledgeNote =
  (noteId: number, children: number[]): Thunk<Promise<object | undefined>> =>
  async dispatch => {
    const { done } = await sendChange<object>(dispatch, {
      ...ofCareJournal,
      name: 'acknowledgeParentNotes',
      identity: noteId,
      async ms() {
        const path = SERVICE_ENDPOINT_CJ.ACKNOWLEDGE_PARENT_NOTES;
        // An empty body still becomes an object, because callers take a truthy result as success.
        return (await requestBaseCJ().post(path, { note_id: noteId })).data || {};
      },
      async findOut() {
        for (const child of children) {
          // The note may be old, so the search goes on until it is found or a page comes back
          // empty. A short page doesn't end it.
          for (let page = 1; ; page++) {
            const { notes } = await readPage(child, page);
            const note = notes.find(({ id }) => id === noteId);
            // Finding the note settles the matter for the other children too: with a reader it
            // counts as done, without one as not done.
            if (note) return note.fk_ack_user ? {} : undefined;
            // Leaves this child's pages and goes on with the next child.
            if (!notes.length) break;
          }
        }
      },
    });
    return done;
  };

/** The same; says whether they know. */
export const acknowledgeParentNotes =
  (noteId: number, childId: number): Thunk<Promise<boolean>> =>
  async dispatch =>
    !!(await dispatch(acknowledgeNote(noteId, [childId])));
