/*
 * Keeps a draft of levels, classes and two times in a sheet, and hands it out as one filter only
 * when it is applied. Level choices leave at once through onLevelChange, and the class list that
 * the host sends back decides which classes are ticked. Times are held as formatted text and go
 * through readTime where the picker needs a value. The props for the starting choice seed the
 * draft at the first render only, so later changes to them don't reach it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, type DateValue } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { DateTimePicker, type DateTimePickerProps } from '../../../kit/calendar/DateTimePicker';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { TIME_OF_DAY, today } from './checkTimes';
import { buildFilter, readTime, type CheckInOutFilter, type FilterID } from './checkFilter';
import { FormSheet } from '../parts/FormSheet';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';

interface Labelled {
  ID: FilterID;
  label?: string;
}

export interface ChildCheckInOutFilterProps {
  visible: boolean;
  toggleHealthModal: () => void;
  /** Called once, for levels and classes. */
  loadData: () => void;
  onFilterChange?: (filter: CheckInOutFilter) => void;
  /** Its host answers with the classes of the levels. */
  onLevelChange?: (levels: FilterID[]) => void;
  allLevels?: readonly Labelled[];
  classList?: readonly Labelled[];
  /** What is chosen at the start. */
  levels?: readonly FilterID[];
  classes?: readonly FilterID[];
  startDate?: DateValue;
  endDate?: DateValue;
  /** "DD MMM YYYY"; today unless said. */
  date?: string;
  t: Translate;
}

/**
 * Gives a new array either way, so React sees a changed state: with [1, 2], pressing 2 leaves [1]
 * and pressing 3 gives [1, 2, 3].
 */
const toggle = (chosen: FilterID[], id: FilterID) =>
  chosen.includes(id) ? chosen.filter(other => other !== id) : [...chosen, id];

/** Narrows a day's check-ins and check-outs by level, class and time. */
export function ChildCheckInOutFilter({ visible, t, classList = [], ...props }: ChildCheckInOutFilterProps) {
  // Copied, because the prop is readonly while the state is a plain array; a missing list starts
  // as nothing chosen.
  const [levels, setLevels] = useState([...(props.levels ?? [])]);
  const [classes, setClasses] = useState([...(props.classes ?? [])]);
  // An empty text means that no time is set, which is how clear resets it and how the pickers read
  // it.
  const [from, setFrom] = useState(() => formatDate(props.startDate, TIME_OF_DAY));
  const [to, setTo] = useState(() => formatDate(props.endDate, TIME_OF_DAY));
  const { close, decide } = useDecision(visible, props.toggleHealthModal);

  useAtStart(() => props.loadData());

  // By content: a host may well make the same list anew at each drawing.
  const offered = JSON.stringify(classList);
  // Undefined at first, so the first render counts as a new offer too.
  const [lastOffered, setLastOffered] = useState<string>();
  // Setting state during a render makes React render again at once. Storing the new text is what
  // ends this, as the next pass finds both texts equal.
  if (offered !== lastOffered) {
    setLastOffered(offered);
    // With a level chosen, the whole new list is ticked: if the host answers level 1 with classes
    // 11 and 12, both become chosen and earlier ticks are dropped. With no level chosen, the ticks
    // stay as they are, so the full list doesn't end up selected.
    if (levels.length) setClasses(classList.map(({ ID }) => ID));
  }

  // Both the level pills and clear go through here, so the host hears of the empty list as well.
  // It gets a copy, which keeps the array in the state out of its reach.
  const chooseLevels = (next: FilterID[]) => {
    setLevels(next);
    props.onLevelChange?.([...next]);
  };
  // Empties the draft without applying it: the host is told of the levels, but gets no filter
  // until the button is pressed. The classes stay empty when the host then offers its full list,
  // because no level is chosen any more.
  const clear = () => {
    setClasses([]);
    chooseLevels([]);
    setFrom('');
    setTo('');
  };
  const apply = () =>
    decide(() => {
      // Put together from the draft as it stands, before close is called; onFilterChange comes
      // last, and without it the sheet just closes.
      const filter = buildFilter({ classes, levels }, props.date ?? today(), from, to);
      close();
      props.onFilterChange?.(filter);
    });

  return (
    <FormSheet
      visible={visible}
      title={t('common.filters')}
      close={close}
      footer={<CommonButton type="primary" textBold name={t('common.apply')} handleClick={apply} />}
    >
      <Touch onPress={clear} style={styles.clear}>
        <StyledText h4 style={{ color: SharedConfig.Colors.primaryColor }}>
          {t('common.clearAll')}
        </StyledText>
      </Touch>
      <Pills
        title={t('common.serviceLevel')}
        options={props.allLevels}
        chosen={levels}
        onPress={id => chooseLevels(toggle(levels, id))}
      />
      <Pills
        title={t('common.class')}
        options={classList}
        chosen={classes}
        onPress={id => setClasses(toggle(classes, id))}
      />
      <View style={styles.times}>
        <TimeField t={t} title={t('common.from')} value={from} onDateTimeChange={setFrom} />
        <TimeField
          t={t}
          title={t('common.to')}
          value={to}
          minDate={from ? readTime(from) : undefined}
          onDateTimeChange={setTo}
        />
      </View>
    </FormSheet>
  );
}

