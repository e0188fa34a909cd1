/*
 * Fetches the sections of files that a class shares and puts them into the store.
 * `findAllClassResources` looks up the child's classes, builds the filter and the order, and
 * leaves the request to `loadClassResources`, which can also be dispatched directly with a filter
 * of one's own. There `askEitherForm` gets a GraphQL and a service form of the same question, and
 * both must yield a `Listed` of sections.
 */
import { askEitherForm } from '../../../core/ask';
import { getChildClasses } from '../../../core/children';
import { AppConstants, MODULE_NAME } from '../../../core/constants/app';
import type { Listed, Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../../events/endpoints';
import { gqlFindAllClassResources } from '../documents';
import { transformFindAllClassResourcesResponse, type ServiceSections } from '../serviceReplies';
import { classResourcesLoaded } from '../slices';
import type { ClassResourceSection } from '../types';

const { SECTION_AND_RESOURCES_GET_URL } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS.RESOURCES;
/**
 * Pinned sections come first, then the rising index decides, and among equals the last changed
 * leads.
 */
const SORT = ['-pinned', 'index', '-updated_at'];

export interface ResourcesRequest {
  filter?: { type?: string; fkClass?: number | null };
  page?: number;
  perPage?: number;
  sort?: string[];
}

/** One page of the files that a class shares, in `child`'s name. Without an answer the store keeps what it holds. */
export const loadClassResources =
  (
    child: number,
    { filter, page = 1, perPage, sort = [] }: ResourcesRequest,
  ): Thunk<Promise<Listed<ClassResourceSection> | undefined>> =>
  async dispatch => {
    const request = startRequest('allClassResources', { child }, page);
    const list = await askEitherForm<Listed<ClassResourceSection> | undefined>(dispatch, {
      flag: ofEvents.flag,
      module: MODULE_NAME.CLASS_RESOURCE,
      name: 'FindAllClassResources',
      isServiceQuiet: true,
      mono: {
        query: gqlFindAllClassResources,
        variables: { filter, page, perPage: perPage ?? AppConstants.RESOURCE_PERPAGE, sort },
        read: (data: { findAllClassResources?: Listed<ClassResourceSection> }) => data.findAllClassResources,
      },
      async ms() {
        // Without `perPage` this form falls back on another constant than the GraphQL form above,
        // so a caller that needs one page size for both has to pass it.
        const size = perPage ?? AppConstants.PERPAGE_DEFAULT;
        // Of the filter, the class is what travels to the service; `type` stays behind.
        const query = { page, perPage: size, sort, classID: filter?.fkClass };
        const { data } = await classOpsService().get<ServiceSections>(SECTION_AND_RESOURCES_GET_URL(query));
        return transformFindAllClassResourcesResponse(data);
      },
    });
    if (!list) return undefined;
    const value = { data: { findAllClassResources: list } };
    dispatch(classResourcesLoaded({ value, reqParam: { page }, request }));
    return list;
  };

/** One page of the files that a child's class shares. */
export const findAllClassResources =
  (child: number, page: number): Thunk<Promise<ClassResourceSection[] | undefined>> =>
  async dispatch => {
    const { childClass } = await getChildClasses(child);
    if (!childClass.length) {
      // Without a class the backends answer the files of others.
      const value = { data: { findAllClassResources: { totalCount: 0, data: [] } } };
      // The empty list is dispatched and not just returned, so that the store hears of it too. No
      // query is sent, hence the request starts right here.
      dispatch(classResourcesLoaded({ value, request: startRequest('allClassResources', { child }) }));
      return [];
    }
    // Of several classes the first one counts.
    const filter = { type: 'section', fkClass: childClass[0] ?? null };
    const list = await dispatch(
      loadClassResources(child, { filter, page, perPage: AppConstants.RESOURCE_PERPAGE, sort: SORT }),
    );
    // Undefined passes through as "no answer", while an answer without `data` becomes [].
    return list && (list.data ?? []);
  };
