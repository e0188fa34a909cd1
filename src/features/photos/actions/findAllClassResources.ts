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
const sort = ['-pinned', 'index', '-updated_at'];

/** One page of the files that a child's class shares. Without an answer the store keeps what it holds. */
export const findAllClassResources =
  (child: number, page: number): Thunk<Promise<ClassResourceSection[] | undefined>> =>
  async dispatch => {
    const request = startRequest('allClassResources', { child }, page);
    const { childClass } = await getChildClasses(child);
    const fkClass = childClass[0] ?? null;
    const pagination = { page, perPage: AppConstants.RESOURCE_PERPAGE };
    const list = await askEitherForm<Listed<ClassResourceSection> | undefined>(dispatch, {
      flag: ofEvents.flag,
      module: MODULE_NAME.CLASS_RESOURCE,
      name: 'FindAllClassResources',
      isServiceQuiet: true,
      mono: {
        query: gqlFindAllClassResources,
        variables: { filter: { type: 'section', fkClass }, ...pagination, sort },
        read: (data: { findAllClassResources?: Listed<ClassResourceSection> }) => data.findAllClassResources,
      },
      async ms() {
        const query = { ...pagination, sort, classID: fkClass };
        const { data } = await classOpsService().get<ServiceSections>(SECTION_AND_RESOURCES_GET_URL(query));
        return transformFindAllClassResourcesResponse(data);
      },
    });
    if (!list) return undefined;
    const value = { data: { findAllClassResources: list } };
    dispatch(classResourcesLoaded({ value, reqParam: { page }, request }));
    return list.data ?? [];
  };
