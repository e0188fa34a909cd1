/*
 * Holds the leave form's state and takes it from the first edit to the sent request. submit turns
 * on the error messages and then refuses, asks for confirmation or sends; send can also be called
 * by the confirmation itself. A successful request sets isSent, and an effect leaves the screen
 * once sending has ended and the screen has focus. The holidays and leave types are requested on
 * opening and again if the starting year changes.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useToday } from '../../../core/clock';
import { DATE_FORMAT_IS } from '../../../core/constants/app';
import { formatDate, readDate } from '../../../core/dates';
import { showErrorMessage } from '../../../core/errors';
import { useBackKey } from '../../../frame/useBackKey';
import { useBegun, useChildOfOpening } from '../../../frame/useChildOfOpening';
import { useGuard } from '../../../frame/useGuard';
import { useHoldBack } from '../../../frame/useHoldBack';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { useOnce } from '../../../kit/base/useOnce';
import { useRefusals } from '../../../kit/forms/useFirstMessage';
import { goBack } from '../../../kit/NavigationUtils';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { getHolidaysOfYearForCalendar } from '../actions/calendar';
import { applyLeave, getLeaveTypes } from '../actions/leave';
import { emptyForm, isWholeMonth, leaveErrors, PICKED, type LeaveForm } from '../leaveForm';

export function useLeaveForm() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const mayView = useGuard('LeaveScreen:view');
  const { currentScrollDate } = useParams<'LeaveScreen'>();
  const leaveTypes = useAppSelector(state => state.calendar.leaveTypes);
  const [form, setForm] = useState<LeaveForm>(emptyForm);
  const child = useChildOfOpening(useAppSelector(activeChild), undefined, () => setForm(emptyForm));
  // Compares references, not contents. Each change builds a new object, so a comment typed and
  // deleted again still counts as begun, while the reset above puts back emptyForm itself and
  // counts as untouched.
  useBegun(form !== emptyForm);
  const [isChecked, setIsChecked] = useState(false);
  const [refusals, refuse] = useRefusals();
  const [isAsking, setIsAsking] = useState(false);
  const [isSent, setIsSent] = useState(false);
  useBackKey();

  const today = useToday();
  // Keeps the day of the first render, as later values of today don't alter it. If the form is
  // opened on 9 April for 9 April and midnight passes, currentScrollDate still equals openedOn,
  // and startDay becomes 10 April.
  const [openedOn] = useState(today);
  const shownDay = readDate(currentScrollDate, DATE_FORMAT_IS);
  // Who began on the day itself means today, also when the form has lain open overnight.
  const startDay = shownDay.isValid() && currentScrollDate !== openedOn ? shownDay : readDate(today);
  const year = startDay.year();
  useEffect(() => {
    if (!mayView) return;
    // The calendar stays on the year that it shows.
    void dispatch(getHolidaysOfYearForCalendar(year));
    void dispatch(getLeaveTypes());
  }, [dispatch, mayView, year]);

  // Closes the question when the screen loses focus, so it can't stay open above another screen.
  useEffect(() => navigation.addListener('blur', () => setIsAsking(false)), [navigation]);

  // Checks the leave type code itself, since leaveErrors may accept a type that has none. Without
  // a child it ends quietly, and isSent stays false, so the form stays open.
  const [send, isSending] = useOnce(async () => {
    const { leaveTypeCode } = form.leaveType ?? {};
    if (!leaveTypeCode) return void dispatch(showErrorMessage(true, t('leave.pleaseSelectLeaveType')));
    if (!child) return;
    const toDay = (picked: string) => formatDate(picked, DATE_FORMAT_IS, PICKED);
    const isApplied = await dispatch(
      applyLeave({
        IDChild: child,
        remark: form.comment,
        leaveTypeCode,
        fromDate: toDay(form.fromDate),
        toDate: toDay(form.toDate),
      }),
    );
    if (isApplied) setIsSent(true);
  });
  useHoldBack(isSending);
  // Only once the way back is free again. From a page that has been opened meanwhile the parent comes back first.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isSent && !isSending && isFocused) goBack(navigation);
  }, [isSent, isSending, isFocused, navigation]);

  // Worked out at every render from the current form, also while the messages are still held back;
  // submit relies on this full set and not on the filtered one returned below.
  const errors = leaveErrors(form);
  return {
    form,
    change: (changes: Partial<LeaveForm>) => setForm(held => ({ ...held, ...changes })),
    /** Days in the wrong order are told at once, what is missing only when it is wanted. */
    errors: isChecked ? errors : { fromDate: '', toDate: form.toDate && errors.toDate, leaveType: '' },
    leaveTypes,
    loadTypes: () => dispatch(getLeaveTypes()),
    startDay: startDay.format(PICKED),
    isSending,
    refusals,
    // The new isChecked takes effect at the next render, so the test reads errors directly.
    // Refusing comes first: only a form without errors reaches the question about a whole month,
    // and a shorter leave is sent at once.
    submit() {
      setIsChecked(true);
      if (Object.values(errors).some(Boolean)) return refuse();
      if (isWholeMonth(form)) setIsAsking(true);
      else void send();
    },
    send,
    isAsking,
    setIsAsking,
    goBack: () => goBack(navigation),
  };
}
