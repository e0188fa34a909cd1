/*
 * Chooses the badge and the picture of an event card. The badge depends on the reply and, only
 * while a reply is awaited, on the deadline; the picture depends on the address alone.
 */
import { Config } from '../../core/config';
import { DEFAULT_IMAGES, KitConstants } from '../../core/constants/kit';
import { now, readDate, type DateValue } from '../../core/dates';
import { ownWord } from '../../core/text';
import { baseStylesV2 } from '../theme';

const { status, neutral } = baseStylesV2.baseColor;

/** A reply shows for good; the wish for one only until the end of its last day. */
export function replyBadge(eventStatus?: string, eventDeadline?: DateValue) {
  if (eventStatus === KitConstants.ATTENDING) {
    return { caption: KitConstants.ATTENDING_LABEL, color: status.success };
  }
  if (eventStatus === KitConstants.NOT_ATTENDING) {
    return { caption: KitConstants.NOT_ATTENDING_LABEL, color: neutral.grey };
  }
  if (!eventStatus) return undefined;
  // A status other than the known ones still gets a grey badge, with its caption made by ownWord.
  if (eventStatus !== KitConstants.YET_TO_RSVP) return { caption: ownWord(eventStatus), color: neutral.grey };
  const deadline = readDate(eventDeadline);
  // A deadline at 09:00 is still open at 18:00 that day, and closed from the next midnight on. A
  // missing one counts as closed.
  const isOpen = deadline.isValid() && !deadline.isBefore(now().startOf('day'));
  if (!isOpen) return undefined;
  return { caption: KitConstants.YET_TO_RSVP_LABEL, color: status.warning };
}

/**
 * An address containing "http" is kept as it is. Anything else is joined to the base address with
 * a slash, and a missing or empty one becomes the default picture.
 */
export const eventPicture = (imageUri?: string | null) =>
  imageUri?.includes('http')
    ? imageUri
    : `${Config.CLOUD_FRONT_URL}/${imageUri || DEFAULT_IMAGES.DEFAULT_EVENT_IMAGE_URL}`;
