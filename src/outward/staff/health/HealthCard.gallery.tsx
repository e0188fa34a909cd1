/*
 * Shows the temperature cards together: a day card for a child with readings and one for a child
 * without, then the record card and the activity card. The same sample readings feed the first and
 * the record card, and the add button only logs.
 */
import { Config } from '../../../core/config';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { today } from '../attendance/checkTimes';
import { HealthActivityCard } from './HealthActivityCard';
import { HealthCard } from './HealthCard';
import { HealthRecordCard } from './HealthRecordCard';
import { ann, cai, check } from '../samples';

/**
 * Index 0 gives ID 1 at 06:05 and index 3 gives ID 4 at 09:05. The leading "0" is fixed, so a
 * fifth entry would make the hour "010". Each reading carries its number under both names, since
 * HealthCard reads value; the undefined one shows that HealthCard leaves out empty readings.
 */
const readings = [36.9, 37.6, 37.7, undefined].map((temperature, at) => ({
  ID: at + 1,
  time: check('check_in', `0${at + 6}:05:00`).time!,
  value: temperature,
  temperature,
}));

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const toggleTemperatureModal = tell('toggleTemperatureModal');
  return (
    <>
      {[ann, cai].map(child => (
        <HealthCard
          key={child.ID}
          item={{ child, healthChecks: child === ann ? readings : [] }}
          currentDate={today()}
          toggleTemperatureModal={toggleTemperatureModal}
        />
      ))}
      <HealthRecordCard t={t} date={readings[0].time} tempList={readings} />
      <HealthActivityCard
        healthParameter="Water"
        value="400 ml"
        iconUri={`${Config.CLOUD_FRONT_URL}/Assets/default_event_image.png`}
      />
    </>
  );
};

export default { name: 'HealthCard', States } satisfies GalleryEntry;
