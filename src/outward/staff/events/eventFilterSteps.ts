import type { EventFilterProps, OptionID } from './EventFilter';

export const ALL_CLASSES = 'allClasses';

/**
 * The lists are the caller's own, changed in place before the caller is told: screens read them then. What the caller
 * refuses ends the steps where they are.
 */
export async function selecetLevel(props: EventFilterProps, ID: OptionID): Promise<void> {
  const { levelSelected } = props;
  const at = levelSelected.indexOf(ID);
  if (at < 0) levelSelected.push(ID);
  else {
    levelSelected.splice(at, 1);
    await props.removeSelectedClass(ID, levelSelected);
  }
  await props.saveSelectedLevel(levelSelected);
  props.getLevelCb?.(true);
}

/** Answers whether all classes are on afterwards, which the caller never hears of. */
export function toggleClass(classSelected: OptionID[], ID: OptionID, isAllOn: boolean): boolean {
  if (ID === ALL_CLASSES) return !isAllOn;
  const at = classSelected.indexOf(ID);
  if (at >= 0) {
    classSelected.splice(at, 1);
    return isAllOn;
  }
  classSelected.push(ID);
  return false;
}

export async function resetFilterData(props: EventFilterProps): Promise<void> {
  await props.saveSelectedLevel([]);
  await props.saveSelectedClass([]);
  props.clearPreviousState();
  Promise.resolve(props.applyFilter([], [])).catch(() => {});
  props.getLevelCb?.(true);
}
