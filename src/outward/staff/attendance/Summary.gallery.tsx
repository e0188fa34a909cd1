/*
 * Shows the month cards in the gallery in two states: with two months of counts and a logged press
 * handler, and without any props, which gives the no-data text.
 */
import { now } from '../../../core/dates';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { Summary } from './Summary';

/**
 * The `id` doubles as how many months back the record lies, so 0 is this month and 1 the one
 * before.
 */
const month = (id: number, counts: object) => ({
  id,
  date: now().startOf('month').subtract(id, 'month'),
  avgDuration: '8h 15m',
  ...counts,
});

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <Summary
      t={t}
      tabChange={useCallbacks(log).tell('tabChange', () => {})}
      summaryData={[
        month(0, { totalWorking: 8, presentCount: 1, latePickUpCount: 1, absentCount: 6 }),
        month(1, { totalWorking: 0, presentCount: 0, latePickUpCount: 0, absentCount: 0, avgDuration: '-' }),
      ]}
    />
    <Summary />
  </>
);

export default { name: 'Summary', States } satisfies GalleryEntry;
