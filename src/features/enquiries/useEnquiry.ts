import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { findChild, getChildName } from '../../core/children';
import { showErrorMessage } from '../../core/errors';
import type { StackNavigation } from '../../core/routes';
import { useBegun, useChildOfOpening } from '../../frame/useChildOfOpening';
import { useHoldBack } from '../../frame/useHoldBack';
import { useKeptState } from '../../frame/useKeptState';
import { useParams } from '../../frame/useParams';
import { t } from '../../i18n/t';
import { useOnce } from '../../kit/base/useOnce';
import { isConnected } from '../../platform/connectivity';
import { activeChild } from '../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../state/store';
import { pimCentreOf } from '../chat/actions/categories';
import { uploadMultiplePimAttachments } from './actions/attachments';
import { createPimEnquiry } from './actions/createEnquiry';
import { problemOfFiles } from './attachments';
import type { EnquiryFile, EnquiryPlace } from './types';
import { useToCategories } from './useToCategories';

export interface EnquiryRules<Values> {
  initial: Values;
  /** Whether it can be sent, as far as the form alone decides. */
  isComplete: (values: Values, files: EnquiryFile[], touched: (keyof Values)[]) => boolean;
  /** Looks before anything is sent whether the form still shows what is true. If not, it has told the parent. */
  isUpToDate?: () => Promise<boolean>;
  /** Whether leaving would lose something; files always count. */
  isBegun: (values: Values) => boolean;
  /** What the centre gets. */
  updatedData: (values: Values) => object;
}

/** What a form holds from its opening to the moment when the centre has it. */
export function useEnquiry<Values extends object>(
  { place, childName }: ReturnType<typeof useOpenedFor>,
  rules: EnquiryRules<Values>,
) {
  const navigation = useNavigation<StackNavigation>();
  const dispatch = useAppDispatch();
  const leave = useToCategories();
  const [values, setValues] = useKeptState('values', rules.initial);
  const [touched, setTouched] = useKeptState<(keyof Values)[]>('touched', []);
  const [files, setFiles] = useKeptState<EnquiryFile[]>('files', []);
  const [isLeaving, setLeaving] = useState(false);

  const isBegun = files.length > 0 || rules.isBegun(values);
  const filesProblem = problemOfFiles(files);
  const isReady = !!place && !filesProblem && rules.isComplete(values, files, touched);

  // The form can still be changed while the files are on their way, and left.
  const latest = useRef<{ isReady: boolean; updatedData: object }>(undefined);
  useEffect(() => {
    latest.current = { isReady, updatedData: rules.updatedData(values) };
  });
  useEffect(() => () => void (latest.current = undefined), []);

  // What is on its way to the centre can't be called back: the parent stays and reads what became of it.
  const [isSending, setSending] = useState(false);
  useHoldBack(isSending);

  /** Without a network nothing is sent, so that nobody has to guess what has arrived. */
  async function hasNetwork(): Promise<boolean> {
    const isThere = await isConnected();
    // What went wrong the last time must not stand above a success.
    dispatch(isThere ? showErrorMessage(false) : showErrorMessage(true, t('common.noInternet')));
    return isThere;
  }

  const [submit, isSubmitting] = useOnce(async () => {
    if (!place || !(await hasNetwork())) return;
    if (rules.isUpToDate && !(await rules.isUpToDate())) return;
    const uploadedAttachments = await dispatch(uploadMultiplePimAttachments(place, files));
    if (!uploadedAttachments || !(await hasNetwork()) || !latest.current?.isReady) return;
    const updatedData = JSON.stringify(latest.current.updatedData);
    setLeaving(false);
    setSending(true);
    const { data } = await dispatch(createPimEnquiry({ ...place, updatedData, uploadedAttachments }));
    setSending(false);
    // In the form's stead: the way back must not lead to a filled form that has been sent.
    if (data?.createPimEnquiry && latest.current) {
      navigation.replace('SubmissionSuccess', { backNavigation: 'ParentInteraction', showTabBar: false });
    }
  });

  return {
    childName,
    values,
    set<Name extends keyof Values>(name: Name, value: Values[Name]) {
      setValues(held => ({ ...held, [name]: value }));
      setTouched(held => (held.includes(name) ? held : [...held, name]));
    },
    /** Nobody likes to be corrected before they have begun. */
    isTouched: (name: keyof Values) => touched.includes(name),
    hasChanged: touched.length > 0,
    files,
    setFiles,
    filesProblem,
    canSubmit: isReady && !isSubmitting,
    isSubmitting,
    isSending,
    submit: () => void submit(),
    goBack: () => (isBegun ? setLeaving(true) : leave()),
    isLeaving,
    stay: () => setLeaving(false),
    leave,
  };
}

export type Enquiry<Values extends object = any> = ReturnType<typeof useEnquiry<Values>>;

/**
 * The child and the centre for which the form was opened, whoever is chosen meanwhile. A link opens a form without
 * its category; the parent then begins where the categories are.
 */
export function useOpenedFor() {
  const { categoryID } = useParams<'NotificationOfAbsence'>();
  const childID = useChildOfOpening(useAppSelector(activeChild));
  // Also while it is empty: it can't go on for another child.
  useBegun(true);
  const childList = useAppSelector(state => state.childList);
  const [opened] = useKeptState('opened', () => {
    const relation = findChild(childID, childList);
    const pimCentreID = pimCentreOf(relation);
    if (!relation || !pimCentreID || !categoryID) return { childName: '' };
    const place: EnquiryPlace = { pimCentreID, pimCentreCategoryID: categoryID, childID: relation.child.ID };
    return { place, childName: getChildName(relation) };
  });
  const isLost = !opened.place;
  const leave = useEffectEvent(useToCategories());
  useEffect(() => {
    if (isLost) leave();
  }, [isLost]);
  return opened;
}
