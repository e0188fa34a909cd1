/**
 * Looks entries up in lists that the caller passes in and unwraps a service's reply, giving an
 * empty result where nothing is found.
 */
interface RelationshipOption {
  ID: number;
  description: string;
  label?: string;
}

export function getRelationship(
  relationId: number | null | undefined,
  options: RelationshipOption[] = [],
): { ID?: number; name: string; label?: string } {
  const option = options.find(({ ID }) => ID === relationId);
  return option ? { ID: option.ID, name: option.description, label: option.label } : { name: '' };
}

/**
 * The first entry with the key wins; without one the answer is an empty text.
 */
export const getConfigValue = (entries: { key: string; value: string }[] = [], key = ''): string =>
  entries.find(entry => entry.key === key)?.value ?? '';

/** The payload of a service's reply. */
export const retrieveListOrObject = (reply: any, asList = true): any =>
  reply?.data?.data ?? (asList ? [] : {});
