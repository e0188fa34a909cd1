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

interface ActivityGroup {
  data?: CareJournalActivity[];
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
}

/** An entry of a list of choices. */
export interface Choice {
  id: number;
  label?: string;
  name?: string;
  value?: string;
}
