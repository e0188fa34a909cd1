import { useEffect, useEffectEvent, useState } from 'react';
import { showErrorMessage } from '../../core/errors';
import { getSchoolId } from '../../core/storage';
import type { ConfigCode } from '../../core/types';
import { useKeptState } from '../../frame/useKeptState';
import { useAppDispatch } from '../../state/store';
import { askConfigCategory } from '../events/actions/findAllConfigCategory';
import { getChildMedicalConditionsByChildId, type Condition } from '../health/actions/healthRecords';
import { isSameRecord, tickedAsRecorded, type Option, type Section } from './medicalForms';

interface OptionList {
  state: 'loading' | 'failed' | 'known';
  codes?: ConfigCode[];
  /** What the child's record says. */
  recorded?: Condition[];
}

const LOADING: OptionList = { state: 'loading' };

const HAS_CHANGED =
  "Your child's medical record has changed since you opened this form. Please check it, then send it.";

/** The choices of each section, ticked as the child's record has them; and the parent's own ticks. */
export function useOptionLists(sections: Section[], child: number | undefined) {
  const dispatch = useAppDispatch();
  const [lists, setLists] = useState<Record<string, OptionList>>({});
  // What the parent has ticked or unticked, by the category and the option's key.
  const [changed, setChanged] = useKeptState<Record<string, Record<string, boolean>>>('ticks', {});
  const put = (category: string, list: Partial<OptionList>) =>
    setLists(held => ({ ...held, [category]: { ...LOADING, ...held[category], ...list } }));

  /** Nothing when the record can't be had: sent without it, a list would take back all that is known. */
  async function askRecord() {
    const health = child && (await dispatch(getChildMedicalConditionsByChildId(child)));
    const info = health && health.data?.getChildHealthInfoByChildID;
    return health && (({ recorded }: Section) => (info && recorded(info)) || []);
  }

  async function load(section: Section) {
    if (!child) return;
    const { category } = section;
    put(category, { state: 'loading' });
    const filter = { fkSchool: Number(await getSchoolId()) };
    const [codes, recordOf] = await Promise.all([dispatch(askConfigCategory(category, filter)), askRecord()]);
    if (!codes || !recordOf) return put(category, { state: 'failed' });
    put(category, { state: 'known', codes, recorded: recordOf(section) });
  }

  const open = useEffectEvent(() => sections.forEach(load));
  useEffect(() => open(), []);

  const listOf = ({ category }: Section) => {
    const { state, codes = [], recorded } = lists[category] ?? LOADING;
    return { state, options: state === 'known' ? tickedAsRecorded(codes, recorded, changed[category]) : [] };
  };
  return {
    listOf,
    load,
    isKnown: sections.every(section => listOf(section).state === 'known'),
    toggle: ({ category }: Section, { key, isChecked }: Option) =>
      setChanged(held => ({ ...held, [category]: { ...held[category], [key]: !isChecked } })),
    /** Whether the record still says what the parent saw. If not, the form shows it, and she is told. */
    async isUpToDate(): Promise<boolean> {
      const recordOf = await askRecord();
      if (!recordOf) return false;
      const outdated = sections.filter(
        section => !isSameRecord(lists[section.category]?.recorded, recordOf(section)),
      );
      if (!outdated.length) return true;
      for (const section of outdated) put(section.category, { recorded: recordOf(section) });
      dispatch(showErrorMessage(true, HAS_CHANGED));
      return false;
    },
  };
}
