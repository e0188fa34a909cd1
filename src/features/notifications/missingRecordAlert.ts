import { DATE_FORMAT_IS } from '../../core/constants/app';
import { now, readDate } from '../../core/dates';
import { readId } from '../../core/text';
import { hasVerifiedCheckIn, type ChildByParent } from '../checkin/childByParent';

/**
 * Why a link to add a missing check-in leads nowhere any more, as the key of a text: the day is over, or somebody has
 * checked the child in meanwhile. `children` have the records of today, if those are known.
 */
export function missingRecordAlert(link: string, children: ChildByParent[] = []): string | undefined {
  const [childID, , date, parentID] = link.split('/Home/')[1]?.split('/') ?? [];
  if (!childID || parentID) return undefined;
  const day = readDate(date, DATE_FORMAT_IS);
  if (now().diff(day, 'day') > 0) return 'common.missingCheckInErrorMessagePastDay';
  const child = children.find(({ ID }) => ID === readId(childID));
  return day.isSame(now(), 'day') && child && hasVerifiedCheckIn(child)
    ? 'common.missingCheckInErrorMessageSameDay'
    : undefined;
}
