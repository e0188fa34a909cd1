/*
 * Fills the care journal with sample entries for today and yesterday, notes to the parents, tags
 * and a flag. Two small builders supply the defaults, so that each record states just what sets it
 * apart, and byId turns the finished lists into the keyed form that Data uses. Days are counted
 * back from the present day, so the journal has something for today whenever it is seeded. The
 * three collections are replaced whole, while the flag is set on data.flags, which must exist by
 * then.
 */
import { dayFromToday, dayText, timeText, today } from '../../core/time';
import type { Data } from '../../core/types';
import { type CareEntry, type ParentNote, startOf } from './records';

/**
 * The first two are ids of children.
 */
const [ANN, BEN] = [1, 2];
/**
 * These go into the staff fields.
 */
const [JOY, ARUN] = [501, 502];
/**
 * This one goes into the parent fields.
 */
const JUN = 102;

/**
 * Ids follow the place in the list, from 1, so a record put in the middle shifts the ids of those
 * after it. The key and the id field agree as long as the record brings no id of its own, since
 * the spread comes last.
 */
const byId = <T extends object>(records: T[]) =>
  Object.fromEntries(records.map((record, index) => [index + 1, { id: index + 1, ...record }]));

/**
 * The activity and its time must be given, the rest may be left out. The detail is a plain object
 * here and becomes the JSON text in details.
 */
type Given = Pick<CareEntry, 'fk_activity_item' | 'activity_time'> &
  Partial<CareEntry> & { detail: Record<string, unknown> };

/**
 * Takes detail out of the rest, so that it lands in the entry only as JSON. An entry with a parent
 * author gets no staff author; otherwise a default one is filled in. What is given is spread last
 * and wins over these defaults, so a stated fk_staff_user replaces the default.
 */
const entry = (date: string, { detail, ...given }: Given) => ({
  fk_child: ANN,
  date: startOf(date),
  quantity: null,
  details: JSON.stringify(detail),
  is_bulk: false,
  remarks: '',
  fk_parent_user: null,
  fk_staff_user: given.fk_parent_user ? null : JOY,
  updated_by: null,
  updated_at: null,
  ...given,
});

/**
 * Joins day and clock with a space, the day first, so that notes sort by time when compared as
 * text.
 */
const note = (daysAgo: number, clock: string, given: Partial<ParentNote>) => ({
  fk_child: ANN,
  created_at: `${dayText(dayFromToday(-daysAgo))} ${clock}`,
  message: '',
  other_notes: '',
  note_template_ids: '[]',
  fk_staff_user: JOY,
  fk_ack_user: null,
  ...given,
});

export function seedCareJournal(data: Data) {
  const [now, yesterday] = [today(), dayText(dayFromToday(-1))];
  // The order here sets the ids and not the times: the 07:10 meal comes after the 12:00 one, and
  // entriesOf sorts them on reading.
  data.careEntries = byId([
    entry(now, {
      fk_activity_item: 1,
      activity_time: '10:15:00',
      quantity: 120,
      detail: { feed_time: '10:15:00', amount_of_milk: 120, milk_type: 2 },
      updated_by: ARUN,
      updated_at: timeText(new Date(dayFromToday(0).setHours(10, 40))),
    }),
    entry(now, {
      fk_activity_item: 2,
      activity_time: '12:00:00',
      is_bulk: true,
      detail: { feed_time: '12:00:00', type_of_meal: 2 },
    }),
    entry(now, {
      fk_activity_item: 2,
      activity_time: '07:10:00',
      quantity: 1.5,
      fk_parent_user: JUN,
      remarks: 'Porridge with banana.',
      detail: { feed_time: '07:10:00', type_of_meal: 1, serving: 1.5 },
    }),
    entry(now, {
      fk_activity_item: 3,
      activity_time: '11:30:00',
      detail: {
        diaper_change_time: '11:30:00',
        reason_for_change: 1,
        change_details: 2,
        wet_details: { wet_reason: [2, 1] },
      },
      remarks:
        'A little red on the left side. We washed it with warm water, left it to dry and put on some of the cream from the bag. Please bring a new tube.',
    }),
    entry(now, {
      fk_activity_item: 4,
      activity_time: '13:00:00',
      detail: { nap_start_time: '13:00:00', nap_end_time: '14:20:00' },
    }),
    entry(yesterday, {
      fk_activity_item: 3,
      activity_time: '15:45:00',
      detail: {
        diaper_change_time: '15:45:00',
        reason_for_change: 2,
        change_details: 3,
        poo_details: { consistency: 1, colour: 3 },
      },
    }),
    entry(yesterday, {
      fk_child: BEN,
      fk_activity_item: 1,
      activity_time: '09:30:00',
      quantity: 90,
      fk_staff_user: ARUN,
      detail: { feed_time: '09:30:00', amount_of_milk: 90, milk_type: 1 },
    }),
  ]);
  // The first two notes are open and the third is acknowledged, so countOpen finds two. The
  // template ids are JSON text that points into noteTemplates.
  data.parentNotes = byId([
    note(0, '08:40:00', {
      message: 'Ann is running low. Could you bring some more tomorrow?',
      note_template_ids: '[1,2]',
      other_notes: 'A new tube of cream',
    }),
    note(1, '17:05:00', {
      message: 'We are going to the garden on Friday.',
      note_template_ids: '[3]',
      fk_staff_user: ARUN,
    }),
    note(6, '16:30:00', { message: 'Thank you for the picture books!', fk_ack_user: JUN }),
  ]);
  // The numbers are ids from careTags: the first child has 'Full Day' and 'No dairy', the second
  // just 'Full Day'.
  data.childTags = { [ANN]: [1, 2], [BEN]: [1] };
  data.flags.care_journal_parent_enabled_FE = 'on';
}
