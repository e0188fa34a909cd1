import { MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL } from '../../../core/ask';
import { getSchoolId } from '../../../core/storage';
import type { ConfigCode, Listed, Thunk } from '../../../core/types';
import { gqlFindAllConfigByCategory, gqlFindAllRelationship, gqlRelationshipConfig } from '../documents';
import { relationshipOptionsLoaded, relationshipsLoaded } from '../slices';

const module = MODULE_NAME.ACCOUNTS_AND_SETTINGS;
const NOT_PARENTS = 'non_parent_relationship';
const PARENTS = 'Relation_Child';

interface Codes {
  findAllConfigByCategory?: Listed<ConfigCode>;
}
const codesOf = (list?: Listed<ConfigCode>) => list?.data ?? [];

/** Fetches what a guardian who is no parent can be to a child. */
export const findAllConfigByCategory =
  (category = ''): Thunk<Promise<void>> =>
  async dispatch => {
    const payload = await askGraphQL(dispatch, {
      name: 'findAllConfigByCategory',
      module,
      query: gqlFindAllConfigByCategory,
      variables: { searchCategory: category || NOT_PARENTS, fkSchool: await getSchoolId() },
      read: (data: Codes) => codesOf(data.findAllConfigByCategory),
    });
    if (payload) dispatch(relationshipOptionsLoaded({ payload }));
  };

/** Fetches what anybody can be to a child: the child switcher and the profiles name relations by it. */
export const findAllRelationship = (): Thunk<Promise<void>> => async dispatch => {
  const data = await askGraphQL(dispatch, {
    name: 'findAllRelationship',
    module,
    query: gqlFindAllRelationship,
    variables: { fkSchool: await getSchoolId(), searchStringOne: NOT_PARENTS, searchStringTwo: PARENTS },
    read: ({ nonParent, parent }: Record<'nonParent' | 'parent', Listed<ConfigCode>>) => [
      ...codesOf(nonParent),
      ...codesOf(parent),
    ],
  });
  if (data) dispatch(relationshipsLoaded({ payload: { data } }));
};

/** The reasons for which a centre turns a guardian down. */
export const fetchRejectionReasons = (): Thunk<Promise<ConfigCode[] | undefined>> => async dispatch =>
  askGraphQL(dispatch, {
    name: 'fetchRelationshipConfig',
    module,
    query: gqlRelationshipConfig,
    variables: {
      searchCategory: 'guardian_rejection_reason',
      filter: { fkSchool: Number(await getSchoolId()) || null },
    },
    showGenericError: false,
    read: (data: Codes) => codesOf(data.findAllConfigByCategory),
  });
