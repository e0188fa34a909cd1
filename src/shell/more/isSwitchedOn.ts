import { getValueByKey } from '../../core/schoolConfig';

/** A school's switch is on when its text begins with the number 1. */
export const isSwitchedOn = async (key: string) => parseInt(await getValueByKey(key), 10) === 1;
