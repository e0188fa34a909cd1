/*
 * Shows RNAgenda in the gallery with a few made-up days around today. The selected day is held in
 * state and follows both presses and scrolling, so the agenda gets back the day it has just
 * reported.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { now } from '../../../core/dates';
import { Touch } from '../../../kit/base/Touch';
import { DAY_KEY, type AgendaDay } from '../../../kit/calendar/agendaDays';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { StyledText } from '../../../kit/StyledText';
import { RNAgenda } from './RNAgenda';

const dayFrom = (days: number) => now().add(days, 'day').format(DAY_KEY);
/**
 * The offsets give neighbouring days, gaps, and with 40 a day that always lies beyond the current
 * month. Each entry ends a day after its key, so the day drawn beside it differs from the one it
 * is filed under.
 */
const items = Object.fromEntries(
  [0, 1, 3, 8, 9, 15, 40].map(days => [
    dayFrom(days),
    [{ name: `Starts in ${days} days`, eventEndDate: dayFrom(days + 1) }],
  ]),
);

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  const [selected, setSelected] = useState(dayFrom(0));
  const follow = (day: AgendaDay) => setSelected(day.dateString);
  return (
    <>
      {failNext}
      <View style={{ height: 560 }}>
        <RNAgenda
          items={items}
          selected={selected}
          onDayPress={tell('onDayPress', follow)}
          onDayChange={tell('onDayChange', follow)}
          loadItemsForMonth={save('loadItemsForMonth')}
          renderItem={({ name }) => (
            <Touch onPress={tell('pressed')}>
              <StyledText h4>{name}</StyledText>
            </Touch>
          )}
        />
      </View>
    </>
  );
};

export default { name: 'RNAgenda', States } satisfies GalleryEntry;
