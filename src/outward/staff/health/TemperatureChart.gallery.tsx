/*
 * Shows the chart with a week's sample temperatures, including a 0 far below the axis, which is
 * drawn at the bottom.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { TemperatureChart } from './TemperatureChart';

const States = () => (
  <TemperatureChart
    points={[36.5, 36.8, 38.2, 37.4, 0, 36.6]}
    yAxis={[35, 36, 37, 38, 39, 40]}
    xAxis={['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']}
    strokeWidth={2}
    fillColor="#C80000"
    labelFormatY={value => value.toFixed(1)}
  />
);

export default { name: 'TemperatureChart', States } satisfies GalleryEntry;
