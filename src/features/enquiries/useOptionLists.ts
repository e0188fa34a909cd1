import { useEffect, useEffectEvent, useState } from 'react';
import { getSchoolId } from '../../core/storage';
import { useAppDispatch } from '../../state/store';
import { askConfigCategory } from '../events/actions/findAllConfigCategory';
import { getChildMedicalConditionsByChildId } from '../health/actions/healthRecords';
import { tickedAsRecorded, type Option, type Section } from './medicalForms';

interface OptionList {
  state: 'loading' | 'failed' | 'known';
  options: Option[];
}

const LOADING: OptionList = { state: 'loading', options: [] };

/** The choices of each section, ticked as the child's record has them; and the parent's own ticks. */
export function useOptionLists(sections: Section[], child: number | undefined) {
  const dispatch = useAppDispatch();
  const [lists, setLists] = useState<Record<string, OptionList>>({});
  const put = (category: string, list: OptionList) => setLists(held => ({ ...held, [category]: list }));

  async function load({ category, recorded }: Section) {
    if (!child) return;
    put(category, LOADING);
    const filter = { fkSchool: Number(await getSchoolId()) };
    const [codes, health] = await Promise.all([
      dispatch(askConfigCategory(category, filter)),
      dispatch(getChildMedicalConditionsByChildId(child)),
    ]);
    // Sent without the child's record, a list would take back all that is known.
    if (!codes || !health) return put(category, { state: 'failed', options: [] });
    const info = health.data?.getChildHealthInfoByChildID;
    put(category, { state: 'known', options: tickedAsRecorded(codes, info ? recorded(info) : []) });
  }

  const open = useEffectEvent(() => sections.forEach(load));
  useEffect(() => open(), []);

  const listOf = ({ category }: Section) => lists[category] ?? LOADING;
  return {
    listOf,
    load,
    isKnown: sections.every(section => listOf(section).state === 'known'),
    toggle({ category }: Section, id: number) {
      const options = (held: OptionList) =>
        held.options.map(option => (option.ID === id ? { ...option, isChecked: !option.isChecked } : option));
      setLists(held => ({
        ...held,
        [category]: { ...held[category], options: options(held[category]) },
      }));
    },
  };
}
