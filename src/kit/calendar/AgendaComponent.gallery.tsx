/*
 * Shows the agenda with sample entries from today on, and logs what it asks for and reports. The
 * screen holds the chosen day, whether the month is open and which child is active, and hands each
 * back as a prop. The entries themselves never change.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { now } from '../../core/dates';
import { Touch } from '../base/Touch';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { StyledTextV2 } from '../StyledText';
import { SharedConfig } from '../theme';
import { AgendaComponent } from './AgendaComponent';
import { DAY_KEY, type AgendaDay } from './agendaDays';

// Has to run before `items` is built, which reads `initData`.
SharedConfig.initCalendar();
/**
 * The key of the day that many days ahead; 0 is today.
 */
const dayFrom = (days: number) => now().add(days, 'day').format(DAY_KEY);
/**
 * Later keys win, so today and the listed days replace what `initData` has for them. Days 40 and
 * 41 always lie beyond the current month.
 */
const items = {
  ...(SharedConfig.Calendar.initData as Record<string, string[]>),
  [dayFrom(0)]: ['Swimming', 'Music with Ms Lim'],
  ...Object.fromEntries([1, 3, 8, 9, 15, 22, 40, 41].map(days => [dayFrom(days), [`In ${days} days`]])),
};

const States: GalleryEntry['States'] = ({ log }) => {
  const [selected, setSelected] = useState(dayFrom(0));
  const [isOpen, setIsOpen] = useState(false);
  const [child, setChild] = useState(1);
  // Serves presses and scrolling alike; without the new selection the month's name above the list
  // would stay behind.
  const follow = (event: string) => (day: AgendaDay) => {
    log(event, day.dateString);
    setSelected(day.dateString);
  };
  return (
    <>
      <CommonButton type="secondary" name="Next child" handleClick={() => setChild(child + 1)} />
      <View style={{ height: 560 }}>
        <AgendaComponent
          items={items}
          hideEmptyDates
          disableAllTouchEventsForDisabledDays
          activeChildID={child}
          selectedDateString={selected}
          calendarOpened={isOpen}
          onCalendarToggled={setIsOpen}
          onDayPress={follow('onDayPress')}
          onDayChange={follow('onDayChange')}
          onAgendaItemClicked={() => {}}
          loadItemsForMonth={async (day, isForced) => {
            // Logs the year and month, such as `2025-03`, and whether the load was forced. The 300
            // ms after it imitate a slow load.
            log('loadItemsForMonth', [day.dateString.slice(0, 7), !!isForced]);
            await new Promise(resolve => setTimeout(resolve, 300));
          }}
          renderItem={entry => (
            <Touch
              onPress={() => log('pressed', entry)}
              style={{
                height: 70,
                marginRight: 15,
                padding: 12,
                borderRadius: 6,
                backgroundColor: '#8D2885',
              }}
            >
              <StyledTextV2 style={{ color: 'white' }}>{entry}</StyledTextV2>
            </Touch>
          )}
        />
      </View>
    </>
  );
};

export default { name: 'AgendaComponent', States } satisfies GalleryEntry;
