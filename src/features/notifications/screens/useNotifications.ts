/*
 * Gives the notification screen its entries, its paging and the handling of a tap. The entries
 * live in the store; useLoaded gets them from there and asks for pages by dispatching
 * getNotificationList. A tap on an unread entry marks it as read and then fetches count and list
 * anew, while the target opens without waiting for that. A target is either a deep link or a key
 * of notificationRouteMap.
 */
import { AppConstants } from '../../../core/constants/app';
import { showCustomAlert } from '../../../core/errors';
import { registered } from '../../../core/registry';
import { log } from '../../../core/log';
import { t } from '../../../i18n/t';
import { openAddress, sayNotFound } from '../../../frame/openAddress';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { useChildrenToday } from '../../checkin/useChildrenToday';
import {
  getNotificationCount,
  getNotificationList,
  notificationsOwner,
  readNotification,
} from '../actions/notifications';
import { missingRecordAlert } from '../missingRecordAlert';
import { notificationRouteMap } from '../notificationRouteMap';
import type { NotificationRecord } from '../types';
import { missingRecordMessage } from './MissingRecordMessage';

/** So many in a row, some two months, and the list stops looking back by itself; who scrolls on still asks. */
const EMPTY_PAGES = 5;

const perPage = AppConstants.PERPAGE_DEFAULT;

export function useNotifications() {
  const dispatch = useAppDispatch();
  const held = useAppSelector(state => state.notification.notificationList);
  const fkUser: number | undefined = useAppSelector(state => state.userDetails.data?.me?.ID);
  const children = useChildrenToday();
  const list = useLoaded({
    owner: notificationsOwner,
    held: { owner: held?.owner, data: held?.data },
    load: page => dispatch(getNotificationList(false, { page, perPage, sort: ['-created_at'] })),
    // News may have come since the parent was here.
    isFresh: () => false,
  });

  // Count and list are fetched together, so that the unread number is renewed along with the
  // entries.
  const update = () => Promise.all([dispatch(getNotificationCount({ fkUser })), list.reload()]);

  async function markAsRead({ ID }: NotificationRecord) {
    // The mark is awaited before anything is fetched, since answers asked for earlier could still
    // have the entry as unread.
    await dispatch(readNotification(ID));
    await update();
  }

  function open({ meta, navigate = '' }: NotificationRecord) {
    const link = meta?.deepLink;
    // A deep link takes precedence over the route key, and one of mere spaces counts as missing.
    if (!link?.trim()) {
      const route = notificationRouteMap.get(navigate);
      // A key that the map lacks is reported as not found; without any key the tap opens nothing.
      if (route) registered.navigate(route, { backNavigation: 'Notifications' });
      else if (navigate) sayNotFound(dispatch);
      return;
    }
    // A link without "/Home/" gets no refusal here and goes on to be opened.
    const refusal = missingRecordAlert(link, children);
    if (refusal) {
      const alert = { primaryButtonText: t('common.okayButtonText') };
      return dispatch(showCustomAlert(true, { ...alert, customComponent: missingRecordMessage(t(refusal)) }));
    }
    // Nobody waits for the opening; a link that can't be opened leaves a log entry from here.
    void openAddress(link).then(isOpen => {
      if (!isOpen) log('Exception occurred while trying to navigate from In-App Notifications', {}, 'error');
    });
  }

  // Later spreads win. A partial first page thus turns even 'none' into 'failed' and makes
  // loadMore a reload, though not while a page is loading. `reload` comes last, so callers renew
  // the count too, whereas loadMore uses the list's own reload.
  return {
    ...list,
    // No page is the last: each further one looks back for longer, to where nobody would want to read.
    ...((held?.emptyResponseCount ?? 0) >= EMPTY_PAGES && { nextPage: 'none' as const }),
    ...(held?.isPartial &&
      list.nextPage !== 'loading' && { nextPage: 'failed' as const, loadMore: list.reload }),
    reload: update,
    onPressNotification(notification: NotificationRecord) {
      // An entry that is already read skips both the mark and the fetching that follows it.
      if (!notification.read) void markAsRead(notification);
      open(notification);
    },
  };
}
