/*
 * Lays out events as a grid of two columns, where pressing a card navigates to the given route
 * with the event's ID. The picture is chosen for each event by pictureOf, which prefers the
 * presigned address over the stored key.
 */
import { FlatList, StyleSheet } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { eventPicture } from '../../../kit/cards/eventCardTexts';
import { baseStyles, scaledWidth } from '../../../kit/theme';
import { TeacherEventCard } from './TeacherEventCard';

export interface StaffEvent {
  ID: number | string;
  title?: string;
  from?: string | null;
  to?: string | null;
  code?: { description?: string | null } | null;
  eventImageKeyPresignedURL?: string | null;
  eventImageKey?: string | null;
}

export interface StaffEventListProps {
  eventListData?: readonly StaffEvent[];
  navigate: (route: string, params: { eventID: StaffEvent['ID'] }) => void;
  /** Shows one event. */
  route: string;
  /**
   * Goes only into the test IDs; the cards aren't given it.
   */
  eventStatus?: string;
}

/** A key that is an address already has run out by the time that no fresh one comes with it. */
const pictureOf = ({ eventImageKeyPresignedURL, eventImageKey }: StaffEvent) =>
  eventImageKeyPresignedURL || eventPicture(eventImageKey?.includes('https') ? '' : eventImageKey);

export const StaffEventList = ({ eventListData, navigate, route, eventStatus }: StaffEventListProps) => (
  <FlatList
    testID={`StaffEventList.${eventStatus}.list`}
    data={eventListData}
    numColumns={2}
    keyExtractor={({ ID }) => String(ID)}
    style={styles.grid}
    renderItem={({ item, index }) => (
      <Touch
        testID={`StaffEventList.${eventStatus}.card.${index}`}
        onPress={() => navigate(route, { eventID: item.ID })}
        style={styles.cell}
      >
        <TeacherEventCard
          style={{ width }}
          imageUri={pictureOf(item)}
          imageHeight={0.72 * width}
          heading={item.title}
          eventType={item.code?.description ?? ''}
          from={item.from}
          to={item.to}
        />
      </Touch>
    )}
  />
);

/**
 * Three margins are taken off the scaled width and the rest is halved: with 360 and a margin of 16
 * that is 156, and a picture height of about 112. Declared below the component, it is still set
 * before the first drawing.
 */
const width = (scaledWidth(360) - 3 * baseStyles.defaultMarginWidth) / 2;

/**
 * Each cell brings half a margin on either side, so two neighbours together make one full gap.
 */
const styles = StyleSheet.create({
  grid: { alignSelf: 'center' },
  cell: {
    marginBottom: baseStyles.defaultMarginWidth,
    marginHorizontal: baseStyles.defaultMarginWidth / 2,
    borderWidth: 0.5,
    borderColor: baseStyles.borderColor,
  },
});
