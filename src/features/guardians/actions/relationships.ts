/*
 * Fetches lists of configuration codes, chiefly what a person can be to a child. Two of the
 * fetches look up the stored school, keep their list in the store and resolve to nothing. The
 * third takes the school from its caller and returns the reply without storing it, so whoever asks
 * must use the result.
 */
import { MODULE_NAME } from '../../../core/constants/app';
import { askGraphQL } from '../../../core/ask';
import { getSchoolId } from '../../../core/storage';
import type { ConfigCode, GraphQLResult, Listed, Thunk } from '../../../core/types';
import { gqlFindAllConfigByCategory, gqlFindAllRelationship, gqlRelationshipConfig } from '../documents';
import { relationshipOptionsLoaded, relationshipsLoaded } from '../slices';

const module = MODULE_NAME.ACCOUNTS_AND_SETTINGS;
const NOT_PARENTS = 'non_parent_relationship';
const PARENTS = 'Relation_Child';

interface Codes {
  findAllConfigByCategory?: Listed<ConfigCode>;
}
/**
 * A missing list becomes an empty one. That is still truthy, so an answer without codes passes the
 * later checks and replaces what the store held.
 */
const codesOf = (list?: Listed<ConfigCode>) => list?.data ?? [];

export const setRelationshipOptions = (payload: ConfigCode[]) => relationshipOptionsLoaded({ payload });

/** Fetches what a guardian who is no parent can be to a child. */
export const findAllConfigByCategory =
  (category = ''): Thunk<Promise<void>> =>
  async dispatch => {
    // An empty category falls back to the non-parent one. The school is read first, and the
    // question waits for it.
    const payload = await askGraphQL(dispatch, {
      name: 'findAllConfigByCategory',
      module,
      query: gqlFindAllConfigByCategory,
      variables: { searchCategory: category || NOT_PARENTS, fkSchool: await getSchoolId() },
      read: (data: Codes) => codesOf(data.findAllConfigByCategory),
    });
    if (payload) dispatch(setRelationshipOptions(payload));
  };

/** Fetches what anybody can be to a child: the child switcher and the profiles name relations by it. */
export const findAllRelationship = (): Thunk<Promise<void>> => async dispatch => {
  const data = await askGraphQL(dispatch, {
    name: 'findAllRelationship',
    module,
    query: gqlFindAllRelationship,
    variables: { fkSchool: await getSchoolId(), searchStringOne: NOT_PARENTS, searchStringTwo: PARENTS },
    // One question brings two lists, joined with the non-parent codes in front. If either is
    // missing, the other still gets through.
    read: ({ nonParent, parent }: Record<'nonParent' | 'parent', Listed<ConfigCode>>) => [
      ...codesOf(nonParent),
      ...codesOf(parent),
    ],
  });
  if (data) dispatch(relationshipsLoaded({ payload: { data } }));
};

interface CodesWanted {
  searchCategory?: string;
  /**
   * Comes in several forms and is turned into a number before sending: "12" becomes 12, while "",
   * 0, false, undefined and text that is no number become null.
   */
  filter: { fkSchool?: number | string | false | null };
}

/** The school's choices of any kind, such as the reasons for which a centre turns a guardian down. */
export const fetchRelationshipConfig =
  (
    { searchCategory, filter }: CodesWanted,
    shouldShowLoader = true,
  ): Thunk<Promise<GraphQLResult<Codes> | undefined>> =>
  dispatch =>
    askGraphQL(dispatch, {
      name: 'fetchRelationshipConfig',
      module,
      query: gqlRelationshipConfig,
      variables: {
        ...(searchCategory && { searchCategory }),
        filter: { fkSchool: Number(filter.fkSchool) || null },
      },
      shouldShowLoader,
      isQuiet: true,
      // Keeps the GraphQL envelope, so a caller can tell a reply without codes from no reply at
      // all.
      read: (data: Codes) => ({ data }),
    });
