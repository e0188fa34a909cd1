/*
 * Shows the day's health checks of two sample children, one with two checks and one with a single
 * check. Both are dated today, and the add button only logs its call.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { today } from '../attendance/checkTimes';
import { check } from '../samples';
import { HealthRecord } from './HealthRecord';
import { ann, ben, observations } from '../planning/samples';

/**
 * healthTypes holds the observation keys in one string parted by commas, so the first check has
 * two. Its empty remark shows up on the card as "-".
 */
const checks = [
  { ID: 1, time: check('check_in', '09:30:00').time, healthTypes: 'rash,fever', remarks: '' },
  {
    ID: 2,
    time: check('check_in', '11:00:00').time,
    healthTypes: 'others',
    remarks: 'Slept longer than usual',
  },
];

/**
 * slice copies the first check into a new list, so both children share the sample without altering
 * it.
 */
const States: GalleryEntry['States'] = ({ log }) => {
  const toggleHealthModal = useCallbacks(log).tell('toggleHealthModal');
  return [
    { child: ann, healthChecks: checks },
    { child: ben, healthChecks: checks.slice(0, 1) },
  ].map(item => (
    <HealthRecord
      key={item.child.ID}
      item={item}
      date={today()}
      injuryTypes={observations}
      toggleHealthModal={toggleHealthModal}
    />
  ));
};

export default { name: 'HealthRecord', States } satisfies GalleryEntry;
