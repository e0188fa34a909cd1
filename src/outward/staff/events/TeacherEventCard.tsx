import { EventCard, type EventCardProps } from '../../../kit/cards/EventCard';

export type TeacherEventCardProps = Omit<EventCardProps, 'handleCardClick' | 'height' | 'shouldHandleError'>;

/** The event's card as it stands in what the staff press. */
export const TeacherEventCard = (props: TeacherEventCardProps) => (
  <EventCard {...props} height={235} shouldHandleError />
);
