/*
 * Lines up the attendance rows in their different states beside the check-in header and a class
 * card: present with two temperatures, absent with a leave that can be pressed, and absent without
 * one.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { CheckInHeader } from './CheckInHeader';
import { ClassAttendanceCard } from './ClassAttendanceCard';
import { check, teacher } from '../samples';
import { StaffAttendanceList } from './StaffAttendanceList';

/**
 * Two pairs of records in one day: the row shows the first check-in, 08:00, and the last
 * check-out, 17:00, and leaves out the break.
 */
const day = {
  staff: teacher,
  present: true,
  checkInOut: [
    check('check_in', '08:00:00'),
    check('check_out', '12:00:00'),
    check('check_in', '13:00:00'),
    check('check_out', '17:00:00'),
  ],
};

/**
 * The row for Raj gets no t, so it shows the English fallback texts. Only the row with leave 31
 * can navigate.
 */
const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  return (
    <>
      <CheckInHeader username="Grace" t={t} />
      {[36.5, 39].map(temperature => (
        <StaffAttendanceList key={temperature} t={t} item={{ ...day, sessions: [{ temperature }] }} />
      ))}
      <StaffAttendanceList
        t={t}
        item={{
          staff: { firstname: 'Hui', lastname: 'Wong' },
          present: false,
          leave: { ID: 31, leaveType: { description: 'annual leave' } },
        }}
        handleNavigation={tell('handleNavigation')}
      />
      <StaffAttendanceList item={{ staff: { firstname: 'Raj' }, present: false }} />
      <ClassAttendanceCard t={t} item={{ class: { label: 'Nursery 2' }, present: 9, total: 12 }} />
    </>
  );
};

export default { name: 'StaffAttendanceList', States } satisfies GalleryEntry;
