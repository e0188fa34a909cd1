/*
 * Works out the texts that go with an announcement's preview: the one time to show, and the notes
 * for staff on how it is sent. Both functions choose by tab and pass a date with a set of day
 * patterns to calendarTime, which picks the pattern by how far the date is from today. They only
 * read the announcement.
 */
import { KitConstants } from '../../core/constants/kit';
import { calendarTime, type DateValue } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import type { IconProps } from '../Icon';

/** What the preview shows of a broadcast. */
export interface Announcement {
  subject?: string;
  /** HTML. */
  description?: string;
  status?: string;
  user?: { firstname?: string | null; lastname?: string | null };
  broadcastingAttachments?: {
    data?: { ID?: number; fileKey?: string; fileSize?: number; presignedFileKey?: string }[];
  };
  publishedDate?: DateValue;
  createdAt?: DateValue;
  updatedAt?: DateValue;
  recalledDate?: DateValue;
  from?: DateValue;
  isSendEmail?: boolean;
}

/**
 * Used for days that are neither today, yesterday nor tomorrow, such as "05 Mar 2024 • 09:05 AM".
 */
const FAR = 'DD MMM YYYY • hh:mm A';
const sent = {
  sameDay: '[Today] • hh:mm A',
  lastDay: '[Yesterday] • hh:mm A',
  nextDay: '[Tomorrow] • h:mm A',
  sameElse: FAR,
};
/**
 * Differs from the sent patterns only in which neighbouring day pads its hour: here yesterday
 * reads "9:05 AM" and tomorrow "09:05 AM".
 */
const scheduled = {
  sameDay: '[Today] • hh:mm A',
  lastDay: '[Yesterday] • h:mm A',
  nextDay: '[Tomorrow] • hh:mm A',
  sameElse: FAR,
};

export function previewTime(
  { publishedDate, createdAt, updatedAt, recalledDate }: Announcement,
  { tabIndex, isParentApp }: { tabIndex?: number; isParentApp?: boolean },
): string {
  // The parent app comes first, so its tabIndex doesn't matter. An announcement without a
  // publishing date falls back to its creation date.
  if (isParentApp || tabIndex === KitConstants.SENT_TAB_INDEX)
    return calendarTime(publishedDate || createdAt, sent);
  if (tabIndex === KitConstants.SCHEDULE_TAB_INDEX) return calendarTime(updatedAt, scheduled);
  // For the tabs that are left, the recall counts if there was one, otherwise the last change.
  return calendarTime(recalledDate || updatedAt, sent);
}

interface Note {
  /**
   * Optional, because the note about the sender has no icon. The type admits only names from the
   * material set.
   */
  icon?: Extract<IconProps, { set: 'material' }>['name'];
  text: string;
}

/** How it went out, or will: for staff only. */
export function staffNotes(
  { from, isSendEmail, status }: Announcement,
  { t, creatorRole, tabIndex }: { t: Translate; creatorRole: string; tabIndex?: number },
): Note[] {
  const isSent = tabIndex === KitConstants.SENT_TAB_INDEX;
  const time = calendarTime(from, tabIndex === KitConstants.SCHEDULE_TAB_INDEX ? scheduled : sent);
  // A recalled announcement or a draft gets no notes, whatever its other fields hold.
  if (status === KitConstants.RECALLED || status === KitConstants.DRAFT) return [];
  // Each entry is a note or false, and their order is the order on screen. The schedule note needs
  // a from date, the email note its flag, and the sender note both a role and the sent tab.
  const notes: (Note | false)[] = [
    !!from && {
      icon: 'schedule',
      text: `${creatorRole ? `${t('message.scheduledBy')} ${creatorRole}` : t('message.scheduled')}: ${time}`,
    },
    !!isSendEmail && { icon: 'email', text: t(isSent ? 'common.alsoSentAsEmail' : 'message.alsoSendEmail') },
    !!creatorRole && isSent && { text: `${t('message.announcementSentBy')} ${creatorRole}` },
  ];
  return notes.filter(note => note !== false);
}
