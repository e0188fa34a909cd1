import { Kind, parse } from 'graphql';

/** How people call this GraphQL request: the document's own name, else its first field. */
export function operationName(body: any): string | null {
  if (typeof body?.query !== 'string') return null;
  try {
    const operations = parse(body.query).definitions.filter(node => node.kind === Kind.OPERATION_DEFINITION);
    const asked = operations.find(({ name }) => name?.value === body.operationName) ?? operations[0];
    const [field] = asked.selectionSet.selections;
    return asked.name?.value ?? (field.kind === Kind.FIELD ? field.name.value : null);
  } catch {
    return null;
  }
}
