/*
 * Shows a working date button, a disabled one that holds a year, and the month widget, with their
 * reports in the log.
 */
import { useState } from 'react';
import { now, readDate } from '../../core/dates';
import type { GalleryEntry } from '../gallery';
import { CalendarButton } from './CalendarButton';
import { CalendarWidget } from './CalendarWidget';

/**
 * The first button gets no `format`, so this must equal its default.
 */
const DAY = 'DD MMM YYYY';

const States: GalleryEntry['States'] = ({ log }) => {
  const [date, setDate] = useState(() => now().format(DAY));
  const onDateChange = (picked: string) => {
    log('onDateChange', picked);
    setDate(picked);
  };
  // The text is read back, moved and written again: `31 Jan 2025` plus 1 gives `01 Feb 2025`.
  const moveBy = (days: number) => () => onDateChange(readDate(date, DAY).add(days, 'day').format(DAY));
  return (
    <>
      <CalendarButton
        date={date}
        onDateChange={onDateChange}
        onLeftArrowClicked={moveBy(-1)}
        onRightArrowClicked={date !== now().format(DAY) && moveBy(1)}
      />
      <CalendarButton date="2024" format="YYYY" disabled onDateChange={onDateChange} />
      <CalendarWidget
        leftArrowCallback={month => log('left', month.format('YYYY-MM-DD'))}
        rightArrowCallback={month => log('right', month.format('YYYY-MM-DD'))}
      />
    </>
  );
};

export default { name: 'CalendarButton', States } satisfies GalleryEntry;
