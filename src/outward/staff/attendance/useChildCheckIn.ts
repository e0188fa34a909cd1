/*
 * Holds the state of the form for checking a child in or out and gives its view the values,
 * messages and handlers it needs. Choosing a child clears the guardian and asks for that child's
 * relations, from which a guardian is then picked. `missingFields` decides both whether submitting
 * is disabled and which fields show a message. Submitting closes the form and saves the entries
 * with a timestamp.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useOwned } from '../parts/useOwned';
import type { ChildCheckInProps } from './ChildCheckIn';
import { missingFields, momentOf, type CheckInForm } from './checkInForm';
import type { SearchableSelectOption } from '../parts/SearchableSelect';
import { useSave } from '../parts/useSave';

export function useChildCheckIn(props: ChildCheckInProps) {
  const [form, setForm] = useState<CheckInForm>({ remarks: '' });
  // Stays undefined until a day is chosen; `momentOf` then falls back to today.
  const [selectedDate, setSelectedDate] = useState<string>();
  const [guardianSearchParam, setGuardianSearchParam] = useState('');
  // An untouched form asks for nothing yet.
  const [isChecked, setChecked] = useState(false);
  const missing = missingFields(form);

  // Merges into the latest state, so two changes in a row don't undo each other.
  const change = (part: Partial<CheckInForm>) => setForm(before => ({ ...before, ...part }));
  // For input by the user that should bring up the messages. Searching and removing go through
  // `change`, which leaves them as they are.
  const enter = (part: Partial<CheckInForm>) => {
    change(part);
    setChecked(true);
  };

  const childId = form.selectedChild?.ID;
  const guardians = useOwned(childId, props.options);
  // An effect event sees the current props without being a dependency, so a new
  // `getChildRelations` function on a render doesn't ask again.
  const askRelations = useEffectEvent(() => {
    if (childId) void props.getChildRelations(childId);
  });
  // Runs again when the child's ID changes; without a child nothing is asked.
  useEffect(() => askRelations(), [childId]);

  const [save, isSaving] = useSave(props.childCheckIn, props.visible);

  return {
    form,
    selectedDate,
    isCheckInOutDisabled: missing.length > 0 || isSaving,
    messageOf: (field: keyof CheckInForm) =>
      isChecked && missing.includes(field) ? props.translate('common.fieldIsRequired') : '',
    guardians: (guardians ?? []).filter(({ name }) =>
      (name ?? '').toLowerCase().includes(guardianSearchParam.toLowerCase()),
    ),

    handleSelectChild(child: SearchableSelectOption) {
      if (!child.value || !child.name) return;
      // The guardian was picked for the child before, so it must not carry over to this one.
      enter({ selectedChild: child, selectedGuardian: undefined });
      props.handleChange?.(child);
    },
    onChildSearch(text: string) {
      change({ selectedGuardian: undefined });
      void props.handleChildSearch(text);
    },
    handleChildRemove: () => change({ selectedChild: undefined, selectedGuardian: undefined }),

    handleSelectGuardian(guardian: SearchableSelectOption) {
      if (!guardian.name) return;
      enter({ selectedGuardian: guardian });
      // Clearing the search brings back the full list, since an empty text is part of any name.
      setGuardianSearchParam('');
      props.handleChange?.(guardian);
    },
    handleGuardianSearch: (text?: string) => setGuardianSearchParam((text ?? '').trim()),
    handleGuardianRemove: () => change({ selectedGuardian: undefined }),

    handleChangeTime: (selectedTime: string) => enter({ selectedTime }),
    handleChangeDate: setSelectedDate,
    handleChangeRemarkText: (remarks: string) => enter({ remarks }),

    handleSubmitCheckInOut() {
      const { selectedChild, selectedGuardian, selectedTime, remarks } = form;
      // Also narrows the types: below this line both are defined.
      if (!selectedChild || !selectedGuardian) return;
      props.handleClose();
      void save({ selectedChild, selectedGuardian, time: momentOf(selectedTime, selectedDate), remarks });
    },
  };
}

/**
 * The same hook under a second name, for importers that use that one.
 */
export { useChildCheckIn as ChildCheckInHandler };
