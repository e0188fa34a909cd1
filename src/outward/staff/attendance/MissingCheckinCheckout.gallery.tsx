/*
 * Shows the form for missing times in two situations: a child whose only record is a check-out,
 * and a member of staff with no records at all. The chosen subject decides the rows, the child
 * data and the staff flag together. The save callbacks answer with sample replies, so the steps
 * after a save can be tried without a server.
 */
import { now } from '../../../core/dates';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { getCheckInOutPairs } from './AttendanceUtils';
import { MissingCheckinCheckout } from './MissingCheckinCheckout';
import { ann, check } from '../samples';

/**
 * A single check-out at 17:00:00 leaves the check-in for the user to fill.
 */
const onlyOut = getCheckInOutPairs([check('check_out', '17:00:00')]).pairs;
const noRecords = getCheckInOutPairs([]).pairs;
/**
 * The undefined subject stands for staff: without a child, updateStaffLeave becomes true and
 * childData stays undefined.
 */
const subjects = { 'For Ann': ann, 'For staff': undefined };

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, load, save, failNext } = useCallbacks(log);
  // The component has no visibility prop and is open while drawn, so visible has to decide whether
  // it is mounted.
  const { subject: child, visible, hide, openers } = useOpeners<typeof ann | undefined>(subjects);
  return (
    <>
      {openers}
      {failNext}
      {visible && (
        <MissingCheckinCheckout
          t={t}
          date={now()}
          multipleCheckInOutData={child ? onlyOut : noRecords}
          childData={child && { child }}
          updateStaffLeave={!child}
          fkCentre={12}
          checkInOutUpdate={save('checkInOutUpdate', () => ({ data: {} }))}
          StaffcheckInOutUpdate={save('StaffcheckInOutUpdate', () => ({
            data: { addMissingCheckInOutForStaff: { ID: 7, status: 'pending' } },
          }))}
          verifyCheckInOutForStaff={save('verifyCheckInOutForStaff', () => ({
            data: { verifyCheckInOutForStaff: 'verified' },
          }))}
          updateCheckInOutList={load('updateCheckInOutList')}
          closeCheckInOutModal={tell('closeCheckInOutModal', hide)}
          showRecordUpdatedMessage={tell('showRecordUpdatedMessage')}
        />
      )}
    </>
  );
};

export default { name: 'MissingCheckinCheckout', States } satisfies GalleryEntry;
