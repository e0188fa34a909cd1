/*
 * Adapts the events feature to the arguments and reply shapes that callers use. Most actions
 * rename what they are given, run one of the feature's thunks and let `replying` name the answer.
 * `isMono` looks the backend up anew at each use; it decides about some loaders, how photos are
 * gathered, the shape of calendar rows and the name of one reply. Lists that can carry photos pass
 * through `withAlbum`, which fills the open album before it returns the list.
 */
import { showErrorMessage } from '../../core/errors';
import { doneOf, isDone, isGraphQL, knowing, reply, replying, underLoader } from './replying';
import { registered } from '../../core/registry';
import type { Listed, Thunk } from '../../core/types';
import { dispatchPhotoAlbum } from '../../features/home/actions/images';
import * as calendar from '../../features/events/actions/calendar';
import * as events from '../../features/events/actions/events';
import * as albums from '../../features/events/actions/eventsWithPhotos';
import * as categories from '../../features/events/actions/findAllConfigCategory';
import * as leave from '../../features/events/actions/leave';
import * as rsvp from '../../features/events/actions/rsvp';
import { ofEvents } from '../../features/events/endpoints';
import * as service from '../../features/events/serviceReplies';
import { agendaCleared, leavesCleared } from '../../features/events/slices';
import type { AgendaItem, EventRecord, EventsWithPhotosRequest, NewGuest } from '../../features/events/types';

const isMono = () => isGraphQL(ofEvents.flag);

/**
 * The loader needs both the caller's wish and the GraphQL backend; `showLoader` alone does not
 * bring it up.
 */
export const fetchUpcomingEvents = (
  showLoader = true,
  school?: number,
  classes?: number[],
  filter?: object,
  child?: number,
) =>
  replying(
    'getUpcomingEvents',
    underLoader(events.loadUpcomingEvents({ school, classes, child }, filter), showLoader && isMono()),
  );

/**
 * Callers cannot set `hasAllPhotos`, since the type leaves it out.
 */
type PhotosAsked = Omit<EventsWithPhotosRequest, 'hasAllPhotos'>;

/** A page of photos that was asked for also goes into the open album. */
const withAlbum =
  (
    ask: Thunk<Promise<Listed<EventRecord> | undefined>>,
    { page, perPage }: PhotosAsked['imageFilter'] = {},
  ): typeof ask =>
  async dispatch => {
    // The list must come first because the photos are taken from it. A missing or zero `page` or
    // `perPage` leaves the album untouched.
    const list = await dispatch(ask);
    if (!list || !page || !perPage) return list;
    // This backend pages each event's photos by themselves, the service those of all events together.
    const shown = isMono() ? list.data?.slice(0, 1) : list.data;
    // With two events holding 2 and 1 photos, GraphQL yields the 2 photos of the first event and
    // the service yields all 3. An event without photos adds nothing.
    const photos = shown?.flatMap(({ eventPhotos }) => eventPhotos?.data ?? []) ?? [];
    // GraphQL's page goes to the album even when it is empty, while an empty page from the service
    // is skipped.
    if (isMono() || photos.length)
      await dispatch(
        dispatchPhotoAlbum(
          photos.map(photo => ({ ...photo, imagePath: photo.fileKey })),
          page,
        ),
      );
    return list;
  };

interface AllEvents extends Omit<PhotosAsked, 'childId'> {
  IDschool?: number;
  fkClass?: number[];
  fkChild?: number;
}

/** With `isIDSpesificCall` the list in the store stays as it is; so below. */
export const fetchAllEvent = (
  { IDschool, fkClass, fkChild, ...asked }: AllEvents = {},
  showLoader = false,
  isIDSpesificCall = false,
) => {
  const ask = isIDSpesificCall ? events.askAllEvents : events.loadAllEvents;
  // School, classes and child go as one object, and everything else, `imageFilter` included, goes
  // on as it was given.
  const list = ask({ school: IDschool, classes: fkClass, child: fkChild }, asked);
  return replying('getAllEvents', underLoader(withAlbum(list, asked.imageFilter), showLoader && isMono()));
};

export const fetchAllEventsHavePhoto = (
  asked: PhotosAsked = {},
  showLoader = false,
  isIDSpesificCall = false,
) => {
  const ask = isIDSpesificCall ? albums.askEventsWithPhotos : albums.fetchAllEventsHavePhoto;
  // Here `showLoader` counts on either backend, unlike in `fetchAllEvent`.
  return replying('getAllEventsHavePhoto', underLoader(withAlbum(ask(asked), asked.imageFilter), showLoader));
};

export const getEvent = (IDEvent: number, IDChild?: number) =>
  replying('eventById', events.loadEvent({ event: IDEvent, child: IDChild }), doneOf);

/**
 * Sends no request: it builds the event from parts the caller already holds and wraps it under the
 * same name that `getEvent` uses.
 */
export const transformEventByIdResponse = (
  { data }: { data: service.ServiceEvent },
  photos: Listed<service.ServicePhoto>,
  rsvps: service.ServiceRsvp[],
) => reply('eventById', service.transformEventByIdResponse(data, photos, rsvps));

