import { useState } from 'react';
import { useRefusals } from '../../kit/forms/useFirstMessage';
import type { Problems } from './formRules';

/** What was typed, and which fields were left: nobody likes to be corrected while typing. */
export const useForm = <Values extends object>(
  initial: Values,
  problemsOf: (values: Values) => Problems<Values>,
) => useHeldForm(useState(initial), problemsOf);

/** The same, with what was typed held elsewhere. */
export function useHeldForm<Values extends object>(
  [values, setValues]: readonly [Values, (change: (held: Values) => Values) => void],
  problemsOf: (values: Values) => Problems<Values>,
) {
  const [visited, setVisited] = useState<(keyof Values)[] | 'all'>([]);
  const [refusals, refuse] = useRefusals();
  const problems = problemsOf(values);
  const isGood = !Object.values(problems).some(Boolean);

  return {
    values,
    isGood,
    refusals,
    /** For a refusal by the backend. */
    refuse,
    set: <Name extends keyof Values>(name: Name, value: Values[Name]) =>
      setValues(held => ({ ...held, [name]: value })),
    leave: (name: keyof Values) => setVisited(held => (held === 'all' ? held : [...held, name])),
    /** What to say under a field. */
    problemOf: (name: keyof Values) =>
      visited === 'all' || visited.includes(name) ? problems[name] : undefined,
    /** Whether all is good; if not, every field says what it lacks. */
    check: () => {
      setVisited('all');
      if (!isGood) refuse();
      return isGood;
    },
  };
}

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>;
