import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useToday } from '../../../core/clock';
import { DATE_FORMAT_IS, DATE_MONTH_FORMAT, FEATURE_FLAGS } from '../../../core/constants/app';
import { formatDate, readDate } from '../../../core/dates';
import { showCustomAlert } from '../../../core/errors';
import { useFeatureFlag } from '../../../core/useFeatureFlag';
import { log } from '../../../core/log';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { startView, stopView } from '../../../platform/monitoring';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { fetchCareJournalActivityItems } from '../actions/activityItems';
import { askForCheckInOuts, dayOwner, fetchAllCareJournal, fetchAllTags } from '../actions/day';
import { acknowledgeParentNotes, fetchAllParentNotes, NOTES_PER_PAGE } from '../actions/parentNotes';
import { recorded } from '../kinds';
import { logClick } from '../logClick';
import { checkIfChildIsDismissed, requestsToShow, type Publishing } from '../publishing';
import { checkIfActivityAlreadyCreatedByParent } from '../replies';

export const TAB = { ROUTINE_CARE: 0, REQUESTS: 1 };

const SCREEN = 'CareJournalHomeScreen';
const VIEW = 'CareJournal';

/** What the teachers and parents write is news: each visit asks for it again. */
const isFresh = () => false;

function useTracking() {
  useEffect(() => {
    startView(VIEW, 'Activity Listing Screen');
    log('Care Journal Module Session Started', {}, 'info');
    logClick('care_journal_icon', 'CareJournalIcon', SCREEN);
    return () => {
      stopView(VIEW);
      log('Care Journal Module Session Ended', {}, 'info');
    };
  }, []);
}

/** The child's requests, and the way to tell the teachers that one has been read. */
function useRequests(child?: number) {
  const dispatch = useAppDispatch();
  const held = useAppSelector(state => state.careJournal.careJournalParentNotes);
  const list = useLoaded({
    owner: child ? { child } : undefined,
    held: { owner: held.owner, data: held.notes?.data },
    load: async page => (child ? dispatch(fetchAllParentNotes(child, page)) : undefined),
    isFresh,
    perPage: NOTES_PER_PAGE,
  });
  // The teachers know of these; the list may still say otherwise.
  const [acknowledged, setAcknowledged] = useState<number[]>([]);
  const [sending, setSending] = useState<number[]>([]);
  const underWay = useRef(new Set<number>());

  async function acknowledgeNote(id: number) {
    if (!child || underWay.current.has(id)) return;
    underWay.current.add(id);
    setSending([...underWay.current]);
    if (await dispatch(acknowledgeParentNotes(id, child))) setAcknowledged(ids => [...ids, id]);
    underWay.current.delete(id);
    setSending([...underWay.current]);
    logClick('acknowledge_note', 'AcknowledgeNote', SCREEN, String(id));
    await list.reload();
  }

  return {
    ...list,
    notes: list.state === 'known' ? held : {},
    acknowledgeNote,
    acknowledged,
    isAcknowledged: (id: number) => acknowledged.includes(id),
    isSending: (id: number) => sending.includes(id),
  };
}

/** The care of one child on one day, and what its teachers ask for. */
export function useCareJournal() {
  const params = useParams<'CareJournal'>();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const child = useAppSelector(activeChild);
  const journal = useAppSelector(state => state.careJournal);
  const flag = useFeatureFlag(FEATURE_FLAGS.CARE_JOURNAL_PARENT_REAL_TIME_PUBLISH_DISABLED);
  const [tabIndex, setTabIndex] = useState(() => parseInt(String(params.tabId), 10) || TAB.ROUTINE_CARE);
  const today = formatDate(useToday(), DATE_MONTH_FORMAT);
  /** Another day than today. */
  const [picked, setPicked] = useState(() => {
    const day = formatDate(params.date, DATE_MONTH_FORMAT, 'YYYYMMDD');
    return day && day !== today ? day : undefined;
  });
  const date = picked ?? today;
  /** Whether a child has gone home on a day, as far as that is known. */
  const [dismissals, setDismissals] = useState<Record<string, boolean | undefined>>({});

  useTracking();
  useEffect(() => void dispatch(fetchCareJournalActivityItems()), [dispatch]);

  const isToday = date === today;
  const dayOfChild = `${child} ${today}`;
  const isDismissed = dismissals[dayOfChild];
  const publishing: Publishing = {
    // A tapped notification can open this page before it is known what the child's centre holds back.
    isAfterCheckOut: flag.treatment === 'on' || !flag.isParentKnown,
    isToday,
    isChildDismissed: !!isDismissed,
  };

  async function askWhetherDismissed(id: number) {
    const records = await dispatch(askForCheckInOuts(id));
    setDismissals(held => ({
      ...held,
      // A failure doesn't bring back a child who has gone home, and with her hide what was shown already.
      [dayOfChild]: records ? checkIfChildIsDismissed(records) : !!held[dayOfChild],
    }));
  }

  const query = child && {
    child_list: [child] as [number],
    date: formatDate(date, DATE_FORMAT_IS, DATE_MONTH_FORMAT),
  };
  const day = useLoaded({
    owner: query ? dayOwner(query) : undefined,
    held: { owner: journal.careJournalActivities.owner, data: journal.careJournalActivities },
    isFresh,
    async load() {
      if (!query) return undefined;
      void dispatch(fetchAllTags(query.child_list[0]));
      const [found] = await Promise.all([
        dispatch(fetchAllCareJournal(query)),
        // Today's requests stand beside every day.
        askWhetherDismissed(query.child_list[0]),
      ]);
      if (found && !found.success) tellNotApplicable();
      return found?.success ? found : undefined;
    },
  });
  const requests = useRequests(child);

  /** Only over this screen: the button leads back from it. */
  function tellNotApplicable() {
    if (!navigation.isFocused()) return;
    dispatch(
      showCustomAlert(true, {
        desc: t('careJournal.childSelectionText'),
        primaryButtonText: t('careJournal.okay'),
        primaryButtonCallback: () => navigation.isFocused() && navigation.goBack(),
      }),
    );
  }

  function show(next: string) {
    if (next === date) return;
    setPicked(next === today ? undefined : next);
    logClick('calendar_date_change', 'CalendarDateChange', SCREEN, next);
  }
  const step = (days: number) =>
    show(readDate(date, DATE_MONTH_FORMAT).add(days, 'day').format(DATE_MONTH_FORMAT));

  // What the staff wrote must not show before it is known whether it may.
  const isWaiting = publishing.isAfterCheckOut && isToday && isDismissed === undefined;
  const activities = day.data ?? {};
  return {
    date,
    isToday,
    tabIndex,
    handleTabChange: setTabIndex,
    onDateChange: show,
    onPreviousDate: () => step(-1),
    onNextDate: () => step(1),
    publishing,
    activities,
    childTags: journal.careJournalChildTags,
    state: isWaiting && day.state === 'known' ? ('loading' as const) : day.state,
    reload: () => Promise.all([day.reload(), requests.reload()]),
    requests: {
      ...requests,
      ...requestsToShow(requests.notes, publishing, requests.acknowledged),
      // Once the child has gone home, there may be more to show.
      reload: () => Promise.all([requests.reload(), child && askWhetherDismissed(child)]),
    },
    isAllRecorded: recorded.every(({ group }) =>
      checkIfActivityAlreadyCreatedByParent(activities[group], child),
    ),
    toggleModal: () => navigation.navigate('CreateCareJournal', { showTabBar: false }),
  };
}

export type CareJournalPage = ReturnType<typeof useCareJournal>;
