/*
 * Runs the form in which a parent records one entry per kind of care for today. What is typed is a
 * draft tied to its day; the day's entries are loaded from the service, and the form shows the
 * recorded entry, what was just sent, or the draft. Submitting goes through a confirmation alert
 * to `send`, which checks the day and the held entries once more, adds the entry and reads the day
 * again. A kind that is recorded or being sent is locked, and then `change` does nothing.
 */
import { useIsFocused } from '@react-navigation/native';
import { createElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useToday } from '../../../core/clock';
import { AppConstants, DATE_FORMAT_IS } from '../../../core/constants/app';
import { now } from '../../../core/dates';
import { showCustomAlert, showErrorMessage } from '../../../core/errors';
import { joinNames, readId } from '../../../core/text';
import { useBegun } from '../../../frame/useChildOfOpening';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useBriefly } from '../../../kit/base/useBriefly';
import { useOnce } from '../../../kit/base/useOnce';
import { SharedConfig } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import {
  fetchCareJournalActivityItemsSchemaByIds,
  fetchPooColor,
  fetchPooConsistency,
} from '../actions/activityItems';
import { addCareJournal, dayOwner, fetchAllCareJournal } from '../actions/day';
import {
  emptyForm,
  entryOf,
  formOf,
  isBegun,
  isEntryOf,
  isMilkAmountValid,
  type CareEntryForm,
} from '../entryForm';
import { recorded, typeIdOf, type RecordedKind } from '../kinds';
import { logClick } from '../logClick';
import { findParentEntry } from '../replies';
import type { ActivityItemSchema } from '../types';
import { ChildNotice, Confirmation } from './Notices';

/**
 * What the store holds of the day is never taken as fresh, since the other parent may have added
 * an entry in the meantime.
 */
const isFresh = () => false;

/** What the service takes for the kind that shows; nothing until it is known. */
function useSchema(id: number): ActivityItemSchema['properties'] {
  const dispatch = useAppDispatch();
  const [schema, setSchema] = useState<{ of: number; properties: ActivityItemSchema['properties'] }>();
  useEffect(() => {
    // Set by the cleanup when the kind changes or the screen goes, so that a late answer for an
    // earlier kind can't replace the schema of the current one.
    let isOver = false;
    void dispatch(fetchCareJournalActivityItemsSchemaByIds(id)).then(
      found => !isOver && setSchema({ of: id, properties: found?.properties }),
    );
    return () => void (isOver = true);
  }, [dispatch, id]);
  // In the first render after a switch the state still holds the previous schema. Going from id 3
  // to id 5 gives `undefined` until the answer for 5 is in, rather than the limits and options of
  // 3.
  return schema?.of === id ? schema.properties : undefined;
}

/**
 * Ids count from 1 by position, so two texts become options 1 and 2. A missing list gives no
 * options.
 */
const optionsOf = (texts: string[] = []) =>
  texts.map((text, index) => ({ id: index + 1, name: text, value: text }));

