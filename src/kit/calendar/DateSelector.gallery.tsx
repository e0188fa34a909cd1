/*
 * Shows the card without an end, with an end that has passed and with one that falls today, then a
 * button that opens the dialog. Callbacks go to `log`, so a choice made in the dialog doesn't
 * alter the cards.
 */
import { useState } from 'react';
import { now } from '../../core/dates';
import { t } from '../../i18n/t';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { DateRange } from './DateRange';
import { DateSelector } from './DateSelector';

/**
 * Counts from today, so that the examples keep their state whenever they are drawn: `day(-1)` is
 * yesterday and thus over, `day(0)` is still valid.
 */
const day = (days: number) => now().add(days, 'day').format('DD/MM/YYYY');

const States: GalleryEntry['States'] = ({ log }) => {
  // The dialog is mounted just while this is true, so each opening starts with a new choice.
  const [isOpen, setIsOpen] = useState(false);
  const range = { title: 'Validity Date:', desc: 'When Nan may fetch Ann', translation: t };
  const callBack = (child: number) => log('callBack', child);
  return (
    <>
      <DateRange {...range} childId={1} callBack={callBack} />
      <DateRange {...range} childId={2} callBack={callBack} fromDate={day(-9)} toDate={day(-1)} />
      <DateRange {...range} childId={3} callBack={callBack} fromDate={day(0)} toDate={day(0)} />
      <CommonButton type="primary" name="Choose the days" handleClick={() => setIsOpen(true)} />
      {isOpen && (
        <DateSelector
          modalVisible
          allowMultiple
          modalBackground
          title="Validity"
          subTitle="Nan can fetch Ann on these days."
          primaryClick={choice => log('primaryClick', choice)}
          closeModal={() => setIsOpen(false)}
        />
      )}
    </>
  );
};

export default { name: 'DateSelector', States } satisfies GalleryEntry;
