/*
 * Shows the rows of attended and absent days together, as they would follow each other in a list.
 * Navigation is replaced by one built from the gallery's callbacks, so no real route is needed.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { navigatorFor, useCallbacks } from '../../galleryTools';
import { check } from '../samples';
import { AttendanceListAbsent } from './AttendanceListAbsent';
import { AttendanceListPresent } from './AttendanceListPresent';

/**
 * The first day has remarks on three records, enough for the link to the details to appear. The
 * second has a single check-in and no list of check-outs, so that column shows "-". The absent
 * rows come once with both texts and once with neither.
 */
const States: GalleryEntry['States'] = ({ log }) => {
  const navigation = navigatorFor(useCallbacks(log));
  return (
    <>
      <AttendanceListPresent
        t={t}
        navigation={navigation}
        screenName="Attendance"
        item={{
          status: 'present',
          date: '2024-03-05',
          checkIn: [check('check_in', '08:15:30', { remarks: 'Brought her own lunch' })],
          checkOut: [
            check('check_out', '12:30:00', { remarks: 'To the dentist' }),
            check('check_out', '17:00:00', { remarks: 'Fetched by her aunt' }),
          ],
        }}
      />
      <AttendanceListPresent
        t={t}
        navigation={navigation}
        item={{ checkIn: [check('check_in', '09:00:00')] }}
      />
      <AttendanceListAbsent t={t} item={{ reason: 'Fever', remarks: 'Back on Monday' }} />
      <AttendanceListAbsent t={t} item={{}} />
    </>
  );
};

export default { name: 'AttendanceListPresent', States } satisfies GalleryEntry;
