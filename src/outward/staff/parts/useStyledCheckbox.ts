/*
 * Keeps the ticked keys of a checkbox group; each change replaces the whole array and reports a
 * copy of it.
 */
import { useState } from 'react';
import type { StyledCheckboxProps } from './StyledCheckbox';

export function useStyledCheckbox<Key extends string | number>({
  onChange,
  ...props
}: StyledCheckboxProps<Key>) {
  const options = props.options ?? [];
  const [selected, setSelected] = useState<Key[]>([...(props.defaultValue ?? [])]);
  const change = (next: Key[]) => {
    setSelected(next);
    onChange?.([...next]);
  };
  const isSelected = (key: Key) => selected.includes(key);
  return {
    selected,
    isSelected,
    changeHandler: (key: Key) =>
      change(isSelected(key) ? selected.filter(other => other !== key) : [...selected, key]),
    // Goes by count: of three options, none ticked gives false, one gives "mixed" and three give
    // true.
    getSelectedStatusIcon: (): boolean | 'mixed' =>
      selected.length > 0 && (selected.length >= options.length || 'mixed'),
    // Ticks everything unless all are ticked already, so a mixed group becomes full first and
    // empty at the next press.
    selectAllHandler: () => change(selected.length < options.length ? options.map(({ key }) => key) : []),
  };
}

export { useStyledCheckbox as StyledCheckboxHandler };