/**
 * The feature gives a bare array, so the count is its length: 3 rows give `totalCount: 3`, and an
 * empty array still gives a reply with 0. A missing array stays missing.
 */
export const getEventRsvpChildList = (
  IDEvent: number,
  { fkChild }: { fkChild?: number } = {},
  showLoader = true,
) =>
  replying(
    'getEventRsvpChildList',
    underLoader(rsvp.getEventRsvpChildList({ event: IDEvent, child: fkChild }), showLoader && isMono()),
    data => data && { totalCount: data.length, data },
  );

interface ChildReply {
  IDEvent: number;
  IDChild: number;
}

export const addChildToRsvpList = (
  { IDEvent, IDChild, eventGuestCreate = [] }: ChildReply & { eventGuestCreate?: NewGuest[] },
  showLoader = true,
) => {
  const owner = { event: IDEvent, child: IDChild };
  // The child's present reply is read before the change and its first row is handed on; that row
  // is undefined when there is none.
  const add = knowing(rsvp.getEventRsvpChildList(owner, true), before =>
    rsvp.addChildToRsvpList(owner, eventGuestCreate, before?.[0]),
  );
  return replying('addChildIntoRsvpList', underLoader(add, showLoader && isMono()), isDone);
};

export const removeChildFromRsvpList = ({ IDEvent, IDChild, rsvpId }: ChildReply & { rsvpId?: number }) =>
  replying(
    'removeChildFromRsvpList',
    rsvp.removeChildFromRsvpList({ event: IDEvent, child: IDChild }, rsvpId),
    isDone,
  );

interface Guests {
  IDEvent: number;
  IDEventRsvp: number;
  IDEventRsvpGuests: number[];
}

/**
 * The name of the reply follows the backend, so a caller that reads the answer by name has to
 * expect either one.
 */
export const removeRsvpGuest = ({ IDEvent, IDEventRsvp, IDEventRsvpGuests }: Guests) =>
  replying(
    isMono() ? 'removeEventRsvpGuestsByEventRsvp' : 'removeChildFromRsvpList',
    rsvp.removeRsvpGuest({ event: IDEvent }, IDEventRsvp, IDEventRsvpGuests),
    isDone,
  );

export const findAllConfigCategory = (searchCategory: string, filter?: object) =>
  replying(
    'findAllConfigByCategory',
    categories.findAllConfigCategory(searchCategory, filter),
    data => data && { data },
  );

export const getHolidaysOfYearForCalendar = ({ year }: { year: number }) =>
  calendar.getHolidaysOfYearForCalendar(year);

type EventsAsked = Omit<Parameters<typeof calendar.getAllEventsForCalendar>[0], 'child'>;

/** The service's rows carry the service's own name of their id, too. */
export const getAllEventsForCalendar =
  ({
    activeChildID,
    ...asked
  }: EventsAsked & { activeChildID: number }): ReturnType<typeof calendar.getAllEventsForCalendar> =>
  async dispatch => {
    const rows = await dispatch(calendar.getAllEventsForCalendar({ ...asked, child: activeChildID }));
    // The spread comes after `id`, so a row that already has an `id` keeps it. A row `{ ID: 7 }`
    // from the service becomes `{ id: 7, ID: 7 }`.
    return isMono() ? rows : rows?.map(row => ({ id: row.ID, ...row }));
  };

/** Opens an entry of the calendar; one of another kind opens nothing. */
export function handleOnAgendaItemClicked(entry: AgendaItem & { item?: { ID?: number; id?: number } }) {
  const {
    eventType,
    item,
    id = null,
    name: title,
    description,
    eventStartDate: from,
    eventEndDate: to,
  } = entry;
  if (eventType === 'leave' || eventType === 'holiday') return calendar.handleOnAgendaItemClicked(entry);
  if (eventType === 'event') {
    // The id of the item wins over that of the entry: an item `{ ID: 12 }` in an entry with id 5
    // opens 12. `??` passes over only null and undefined, so an id of 0 is kept.
    const eventId = item?.id ?? item?.ID ?? id;
    const eventData = { ...entry, ID: eventId ?? undefined, title, description, from, to };
    registered.navigate('DetailScreen', { eventId, eventData, backNavigation: 'Calendar' });
  }
  // Entries of unknown kinds end here, and so do events once the navigation has been started.
  return showErrorMessage(false);
}

export const applyLeave =
  (request: Parameters<typeof leave.applyLeave>[0]): ReturnType<typeof leave.applyLeave> =>
  async dispatch => {
    // The app goes back only on a truthy result, so otherwise the current screen stays open. The
    // result is handed on in both cases.
    const done = await dispatch(leave.applyLeave(request));
    if (done) registered.goBack();
    return done;
  };

export const clearAgenda = () => agendaCleared();

/**
 * The clearing itself is synchronous; the async wrapper gives callers a promise to await, and
 * `void` keeps the dispatched action out of it.
 */
export const clearLeaveData = (): Thunk<Promise<void>> => async dispatch => void dispatch(leavesCleared());
