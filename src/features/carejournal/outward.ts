/*
 * Passes a day query straight to loadDay, and acknowledges a note with the children that
 * ofAnyChild supplies.
 */
import { ofAnyChild } from '../../core/outward';
import { loadDay } from './actions/day';
import { acknowledgeNote } from './actions/parentNotes';

export const fetchAllCareJournal = (query: Parameters<typeof loadDay>[0]) => loadDay(query);

export const acknowledgeParentNotes = (noteId: number) =>
  ofAnyChild(children => acknowledgeNote(noteId, children));
