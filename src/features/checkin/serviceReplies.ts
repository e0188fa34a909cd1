/*
 * Joins separate service answers into one list of children, in the nested shape that the callers
 * read. The list of children leads: the other answers are looked up by a child's id, and one that
 * is missing leaves empty values instead of dropping the child.
 */
import type { HttpReply } from '../../core/http';
import { retrieveDataMapper, retrieveObjectMapper } from '../../core/mapping';

/**
 * A name before the colon is the key in the result, so id becomes ID; the others turn into camel
 * case, as image_key into imageKey.
 */
const CHILD = ['ID:id', 'firstname', 'lastname', 'image_key', 'birth_certificate'];
const PARENT = ['ID:id', 'firstname', 'lastname', 'identification_no'];
const CHECK_IN_OUT = [
  'ID:id',
  'type:type_string',
  'date',
  'time',
  'remarks',
  'status:status_string',
  'source:source_string',
  'created_by',
];

type Reply = Pick<HttpReply, 'data'> | null | undefined;
const payload = (reply: Reply) => reply?.data?.data;

/** The children of a parent, put together from the answers of three services. What is missing is empty. */
export function transformFindChildrenByParent(
  children: Reply,
  levels?: Reply,
  levelAt?: Reply,
  classAt?: Reply,
  relations?: Reply,
  checkInOuts?: Reply,
) {
  // Returns an object to be used whole: class 4 gives { class: { ID: 4, label: 'Owls' } }, and no
  // match gives {} rather than a class that is undefined.
  const labelled = (reply: Reply, id: number, name: string) => {
    const found = retrieveDataMapper(payload(reply), id, ['id', 'label']);
    return found ? { [name]: found } : {};
  };
  const data = (payload(children) ?? []).map((child: any) => {
    const { id } = child;
    // This map is keyed by child id directly under data, one layer higher than payload reads.
    const checks = checkInOuts?.data?.[id];
    return {
      ...retrieveObjectMapper(child, CHILD),
      imageKeyPresignedURL: child.image_key_presigned_url ?? '',
      currentLevel: retrieveDataMapper(payload(levels), id, ['id', 'fk_centre'], 'fk_child') ?? {},
      childClassAt: labelled(classAt, id, 'class'),
      childLevelAt: labelled(levelAt, id, 'level'),
      childRelations: { data: relationsOf(payload(relations)?.[id]) },
      checkInOuts: {
        totalCount: checks?.totalCount ?? 0,
        data: (checks?.data ?? []).map((check: any) => retrieveObjectMapper(check, CHECK_IN_OUT)),
      },
    };
  });
  return { data: { findAllChildrenByParent: { data } } };
}

const relationsOf = (entry: any) =>
  (entry?.child_relation?.data ?? []).flatMap((relation: any) => {
    // entry needs no check here: the callback runs only when entry had relations to go through.
    const parent = entry.parent?.data?.find((one: any) => one.id === relation.fk_parent);
    // An empty array makes flatMap drop a relation whose parent isn't in the answer, so a relation
    // in the result has its parent.
    return parent ? [{ ID: relation.id, parent: retrieveObjectMapper(parent, PARENT) }] : [];
  });
