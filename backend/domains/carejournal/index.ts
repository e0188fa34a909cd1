/*
 * Serves the care journal over REST: a child's daily entries, tags and parents' notes, plus the
 * lists that describe them. Handlers that touch a child's data take the caller set by the server
 * and narrow the request to that caller's own children before reading or writing. The records live
 * in the shared world, and replies are mostly lists with a count, often keyed by id.
 */
import { listOf, mapBy, paged } from '../../core/query';
import type { App, Caller, Data, Domain } from '../../core/types';
import { ownChildren } from '../children/relations';
import { teachers } from '../feed/posts';
import {
  activityItems,
  addEntry,
  careTags,
  type CareEntry,
  countOpen,
  entriesOf,
  itemSchemas,
  notesOf,
  noteTemplates,
} from './records';
import { seedCareJournal } from './seed';

const base = '/care-journal/v1';
const refused = { error: 'The care journal is not available for this child.' };

/**
 * The staff id is the user id plus 1000, so user 7 appears as staff 1007. Ids that match no
 * teacher are left out.
 */
const staffRecords = (ids: number[]) =>
  teachers
    .filter(({ ID }) => ids.includes(ID))
    .map(({ ID, displayName, firstname, lastname }) => ({
      staff: { id: ID + 1000, display_name: displayName },
      user: { id: ID, firstname, lastname },
    }));

/** Entries by the kind of activity, with whoever wrote them. */
function dayOf(data: Data, child: number, entries: CareEntry[]) {
  // Entries of kinds 3, 3 and 5 give two lists, keyed `3` with a count of 2 and `5` with a count
  // of 1.
  const kinds = [...new Set(entries.map(entry => entry.fk_activity_item))];
  // Writer and last editor are gathered together; nulls and duplicates are dropped below.
  const staff = entries.flatMap(({ fk_staff_user, updated_by }) => [fk_staff_user, updated_by]);
  const parents = new Set(entries.map(entry => entry.fk_parent_user));
  return {
    data: {
      [child]: mapBy(kinds, kind => listOf(entries.filter(entry => entry.fk_activity_item === kind))),
    },
    staff_user: mapBy([...new Set(staff.filter(id => id !== null))], id => ({ id })),
    created_by_users: listOf(
      Object.values(data.people)
        .filter(({ ID }) => parents.has(ID))
        .map(({ ID, firstname, lastname }) => ({ id: ID, firstname, lastname })),
    ),
  };
}

const isOwn = (caller: Caller, child: number) => ownChildren(caller, [child]).length > 0;

function routes(app: App) {
  app.post(`${base}/activities/cj-child-activities/search`, async c => {
    const caller = c.get('caller');
    const { child_list, date } = await c.req.json();
    // Only the first child of the list is looked up.
    const child = Number(child_list?.[0]);
    if (!isOwn(caller, child)) return c.json(refused, 400);
    return c.json(dayOf(caller.data, child, entriesOf(caller.data, child, date)));
  });

  app.post(`${base}/activities/cj-child-activities`, async c => {
    const caller = c.get('caller');
    const entry = await c.req.json();
    // Checked before `addEntry`, so nothing is stored for a refused child.
    if (!isOwn(caller, entry.child_id)) return c.json(refused, 400);
    return c.json({ id: addEntry(caller, entry).id });
  });

  app.get(`${base}/activity-items/`, c => c.json(listOf(activityItems)));

  app.post(`${base}/activity-items/schema-by-ids`, async c => {
    const { activity_ids } = await c.req.json();
    // Ids without a schema are left out of the answer instead of failing the request.
    const known = activity_ids.filter((id: number) => itemSchemas[id]);
    // Each schema travels as JSON text inside the JSON answer, so a reader has to parse it a
    // second time.
    return c.json({
      data: mapBy<number, object>(known, id => listOf([{ id, schema: JSON.stringify(itemSchemas[id]) }])),
    });
  });

  app.get(`${base}/child-tag/tags`, c => c.json(listOf(careTags)));

  app.post(`${base}/child-tag/get-by-child-ids`, async c => {
    const caller = c.get('caller');
    const { child_ids } = await c.req.json();
    // Children of others are dropped silently here, where the activity routes refuse the whole
    // request.
    const ids = ownChildren(caller, child_ids).map(({ ID }) => ID);
    return c.json({
      data: mapBy(ids, id => listOf((caller.data.childTags[id] ?? []).map(fk_tag => ({ fk_tag })))),
    });
  });

  app.post(`${base}/parents-notes/get-by-child-ids`, async c => {
    const caller = c.get('caller');
    const { child_id } = await c.req.json();
    // A child of someone else looks like one without notes.
    const notes = isOwn(caller, child_id) ? notesOf(caller.data, child_id) : [];
    // Counted over the full list before paging, so the totals don't depend on the page asked for.
    const { all, ofToday } = countOpen(notes);
    // Paging comes from the URL: `?page=2&perPage=10` gives notes 11 to 20, and without either all
    // are returned.
    return c.json({
      notes: paged(notes, c.req.query()),
      unacknowledged_data: { unack_note_count: all },
      today_unack_count: ofToday,
    });
  });

  app.post(`${base}/parents-notes/acknowledge`, async c => {
    const caller = c.get('caller');
    const { note_id } = await c.req.json();
    const note = caller.data.parentNotes[note_id];
    // A missing note and another family's note get the same answer.
    if (!note || !isOwn(caller, note.fk_child)) return c.json({ error: 'There is no such request.' }, 400);
    // The first acknowledgement stays; a repeat by another parent changes nothing and still
    // succeeds.
    note.fk_ack_user ??= caller.me.ID;
    return c.json({ id: note.id });
  });

  app.post(`${base}/note-template/by-ids`, async c => {
    const { note_template_ids } = await c.req.json();
    return c.json(listOf(noteTemplates.filter(({ id }) => note_template_ids.includes(id))));
  });

  // Outside `base`, but the path still fits `/:service/v1`, so the server's sign-in check covers
  // it.
  app.post('/user/v1/staff/staff-user-by-user-ids', async c => {
    const { user_ids } = await c.req.json();
    // Every requested id gets its own list, which is empty when no teacher has that id.
    return c.json({ data: mapBy<number, object>(user_ids, id => listOf(staffRecords([id]))) });
  });
}

const domain: Domain = { routes, seed: seedCareJournal };
export default domain;
