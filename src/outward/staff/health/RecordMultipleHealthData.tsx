/*
 * Records one health check for several children at once. The outer component asks for the
 * observation types and restarts the form when the edited check changes. Inside, `useHealthEntry`
 * keeps the shared reading and `useChildSelection` keeps who it is for; the two meet where each
 * chosen child's presence is judged at the entered time. Saving needs a complete entry, at least
 * one child and nobody who came later than that time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { usePause } from '../parts/usePause';
import { MultiChildSelect } from '../people/MultiChildSelect';
import { baseStyles } from '../../../kit/theme';
import { presenceAt, readingTime } from '../attendance/checkTimes';
import { FormButtons } from '../parts/FormButtons';
import type { TemperatureChild } from '../types';
import { FormSheet } from '../parts/FormSheet';
import { HealthFields, Problem } from './HealthFields';
import {
  isComplete,
  isEditing,
  type HealthEditRecord,
  type HealthObservationType,
  type HealthRecordValues,
} from './healthForm';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';
import { useHealthEntry } from './useHealthEntry';

export interface HealthChildOption extends Pick<TemperatureChild, 'checkInOuts'> {
  /**
   * Tells the children apart when one is added or removed; two objects with the same ID count as
   * one child.
   */
  ID: number | string;
  name?: string;
}

/**
 * Generic so that the host gets back its own child objects, with all their fields, when the check
 * is saved.
 */
export interface RecordMultipleHealthDataProps<Child extends HealthChildOption> {
  visible: boolean;
  childrenData?: readonly Child[] | null;
  /** "DD MMM YYYY" */
  date?: string;
  t: Translate;
  injuryTypes?: readonly HealthObservationType[] | null;
  /** Edits this check, in place of a new one; whose it is must be chosen anew. */
  editRecord?: HealthEditRecord | null;
  hideDefaultTemp?: boolean;
  toggleHealthModal?: () => void;
  /** Called at the start, at each opening and each closing; the host answers with `injuryTypes`. */
  getAllHealthCheckTypes?: () => void;
  /**
   * Called before the sheet closes, with the children in the order they were chosen.
   */
  onSaveChange?: (values: HealthRecordValues & { selectedChildData: Child[] }) => void;
  /** Told what was typed, once typing pauses; the host answers with `childrenData`. */
  onChildSearchCB?: (text: string) => void;
}

/** One health check of several children. Another check to edit starts afresh. */
export function RecordMultipleHealthData<Child extends HealthChildOption>(
  props: RecordMultipleHealthDataProps<Child>,
) {
  useAtStart(() => props.getAllHealthCheckTypes?.(), props.visible);
  // The key is the check's content, so an equal object passed anew keeps the entry. The children
  // are not part of it: a new `childrenData`, as after each search, must not clear the form.
  return <Form key={isEditing(props.editRecord) ? JSON.stringify(props.editRecord) : ''} {...props} />;
}

function Form<Child extends HealthChildOption>({
  visible,
  date = '',
  t,
  editRecord,
  ...props
}: RecordMultipleHealthDataProps<Child>) {
  const { entry, setEntry, futureTime, pickTime } = useHealthEntry(visible, t, editRecord);
  // `chosen` is needed here as well; the rest is just what the select field takes and is spread
  // into it.
  const { chosen, ...selection } = useChildSelection(props);
  const { close, decide } = useDecision(visible, props.toggleHealthModal);

  // Worked out at each render, so changing the time or the children updates it without further
  // state. Only the answer "later" holds a child back. One such child among five is enough to
  // disable saving.
  const notYetHere = chosen.filter(child => presenceAt(date, entry.time, child) === 'later');
  // For the message alone, such as "Ann, Ben". Saving is blocked by the count of children, so a
  // missing name does not let one through.
  const childNames = notYetHere
    .map(({ name }) => name ?? '')
    .join(', ')
    .trim();

  // The host is told first and the sheet closes after it, without waiting for an answer.
  const save = () =>
    decide(() => {
      // All the children share one reading time, which is worked out from the first one chosen.
      // There is a first one, because the save button is disabled while nobody is chosen.
      const { temperature, selectedOptions, remarks, time } = entry;
      props.onSaveChange?.({
        temperature,
        selectedOptions,
        selectedChildData: chosen,
        time: readingTime(time, chosen[0]),
        remarks,
      });
      close();
    });

  return (
    <FormSheet
      visible={visible}
      title={t(isEditing(editRecord) ? 'common.editHealthRecordsText' : 'common.addHealthRecordsText')}
      close={close}
      footer={
        <FormButtons
          left={{ name: t('common.Cancel'), handleClick: close }}
          right={{
            name: t('common.save'),
            disabled: !isComplete(entry) || !!futureTime || !chosen.length || notYetHere.length > 0,
            handleClick: save,
          }}
        />
      }
    >
      <View>
        <MultiChildSelect
          {...selection}
          selectedOptions={chosen}
          enableAutoFocus={false}
          placeholder={t('common.childAffectedText')}
          placeHolderTextStyle={{
            color: chosen.length ? baseStyles.textGrey66Color : baseStyles.veryDarkGray,
          }}
          placeHolderText={t('common.enterNameText')}
          t={t}
        />
        <Problem>{childNames && t('common.childNotInSchoolHealth', { childNames })}</Problem>
      </View>
      <HealthFields
        t={t}
        entry={entry}
        onChange={setEntry}
        onPickTime={pickTime}
        timeProblem={futureTime}
        injuryTypes={props.injuryTypes}
        hideDefaultTemp={props.hideDefaultTemp}
      />
    </FormSheet>
  );
}

/** The children chosen by name, and what the field for them needs. Nobody is offered before something is typed. */
function useChildSelection<Child extends HealthChildOption>({
  childrenData,
  onChildSearchCB,
}: Pick<RecordMultipleHealthDataProps<Child>, 'childrenData' | 'onChildSearchCB'>) {
  // Holds the child objects and not just their IDs, since a new search may replace `childrenData`
  // with a list in which those chosen earlier no longer appear.
  const [chosen, setChosen] = useState<Child[]>([]);
  const [text, setText] = useState('');
  const [askHost, forget] = usePause((search: string) => onChildSearchCB?.(search));
  const all = childrenData ?? [];
  // When the host does the searching, its list is taken as the answer and not filtered again.
  // Otherwise a name matches if it contains the text anywhere, in either case: "an" finds both
  // "Ann" and "Joanna". A child without a name is left out.
  const found = onChildSearchCB
    ? all
    : all.filter(({ name }) => name?.toLowerCase().includes(text.toLowerCase()));

  // Each change of the selection ends the search: the text is emptied, which empties the options,
  // and `forget` goes with it so that the old text is not asked for afterwards.
  const choose = (next: Child[]) => {
    setChosen(next);
    setText('');
    forget();
  };
  return {
    chosen,
    options: text.trim() ? found : [],
    onSelectionSearch(search: string) {
      // Set at once, so that the options follow each key, while the host is asked through the
      // pause. Blank text is not sent to the host.
      setText(search);
      if (search.trim()) askHost(search);
    },
    // Choosing a child a second time keeps the same list, so there are no duplicates, but the
    // search is still ended.
    handleSelectChange: (child: Child) =>
      choose(chosen.some(({ ID }) => ID === child.ID) ? chosen : [...chosen, child]),
    handleRemoveItemFromSelect: (child: Child) => choose(chosen.filter(({ ID }) => ID !== child.ID)),
  };
}