interface PillsProps {
  title: string;
  options?: readonly Labelled[];
  chosen: FilterID[];
  onPress: (id: FilterID) => void;
}

/**
 * A row of checkboxes that holds no choice of its own: a press reports the ID, and the caller
 * works out the new list. Without options only the heading is drawn.
 */
const Pills = ({ title, options, chosen, onPress }: PillsProps) => (
  <View style={styles.group}>
    <StyledText h4 role="heading">
      {title}
    </StyledText>
    <View style={styles.pills}>
      {options?.map(({ ID, label }) => {
        const isChosen = chosen.includes(ID);
        return (
          <Touch
            key={ID}
            role="checkbox"
            aria-checked={isChosen}
            label={label}
            onPress={() => onPress(ID)}
            style={[styles.pill, isChosen && styles.chosen]}
          >
            <StyledText style={[styles.pillText, isChosen && { color: baseStyles.white }]}>
              {label?.toUpperCase()}
            </StyledText>
          </Touch>
        );
      })}
    </View>
  </View>
);

/**
 * These two picker props are passed straight through; the others are set in TimeField, so that
 * both fields look and behave alike.
 */
type TimeFieldProps = Pick<DateTimePickerProps, 'minDate' | 'onDateTimeChange'> & {
  t: Translate;
  title: string;
  value: string;
};

/**
 * Gives the picker the same text twice, once parsed as its time and once as it stands for display.
 * An empty text is not parsed but passed on as undefined. The second field also gets the first
 * one's time as its minDate, once there is one.
 */
const TimeField = ({ t, title, value, ...props }: TimeFieldProps) => (
  <View style={styles.time}>
    <StyledText caption>{title}</StyledText>
    <DateTimePicker
      {...props}
      pickerMode="time"
      pickerFomat="LT"
      dateTime={value ? readTime(value) : undefined}
      formattedDateTimeValue={value}
      placeHolderText={t('message.selectTime')}
      customFieldLabel={title}
      calendarIcon
      calendarIconName="clock-time-four-outline"
      calendarIconColor={baseStyles.lightGrey}
    />
  </View>
);

/**
 * Half of this is the corner radius, so a pill of the minimum height has fully round ends. It is a
 * minimum only: a label that wraps makes the pill taller, with the same corners.
 */
const pillHeight = baseStyles.buttonHeight30;

const styles = StyleSheet.create({
  clear: { alignSelf: 'flex-end' },
  group: { gap: 14 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10, rowGap: 14 },
  pill: {
    minHeight: pillHeight,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: pillHeight / 2,
    borderWidth: 1,
    borderColor: baseStyles.darkBlue,
  },
  chosen: { backgroundColor: baseStyles.darkBlue },
  pillText: {
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.captionFontSize,
    color: baseStyles.darkBlue,
  },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { width: '47%' },
});
