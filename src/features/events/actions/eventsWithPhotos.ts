/*
 * Loads events that have photos from either the GraphQL query or the class service, and can put
 * the list into the store. `askEventsWithPhotos` hands both forms to `askEitherForm`. The service
 * form needs several calls: it asks for the events first, then for photos by the ids it got, and
 * `transformEvents` joins the two. `fetchAllEventsHavePhoto` goes through the same path and
 * dispatches the list along with the request it started beforehand.
 */
import { askEitherForm } from '../../../core/ask';
import { getChildClasses } from '../../../core/children';
import type { ServiceClient } from '../../../core/service';
import type { Thunk } from '../../../core/types';
import { startRequest } from '../../../state/requests';
import { gqlFetchAllEventsHavePhoto } from '../documents';
import { classOpsService, MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS, ofEvents } from '../endpoints';
import { transformEvents, type ServiceEvent, type ServicePhoto } from '../serviceReplies';
import { eventsWithPhotosLoaded } from '../slices';
import type { EventsWithPhotosRequest } from '../types';
import { eventPhotosSortOrder, nulls, pagination, PER_PAGE, SORT, type Events } from './events';
import { askPage, askPages } from './serviceLists';

const { EVENT } = MS_PHASE_2D_CLASS_OPERATIONS_ENDPOINTS;

/**
 * Used only for a single event when the caller gives no `perPage`. The GraphQL form falls back to
 * `PER_PAGE` instead.
 */
const PHOTOS_PER_ALBUM = 10;

const photosPath = (eventIds: number[], page: number) =>
  EVENT.GET_EVENT_PHOTOS_BY_EVENT_ID({ page, sort: 'index', eventIds });

/** Photos of the events, by their place in the event, until there is one of each. */
async function somePhotosOf(client: ServiceClient, eventIds: number[], from = 1) {
  // Without events there is nobody to ask photos for, so no request goes out. Calling the empty
  // list whole also keeps the caller from marking more photos.
  if (!eventIds.length) return { entries: [], isWhole: true };
  return askPages(
    page => askPage<ServicePhoto>(client, photosPath(eventIds, page)),
    photos => {
      // Tested against what has been loaded so far, not just the last page. With events 5 and 9, a
      // first page holding only photos of 5 isn't enough; loading goes on until 9 turns up too,
      // the list ends or a page comes back empty.
      const shown = new Set(photos.map(({ fk_event }) => fk_event));
      return eventIds.every(id => shown.has(id));
    },
    from,
  );
}

async function msFetchAllEventsHavePhoto({
  childId,
  pageParams,
  eventID,
  imageFilter,
  hasAllPhotos,
}: EventsWithPhotosRequest): Promise<Events> {
  const client = classOpsService();
  if (eventID) {
    // The id is known already, so neither call has to wait for the other. If one of them fails,
    // the whole answer fails.
    const [event, photos] = await Promise.all([
      client.get<ServiceEvent>(EVENT.GET_EVENT_BY_ID(eventID)),
      askPage<ServicePhoto>(
        client,
        EVENT.GET_EVENT_PHOTOS_BY_EVENT_ID({
          page: imageFilter?.page || 1,
          sort: 'index',
          perPage: imageFilter?.perPage || PHOTOS_PER_ALBUM,
          eventIds: [eventID],
        }),
      ),
    ]);
    const [record] = transformEvents([event.data], { photos: photos.data });
    // The count is that of the service's list, not of the photos loaded: with 25 photos and a page
    // of 10, the album says 25. An event without `eventPhotos` stays without them.
    const eventPhotos = record.eventPhotos && { ...record.eventPhotos, totalCount: photos.totalCount };
    return { totalCount: 1, data: [{ ...record, eventPhotos }] };
  }
  const { page, perPage } = pagination(pageParams);
  // Without a child no classes are asked for, and both filters go out unset.
  const classIds = childId && (await getChildClasses(childId)).childClass;
  const query = { page, perPage, sort: SORT, category: 'have_photos', childId, classIds };
  const { totalCount, data } = await askPage<ServiceEvent>(client, EVENT.GET_EVENTS(query));
  const ids = data.map(({ id }) => id);
  // No test for "enough" is passed here, so `askPages` goes on to the end of the list or to an
  // empty page.
  if (hasAllPhotos && ids.length) {
    const { entries: photos } = await askPages(photoPage =>
      askPage<ServicePhoto>(client, photosPath(ids, photoPage)),
    );
    return { totalCount, data: transformEvents(data, { photos }) };
  }
  const { entries: photos, isWhole } = await somePhotosOf(client, ids, imageFilter?.page);
  const events = transformEvents(data, { photos });
  // `isWhole` speaks for the photos of these events taken together, not for one event, so the mark
  // goes on each of them.
  return { totalCount, data: isWhole ? events : events.map(event => ({ ...event, hasMorePhotos: true })) };
}

/** One page of a child's events that have photos, or with an `eventID` that event alone. */
export const askEventsWithPhotos =
  (reqData: EventsWithPhotosRequest): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const { childId, pageParams, eventID, imageFilter } = reqData;
    const list = await askEitherForm<Events | undefined>(dispatch, {
      ...ofEvents,
      name: 'FetchAllEventsHavePhoto',
      isServiceQuiet: true,
      mono: {
        query: gqlFetchAllEventsHavePhoto,
        variables: {
          childId,
          ...(eventID && { eventID }),
          pagination: pagination(pageParams),
          filterPage: imageFilter?.page || 1,
          filterPerPage: imageFilter?.perPage || PER_PAGE,
          eventPhotosSortOrder,
        },
        nulls,
        read: (data: { getAllEventsHavePhoto?: Events }) => data.getAllEventsHavePhoto,
      },
      ms: () => msFetchAllEventsHavePhoto(reqData),
    });
    return list ?? undefined;
  };

/** The same, into the store, which keeps what it holds when they couldn't be had. */
export const fetchAllEventsHavePhoto =
  (reqData: EventsWithPhotosRequest): Thunk<Promise<Events | undefined>> =>
  async dispatch => {
    const { childId: child, pageParams } = reqData;
    // Started before the list is asked for, so that the slice receives the reply together with the
    // request it belongs to.
    const request = startRequest('fetchAllEventsHavePhotoList', { child }, pageParams?.page);
    const list = await dispatch(askEventsWithPhotos(reqData));
    if (list) {
      const value = { data: { getAllEventsHavePhoto: list } };
      dispatch(eventsWithPhotosLoaded({ value, pageParams, request }));
    }
    return list;
  };
