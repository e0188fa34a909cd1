import { checkIfJson, getFullName } from '../../core/text';
import { now } from '../../core/dates';
import { DATE_FORMAT_IS } from '../../core/constants/app';
import type {
  ActivityDetails,
  ActivityGroup,
  CareJournalActivity,
  NoteTemplate,
  ParentNote,
  StaffUser,
} from './types';

/** A day's groups as the service answers them: by the kind of activity. */
export const getActivityData = (groups: Record<string, ActivityGroup> = {}) => ({
  milkData: groups[1] ?? {},
  solidData: groups[2] ?? {},
  diaperData: groups[3] ?? {},
  napData: groups[4] ?? {},
});

export const fetchCJUserNames = (staff: Record<string, unknown> = {}) => Object.keys(staff).map(Number);

export const transformStaffUserData = (body?: { data?: Record<string, { data?: any[] }> }): StaffUser[] =>
  Object.values(body?.data ?? {}).flatMap(({ data = [] }) =>
    data.map(({ staff, user }) => ({
      display_name: staff?.display_name,
      staff_id: staff?.id,
      user_id: user?.id,
      firstname: user?.firstname,
      lastname: user?.lastname,
    })),
  );

export const staffName = (staff: StaffUser[] = [], user?: number) => {
  const found = user && staff.find(({ user_id }) => user_id === user);
  return found ? getFullName(found.firstname, found.lastname, found.display_name) : '';
};

/** One that can't be read asks for nothing. */
export const templateIdsOf = ({ note_template_ids }: ParentNote): number[] => {
  const ids = checkIfJson(note_template_ids);
  return Array.isArray(ids) ? ids : [];
};

/** The notes with their senders' names and what they ask for. */
export const mapUserDataToNotesData = (
  notes: ParentNote[],
  staff: StaffUser[],
  templates: NoteTemplate[],
): ParentNote[] =>
  notes.map(note => {
    const replenishItems = templateIdsOf(note).flatMap(id => templates.find(item => item.id === id) ?? []);
    return {
      ...note,
      createdUserName: staffName(staff, note.fk_staff_user),
      ...(replenishItems.length && { replenishItems }),
    };
  });

/** An entry whose details can't be read is shown without any. */
export const detailsOf = ({ details }: CareJournalActivity): ActivityDetails => checkIfJson(details) || {};

/**
 * What a parent has recorded of this kind today, for this child if one is named: there can be one a day. The day is the
 * one written in the entry, whatever zone it names.
 */
export const findParentEntry = ({ data = [] }: ActivityGroup = {}, child?: number) =>
  data.find(
    ({ fk_parent_user, fk_child, date }) =>
      fk_parent_user &&
      (child === undefined || fk_child === child) &&
      date?.slice(0, 10) === now().format(DATE_FORMAT_IS),
  );

export const checkIfActivityAlreadyCreatedByParent = (group?: ActivityGroup, child?: number) =>
  !!findParentEntry(group, child);
