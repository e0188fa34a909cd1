/*
 * Shows the chart with eight people in total, one present, one absent and six on leave.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { AttendanceChart } from './AttendanceChart';

const States = () => <AttendanceChart t={t} chartData={{ total: 8, present: 1, absent: 1, leave: 6 }} />;

export default { name: 'AttendanceChart', States } satisfies GalleryEntry;
