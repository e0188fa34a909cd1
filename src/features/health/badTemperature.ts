import { KitConstants } from '../../core/constants/kit';
import { getSchoolConfigPersistStorage } from '../../core/storage';
import { getConfigValue } from '../../core/utils';

/** From which temperature on a child has fever: the school's own value, as it stores it, or the usual one. */
export async function getBadTemperatureThreshold(): Promise<string | number> {
  const config = await getSchoolConfigPersistStorage();
  const entries: { key: string; value: string }[] = config?.data ?? [];
  return (
    getConfigValue(entries, KitConstants.TEMPERATURE_THRESHOLD) || KitConstants.BAD_TEMPERATURE_THRESHOLD
  );
}
