import { ofAnyChild } from './replying';
import { loadDay } from '../../features/carejournal/actions/day';
import { acknowledgeNote } from '../../features/carejournal/actions/parentNotes';

export const fetchAllCareJournal = (query: Parameters<typeof loadDay>[0]) => loadDay(query);

export const acknowledgeParentNotes = (noteId: number) =>
  ofAnyChild(children => acknowledgeNote(noteId, children));
