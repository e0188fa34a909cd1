import { readDate, schoolClock } from '../core/dates';
import type { Translate } from '../i18n/t';

const UPLOAD_LASTS = 10;

/** A post whose pictures are still on their way; after ten minutes they are taken for lost. */
export const isUploading = (status: string, updatedAt?: string | null): boolean =>
  status === 'in_progress' &&
  (!updatedAt || schoolClock().diff(readDate(updatedAt), 'minute', true) <= UPLOAD_LASTS);

const english: Record<string, string> = {
  'common.expiryOn': 'Expires on',
  'common.rsvpBy': 'RSVP by',
  'common.interpretation': 'Interpretation',
  'common.you': 'You',
  'common.person': 'person',
  'common.likedThis': 'liked this',
  'common.youAnd': 'You and',
  'common.peopleLikedThis': 'people liked this',
};

/** A text of the card, in English when the caller brings no look-up. */
export const textOf = (key: string, t?: Translate): string => t?.(key) ?? english[key];

export function likeText(count: number | undefined, isSelfLike: boolean, t?: Translate): string {
  if (count === 0) return '0 Like';
  if (!count || count < 0) return '';
  const words =
    count === 1
      ? [...(isSelfLike ? ['common.you'] : [1, 'common.person']), 'common.likedThis']
      : [...(isSelfLike ? ['common.youAnd', count - 1] : [count]), 'common.peopleLikedThis'];
  return words.map(word => (typeof word === 'string' ? textOf(word, t) : word)).join(' ');
}

/** The most lines of a text that is not opened. */
export const SHORT = 4;

/** Whether a post has something to open: the rest of a long text, or what stands only in the opened card. */
export const isExpandable = (lines: number, hasExtraContent: boolean, hasInterpretation: boolean): boolean =>
  lines > SHORT || hasInterpretation || (lines < SHORT && hasExtraContent);
