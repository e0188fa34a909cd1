import { FEATURE_FLAGS } from '../../core/constants/app';
import { getValueByKey } from '../../core/schoolConfig';

/** A record of the services is known by its id: 24 hexadecimal digits. The GraphQL backend counts. */
export const isObjectId = (id: unknown): id is string => typeof id === 'string' && /^[\da-f]{24}$/i.test(id);

/** The school can do without the notification and the broadcast service. */
export const checkMsDisabled = async (): Promise<boolean> =>
  Boolean(parseInt(await getValueByKey(FEATURE_FLAGS.IS_MS_DISABLED), 10));

/**
 * What is being marked as read. A list that was asked for before the mark got through brings it back unread: `asSeen`,
 * taken when the list is asked for, puts that right.
 */
export function readMarks<Entry extends { ID: number | string }>(asRead: (entry: Entry) => Entry) {
  const marking = new Set<Entry['ID']>();
  return {
    async during<Answer>(ids: Entry['ID'][], mark: () => Promise<Answer>): Promise<Answer> {
      ids.forEach(id => marking.add(id));
      return mark().finally(() => ids.forEach(id => marking.delete(id)));
    },
    asSeen() {
      const marked = new Set(marking);
      return (entries: Entry[]) => entries.map(entry => (marked.has(entry.ID) ? asRead(entry) : entry));
    },
  };
}
