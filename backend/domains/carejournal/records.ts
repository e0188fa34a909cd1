/*
 * Keeps care entries and parent notes in the shared Data, where each record sits under its own id.
 * The two readers scan the whole collection, keep one child's records and sort them as text,
 * newest first, so times need leading zeros and the largest unit first. New entries get their id,
 * defaults and author on the way in. The lists of tags, templates and activity items are fixed,
 * and the records refer to them by number.
 */
import { nextId } from '../../core/query';
import { today } from '../../core/time';
import type { Caller, Data } from '../../core/types';

/** A feed, a diaper change or a nap, as the service writes it. */
export interface CareEntry {
  id: number;
  fk_child: number;
  /** 1 milk, 2 solid food, 3 diaper change, 4 nap. */
  fk_activity_item: number;
  date: string;
  activity_time: string;
  quantity: number | null;
  /** JSON text. */
  details: string;
  is_bulk: boolean;
  remarks: string;
  fk_parent_user: number | null;
  fk_staff_user: number | null;
  updated_by: number | null;
  updated_at: string | null;
}

/** What a teacher asks of the parents. */
export interface ParentNote {
  id: number;
  fk_child: number;
  created_at: string;
  message: string;
  other_notes: string;
  /** JSON text: a list of ids. */
  note_template_ids: string;
  fk_staff_user: number;
  fk_ack_user: number | null;
}

declare module '../../core/types' {
  interface Data {
    careEntries: Record<string, CareEntry>;
    parentNotes: Record<string, ParentNote>;
    /** The ids of a child's tags, by the child's id. */
    childTags: Record<string, number[]>;
  }
}

export const careTags = [
  { id: 1, label: 'Full Day' },
  { id: 2, label: 'No dairy' },
  { id: 3, label: 'Naps early' },
];

export const noteTemplates = [
  { id: 1, description: 'Diapers' },
  { id: 2, description: 'Wet wipes' },
  { id: 3, description: 'Change of clothes' },
  { id: 4, description: 'Milk powder' },
];

export const activityItems = [
  { id: 1, label: 'milk_feed' },
  { id: 2, label: 'solid_feed' },
  { id: 3, label: 'diaper_change' },
  { id: 4, label: 'nap' },
];

const remark = { type: 'string', maxLength: 500 };

/**
 * Keyed by the id in activityItems. A nap, 4, has no schema here, so a lookup for it gives
 * undefined.
 */
export const itemSchemas: Record<string, object> = {
  1: {
    properties: { milk_type: { enum: ['Breast Milk', 'Formula Milk', 'Fresh Milk', 'Packet Milk'] }, remark },
  },
  2: { properties: { type_of_meal: { enum: ['Breakfast', 'Lunch', 'Tea Break', 'Dinner'] }, remark } },
  3: { properties: { remark } },
};

/** The day's entries of a child, newest first. */
export const entriesOf = (data: Data, child: number, day: string) =>
  Object.values(data.careEntries)
    .filter(entry => entry.fk_child === child && entry.date.startsWith(day))
    .sort((a, b) => b.activity_time.localeCompare(a.activity_time));

/**
 * Unlike entriesOf, this takes notes of whatever day.
 */
export const notesOf = (data: Data, child: number) =>
  Object.values(data.parentNotes)
    .filter(note => note.fk_child === child)
    .sort((a, b) => b.created_at.localeCompare(a.created_at));

/**
 * Midnight at a fixed offset, whatever zone the server runs in. The day stays at the front of the
 * text, which is what lets entriesOf match it with startsWith.
 */
export const startOf = (day: string) => `${day}T00:00:00+08:00`;

interface NewEntry {
  date: string;
  child_id: number;
  activity_item: number;
  activity_json: Record<string, any>;
  remarks: string;
}

/**
 * Lifts the time and the quantity out of the details, which are also kept whole as JSON. A meal
 * with serving 1.5 and no amount_of_milk gets quantity 1.5, a diaper change with neither gets
 * null, and an amount of 0 stays 0 because ?? passes over just null and undefined. The caller
 * becomes the parent author, so the staff author is null. The object returned is the stored one,
 * so changing it changes the journal.
 */
export function addEntry({ data, me }: Caller, entry: NewEntry): CareEntry {
  const { activity_json: details } = entry;
  const id = nextId(data.careEntries);
  return (data.careEntries[id] = {
    id,
    fk_child: entry.child_id,
    fk_activity_item: entry.activity_item,
    date: startOf(entry.date),
    activity_time: details.feed_time ?? details.diaper_change_time,
    quantity: details.amount_of_milk ?? details.serving ?? null,
    details: JSON.stringify(details),
    is_bulk: false,
    remarks: entry.remarks,
    fk_parent_user: me.ID,
    fk_staff_user: null,
    updated_by: null,
    updated_at: null,
  });
}

/**
 * A note is open until somebody acknowledges it. ofToday is counted among the open ones: two open
 * notes, one of them from today, give all 2 and ofToday 1.
 */
export const countOpen = (notes: ParentNote[]) => {
  const open = notes.filter(note => !note.fk_ack_user);
  return { all: open.length, ofToday: open.filter(note => note.created_at.startsWith(today())).length };
};
