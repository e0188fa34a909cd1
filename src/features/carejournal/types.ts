import type { Owner } from '../../core/action';
import type { Known } from '../../core/types';

export type CareJournalActivity = { id: number } & Known<{
  fk_child: number;
  /** 1 milk, 2 solid food, 3 diaper change, 4 nap. */
  fk_activity_item: number;
  date: string;
  /** "HH:mm:ss" */
  activity_time: string;
  /** Millilitres of milk, or servings. */
  quantity: number;
  /** JSON; its members depend on the kind of activity. */
  details: string;
  is_bulk: boolean;
  remarks: string;
  fk_parent_user: number;
  fk_staff_user: number;
  updated_by: number;
  updated_at: string;
}>;

/** What the parent records, and what `details` holds as text. Times are "HH:mm:ss". */
export interface ActivityDetails {
  feed_time?: string;
  amount_of_milk?: number;
  /** Ids of the lists in `options.ts`, as are those below. */
  milk_type?: number;
  type_of_meal?: number;
  serving?: number;
  diaper_change_time?: string;
  reason_for_change?: number;
  change_details?: number;
  wet_details?: { wet_reason?: number[] | null } | null;
  /** Places in their lists, counted from 1. */
  poo_details?: { consistency?: number | null; colour?: number | null } | null;
  nap_start_time?: string;
  nap_end_time?: string;
  next_due?: string;
}

/** A day's entries of one kind, newest first. */
export interface ActivityGroup {
  data?: CareJournalActivity[];
}

export interface CareJournalActivityInput {
  date: string;
  child_id: number;
  activity_item: number;
  activity_json: ActivityDetails;
  remarks: string;
  centre_id: number;
  class_id: number | string;
  level_id: number;
}

export type CheckInOut = Known<{ type_string: string; status_string: string }>;

export type ActivityItemSchema = Known<{
  properties: Known<{
    milk_type: { enum?: string[] };
    type_of_meal: { enum?: string[] };
    remark: { maxLength?: number };
  }>;
}>;

export interface DropdownOption {
  id: number;
  name: string;
  value: string | number;
}

export type StaffUser = Known<{
  display_name: string;
  staff_id: number;
  user_id: number;
  firstname: string;
  lastname: string;
}>;

export interface CareJournalActivities {
  milkData?: ActivityGroup;
  solidData?: ActivityGroup;
  diaperData?: ActivityGroup;
  napData?: ActivityGroup;
  /** The parents who made entries. */
  createdUsers?: { data?: Known<{ id: number; firstname: string; lastname: string }>[] } | null;
  staffUsers?: StaffUser[];
  owner?: Owner;
}

/** What a teacher asks of the parent. */
export type ParentNote = { id: number } & Known<{
  created_at: string;
  message: string;
  other_notes: string;
  /** JSON: ids of `NoteTemplate`. */
  note_template_ids: string;
  fk_staff_user: number;
  /** Set once a parent has acknowledged the note. */
  fk_ack_user: number;
  createdUserName: string;
  replenishItems: NoteTemplate[];
}>;

export interface NoteTemplate {
  id: number;
  description: string;
}

export interface ParentNotes {
  page?: number;
  notes?: { totalCount?: number; data?: ParentNote[] };
  unacknowledged_data?: { unack_note_count?: number };
  today_unack_count?: number;
  owner?: Owner;
}

/** What a child's care has to heed. */
export type ChildTag = { id: number } & Known<{ label: string }>;

export type ActivityItem = { id: number | string } & Known<{ label: string; value: number }>;
