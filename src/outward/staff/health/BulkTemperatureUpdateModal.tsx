/*
 * Draws a tall sheet in which children are ticked, given a temperature each and sent together
 * under one time. The working state and its rules sit in useBulkTemperatures, which gets the whole
 * props object; this component lays out what the hook returns and sends taps back to it by child
 * ID. The list itself belongs to the parent and comes in through childrenData, so newly loaded
 * children appear once the parent passes a new list.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { DateTimePicker } from '../../../kit/calendar/DateTimePicker';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { useScrollEnd } from '../../../kit/lists/useScrollEnd';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { useBulkTemperatures } from './useBulkTemperatures';
import type { TemperatureRecord } from './bulkTemperatures';
import { TIME_OF_DAY } from '../attendance/checkTimes';
import { ChildCard } from './ChildCard';
import { FormButtons } from '../parts/FormButtons';
import type { TemperatureChild } from '../types';

export interface BulkTemperatureUpdateModalProps {
  t: Translate;
  /**
   * Left out, it counts as hidden.
   */
  visible?: boolean;
  /** All that are loaded so far; a new list each time. */
  childrenData: TemperatureChild[] | null;
  /**
   * The number after the slash in the counter. Without it the length of the loaded list stands in:
   * 3 ticked of 20 loaded reads "3/20", and the 20 grows as more children come in.
   */
  totalCount?: number;
  /** "DD MMM YYYY"; today unless said. */
  date?: string;
  /** Without a page it is the first load. */
  getAllHealthRecords?: (page?: number) => unknown;
  closeModal: () => void;
  /** Told a record for each ticked child, and the time of day of all. */
  handleBulkUpdate: (records: TemperatureRecord[], time: string) => unknown;
}

/** One temperature each for many children, taken at one time. */
export function BulkTemperatureUpdateModal(props: BulkTemperatureUpdateModalProps) {
  const { t, totalCount } = props;
  const bulk = useBulkTemperatures(props);
  // Counts ticked children, not entered temperatures. With 3 ticked the submit label ends in
  // "(3)", and with none the brackets are dropped. Whether the button can be pressed is settled
  // apart from this, by canSubmit.
  const count = bulk.childSelected.length;
  // The hook's own test is asked on each report from the list, and onPageChange runs only when it
  // holds. The result is spread on the list before bulk.filling, so a prop that both carried would
  // come from filling.
  const scrolling = useScrollEnd(
    ({ nativeEvent }) => bulk.isCloseToBottom(nativeEvent) && bulk.onPageChange(),
    undefined,
  );
  // Cancel, back and the arrow all run handleCancel instead of closeModal, so the hook takes part
  // in each of these ways out. The FlatList has to do the scrolling itself, because inside a plain
  // vertical ScrollView it would lose its windowing. Letting taps persist means a checkbox answers
  // at once while the keyboard is open, where the first tap would otherwise just close the
  // keyboard. Each row finds its tick and its open picker by looking up its ID in the hook's
  // lists.
  return (
    <Sheet
      visible={!!props.visible}
      isTall
      ownScroll
      title={t('common.addTemperatures')}
      onArrow={bulk.handleCancel}
      onBack={bulk.handleCancel}
      footer={
        <FormButtons
          buttonHeight={baseStyles.btnHeight42}
          left={{ name: t('common.cancel'), handleClick: bulk.handleCancel }}
          right={{
            name: count ? `${t('common.submit')} (${count})` : t('common.submit'),
            disabled: !bulk.canSubmit,
            handleClick: bulk.handleSubmit,
          }}
        />
      }
    >
      <View style={styles.head}>
        <DateTimePicker
          pickerMode="time"
          pickerFomat={TIME_OF_DAY}
          dateTime={bulk.time}
          placeHolderText={t('common.time')}
          labelText={t('common.time')}
          onDateTimeChange={bulk.onTimeChange}
        />
        {!!bulk.errorMessage && <StyledText style={styles.error}>{bulk.errorMessage}</StyledText>}
        <View style={styles.bar}>
          <StyledTextV2
            h8
          >{`You are selecting ${count}/${totalCount ?? props.childrenData?.length ?? 0}`}</StyledTextV2>
          <View style={styles.all}>
            <Checkbox
              label="Select All"
              isChecked={bulk.areAllSelected}
              iconColor={SharedConfig.Colors.primaryColor}
              onChecked={bulk.handleSelectAll}
            />
          </View>
        </View>
      </View>
      <FlatList
        data={props.childrenData}
        keyExtractor={({ ID }, at) => String(ID ?? at)}
        style={styles.list}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...scrolling}
        {...bulk.filling}
        refreshControl={
          <RefreshControl refreshing={bulk.isRefreshing} onRefresh={() => void bulk.onPullToRefresh()} />
        }
        renderItem={({ item }) => (
          <ChildCard
            t={t}
            childData={item}
            temperature={bulk.temperatureOf(item.ID)}
            thresholdTemperature={bulk.bodyTemperatureThreshold}
            selected={bulk.childSelected.includes(item.ID)}
            isDisabled={bulk.isDisabled(item)}
            showTempPicker={bulk.showTemperaturePicker.includes(item.ID)}
            handleSelectChild={() => bulk.onToggleSelectedChild(item.ID)}
            handleTempPicker={() => bulk.handleTemperaturePicker(item.ID)}
            handleTemperature={value => bulk.handleChildTemperature(item.ID, value)}
          />
        )}
      />
    </Sheet>
  );
}

/**
 * The list's flex of 1 gives it the height left under the head, and that bound is what lets it
 * scroll.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingBottom: 8 },
  error: {
    marginTop: 4,
    color: baseStyles.darkRed,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
  },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 12 },
  all: { width: 110 },
  list: { flex: 1 },
});