/** What the parent records for a child today: one entry of each kind. */
export function useCreateCareJournal(child?: number) {
  const { type } = useParams<'CreateCareJournal'>();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const journal = useAppSelector(state => state.careJournal);
  const relation = useAppSelector(state => state.childList.find(each => each.child.ID === child));
  const parent = useAppSelector(state => state.userDetails.data?.me?.parent?.ID);
  // An unknown or missing `type` falls back to the first recorded kind. The function runs on the
  // first render only, so a later change of the parameter doesn't switch the kind.
  const [kind, setKind] = useState(() => recorded.find(({ id }) => id === readId(type)) ?? recorded[0]);
  const today = useToday();
  // The draft carries the day on which it was typed, so that a form left open past midnight can be
  // told from one begun today.
  const [entered, setEntered] = useState({ on: today, form: emptyForm });
  // A time of last evening would be sent as one of today.
  const typedIn = ({ on, form }: typeof entered) => (on === today ? form : { ...form, feedTime: '' });
  const typed = typedIn(entered);
  useBegun(isBegun(typed));
  const setTyped = (form: CareEntryForm) => setEntered({ on: today, form });
  /** What the service has taken, by day and kind, until the day is read again. */
  const [sent, setSent] = useState<Record<string, CareEntryForm>>({});
  const [toast, showToast] = useBriefly<string>();
  const properties = useSchema(typeIdOf(kind, journal.activityTypes));
  const childName = joinNames(relation?.child.firstname, relation?.child.lastname);

  useEffect(() => {
    dispatch(fetchPooConsistency());
    dispatch(fetchPooColor());
  }, [dispatch]);

  // The day is part of the key, so what was sent yesterday doesn't lock the same kind today.
  const sentToday = ({ id }: RecordedKind) => `${today} ${id}`;
  const query = child && { child_list: [child] as [number], date: today };
  const day = useLoaded({
    owner: query ? dayOwner(query) : undefined,
    held: { owner: journal.careJournalActivities.owner, data: journal.careJournalActivities },
    isFresh,
    // An answer without `success` is returned as `undefined`, just like a missing child, and so
    // isn't passed on as a loaded day.
    async load() {
      const found = query && (await dispatch(fetchAllCareJournal(query)));
      return found && found.success ? found : undefined;
    },
  });

  // After a failed load too, what is held of today counts.
  const entryOfKind = ({ group }: RecordedKind) =>
    findParentEntry(journal.careJournalActivities[group], child);
  // Either source is enough. `sent` covers the time between a successful add and the next reading
  // of the day, in which the store doesn't have the entry yet.
  const isRecorded = (each: RecordedKind) => !!entryOfKind(each) || !!sent[sentToday(each)];
  const stored = entryOfKind(kind);
  /** Somebody else was quicker: what the parent has typed stays, for her to pass on. */
  const isUnsent = !!stored && isBegun(typed) && !isEntryOf(stored, typed, kind);
  // What stands recorded is no draft of the next day, also when the answer to it was lost.
  if (stored && !isUnsent && isBegun(typed)) setTyped(emptyForm);
  // The order is recorded entry, then what was just sent, then the draft. If the store holds
  // another parent's milk feed while this one has typed a different amount, `isUnsent` is true,
  // the recorded entry is passed over and the typed amount stays visible, though the kind is
  // locked.
  const form = stored && !isUnsent ? formOf(stored) : (sent[sentToday(kind)] ?? typed);

  const isLoading = day.state === 'loading';
  // A ref and not state: it has to outlive renders but needn't cause one. It keeps the notice from
  // coming back each time the day is reloaded or the screen regains focus.
  const isNoticeShown = useRef(false);
  const tellChild = useEffectEvent(() => {
    isNoticeShown.current = true;
    dispatch(
      showCustomAlert(true, {
        customComponent: createElement(ChildNotice, { name: childName }),
        primaryButtonText: t('common.continue'),
        cancelButtonText: t('common.cancel'),
      }),
    );
  });
  // Waits until the day has loaded and the screen is in front. `tellChild` is an effect event, so
  // it reads the latest child's name without a change of name running the effect again.
  useEffect(() => {
    if (!isLoading && isFocused && !isNoticeShown.current) tellChild();
  }, [isLoading, isFocused]);

  // The checks come before anything is sent, because the alert can stay open for any length of
  // time after the form was valid.
  const [send, isSending] = useOnce(async () => {
    // The question may have stood there overnight: its time of day was yesterday's.
    if (now().format(DATE_FORMAT_IS) !== today) return;
    // The other parent may have been quicker while the question stood there.
    const held = dispatch((_, getState) => getState().careJournal.careJournalActivities);
    // Without the child's relation or the parent's id there is no entry, and nothing is sent. The
    // held activities are read from the store at this moment, as those of the render may be older.
    const entry = relation && parent && entryOf(typed, kind, relation.child, journal.activityTypes);
    if (!entry || findParentEntry(held[kind.group], child)) return;
    // What was said of an earlier try holds no longer.
    dispatch(showErrorMessage(false));
    const isAdded = await dispatch(addCareJournal(entry));
    logClick('add_care_journal_activity', 'AddCareJournalActivity', 'CareJournalHomeScreen', kind.name);
    if (isAdded) {
      // Kept before the draft is emptied, so that the locked form goes on showing what was sent
      // instead of blank fields while the day is read again.
      setSent(before => ({ ...before, [sentToday(kind)]: typed }));
      setTyped(emptyForm);
      showToast(t('careJournal.recordSuccessMsg'));
    }
    // Runs after a failure too. If the service did record the entry but its answer was lost, this
    // reading brings the entry in, and the matching draft is then emptied during render.
    await day.reload();
  });
  // Once the service has it, reading the day again keeps nobody.
  useHoldBack(isSending && !sent[sentToday(kind)]);

  const isMilk = kind.id === AppConstants.MILK_ID;
  // An empty amount isn't wrong, so milk can be recorded without one; only a filled-in amount is
  // checked.
  const isAmountWrong = isMilk && !!form.milkAmount && !isMilkAmountValid(form.milkAmount);
  const isLocked = isRecorded(kind) || isSending;
  return {
    kind,
    form,
    isLoading,
    isLocked,
    isRecorded,
    isSending,
    isUnsent,
    change(changes: Partial<CareEntryForm>) {
      // Builds on the state before it, so two changes in a row both last. `typedIn` is applied
      // again here: a draft from yesterday gets today's date only after its time has been dropped,
      // otherwise last evening's time would pass as one of today.
      if (!isLocked) setEntered(before => ({ on: today, form: { ...typedIn(before), ...changes } }));
    },
    // The draft belongs to one kind and is emptied on each tap, also on the kind that already
    // shows. Only a real switch reads the day again, to find out whether the new kind has been
    // recorded meanwhile.
    onActivityIconTap(next: RecordedKind) {
      setTyped(emptyForm);
      if (next === kind) return;
      setKind(next);
      void day.reload();
    },
    milkTypesData: optionsOf(properties?.milk_type?.enum),
    mealTypesData: optionsOf(properties?.type_of_meal?.enum),
    remarkCharacterCount: properties?.remark?.maxLength ?? AppConstants.MAX_CHAR_LIMIT,
    consistencyList: journal.pooConsistency,
    colorList: journal.pooColor,
    milkAmountErrorMessage: isAmountWrong ? t('careJournal.milkAmountErrorMessage') : '',
    disableSubmitButton: isLoading || isLocked || !form.feedTime || isAmountWrong,
    // The alert gets the form as it is now. Nothing is sent until its primary button calls `send`.
    triggerConfirmationModal: () =>
      void dispatch(
        showCustomAlert(true, {
          customComponent: createElement(Confirmation, { kind, form, childName }),
          primaryButtonText: t('common.confirm'),
          primaryButtonCallback: () => void send(),
          cancelButtonText: t('common.cancel'),
          cancelTextStyle: { color: SharedConfig.Colors.primaryColor },
        }),
      ),
    toast,
  };
}

/**
 * Derived from the hook, so the fields that take a page are checked against what it really
 * returns.
 */
export type CreateCareJournalPage = ReturnType<typeof useCreateCareJournal>;
