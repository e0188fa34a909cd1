import type { Thunk } from '../../core/types';
import { activeChild } from '../../state/selectors';
import { loadDay } from './actions/day';
import { acknowledgeNote } from './actions/parentNotes';

export const fetchAllCareJournal = (query: Parameters<typeof loadDay>[0]) => loadDay(query);

export const acknowledgeParentNotes =
  (noteId: number): Thunk<Promise<object | undefined>> =>
  (dispatch, getState) =>
    dispatch(acknowledgeNote(noteId, activeChild(getState()) || undefined));
