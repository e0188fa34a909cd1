import { FEATURE_FLAGS } from '../../core/constants/app';
import { getValueByKey } from '../../core/schoolConfig';

/** A record of the services is known by its id: 24 hexadecimal digits. The GraphQL backend counts. */
export const isObjectId = (id: unknown): id is string => typeof id === 'string' && /^[\da-f]{24}$/i.test(id);

/** The school can do without the notification and the broadcast service. */
export const checkMsDisabled = async (): Promise<boolean> =>
  Boolean(parseInt(await getValueByKey(FEATURE_FLAGS.IS_MS_DISABLED), 10));
