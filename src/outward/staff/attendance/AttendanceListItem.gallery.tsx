/*
 * Shows three rows for three people, from a day with everything on it to an absence. The times are
 * sample records paired once, when the module loads, by the same function that pairs real ones.
 * Callbacks go to the gallery's log.
 */
import { Config } from '../../../core/config';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AttendanceListItem } from './AttendanceListItem';
import { getCheckInOutPairs } from './AttendanceUtils';
import { check } from '../samples';

/**
 * Four records give three rows here: the declined check-in at 13:05 stands alone, so the check-out
 * at 17:30 does too. Three rows have six sides for four records, which makes the day editable.
 */
const { pairs, isEditable } = getCheckInOutPairs([
  check('check_in', '08:15:30'),
  check('check_out', '12:00:00', { source: 'manual' }),
  check('check_in', '13:05:00', { status: 'declined' }),
  check('check_out', '17:30:00'),
]);

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Spread first in each row, so that a title given after it replaces this one.
  const ann = {
    title: 'Ann Lim',
    subTitle: 'Kindergarten 1',
    profilePicture: '',
    cdn_url: Config.CDN_URL,
    t,
  };
  // The first row can be edited, reverted and pressed on name and picture. The second is pressed
  // as a whole, leaves out the marks of manual times and has its revert button disabled by
  // isProcessing. The third hides the times and has a reason without remarks, which shows "-" for
  // the remarks.
  return (
    <>
      <AttendanceListItem
        {...ann}
        presentStatus="present"
        checkInOutList={pairs}
        isEditable={isEditable}
        showAlert
        onClickEdit={tell('onClickEdit')}
        revertAction={tell('revertAction')}
        onPressName={tell('onPressName')}
        onPressAvatar={tell('onPressAvatar')}
      />
      <AttendanceListItem
        {...ann}
        title="Ben Tan"
        presentStatus="verified"
        checkInOutList={pairs.slice(0, 1)}
        showAlert={false}
        isInfoCard
        isClickable
        onListItemClick={tell('onListItemClick')}
        revertAction={tell('revertAction')}
        isProcessing
      />
      <AttendanceListItem
        {...ann}
        title="Cai Ong"
        presentStatus="absent"
        checkInOutList={[]}
        showAlert={false}
        hideAbsentCICO
        remarkAndReason={{ reason: 'Sick' }}
      />
    </>
  );
};

export default { name: 'AttendanceListItem', States } satisfies GalleryEntry;
