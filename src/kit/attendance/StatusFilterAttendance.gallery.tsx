/*
 * Shows the attendance filter in the gallery in its staff, standard and child layouts, all with
 * the same counts, and logs the value of each pressed pill.
 */
import { View } from 'react-native';
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { StatusFilterAttendance } from './StatusFilterAttendance';

/**
 * The check_in entry fills the present slot, so Present shows 15; leave and sick have no entry and
 * show 0.
 */
const counts = [
  { filter: 'all', count: 20 },
  { filter: 'check_in', count: 15 },
  { filter: 'absent', count: 5 },
];

const States: GalleryEntry['States'] = ({ log }) => {
  const common = {
    t,
    filterAndCounts: counts,
    handleStatusFilterCB: (value: string) => log('filter', value),
  };
  return (
    <>
      <View style={{ marginHorizontal: -16, gap: 12 }}>
        <StatusFilterAttendance {...common} isStaffAttendance showHorizontalNumber />
        <StatusFilterAttendance {...common} activeFilter="absent" isStaffAttendance />
      </View>
      <StatusFilterAttendance {...common} />
      <StatusFilterAttendance {...common} isChildAttendance />
    </>
  );
};

export default { name: 'StatusFilterAttendance', States } satisfies GalleryEntry;
