/*
 * Shows an event by handing it to PostActivity and adding what a plain post lacks: an album, a
 * status and lines for time, place and reply deadline. The event object itself goes on as the
 * post's data, while the extra lines are built here and passed in as content. Nothing is stored;
 * absent fields either fall back to empty text or leave their part out.
 */
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../core/dates';
import type { Translate } from '../../i18n/t';
import AlbumLayout from '../../kit/album/AlbumLayout';
import type { AlbumImageItem } from '../../kit/album/albumItems';
import { Icon, type IconProps } from '../../kit/Icon';
import { PostActivity, type PostData } from '../../post-activity/PostActivity';
import { textOf } from '../../post-activity/postRules';
import { dayOf } from './dayOf';
import { StyledText } from '../../post-activity/StyledText';
import { baseStyles } from '../../post-activity/theme';

interface EventComponentProps {
  data: {
    eventData: PostData & {
      eventType?: string | null;
      eventStatus?: string | null;
      imageArray?: AlbumImageItem[] | null;
      from?: string | null;
      to?: string | null;
      location?: string | null;
      parentConsentRequired?: boolean | null;
      /**
       * Shown only when parentConsentRequired is set; a deadline alone draws no line.
       */
      rsvpDeadline?: string | null;
    };
  };
  t?: Translate;
  onClickNavigationCB?: () => void;
}

/**
 * A 12-hour clock with a leading zero: 09:00 becomes "09:00 AM" and 17:00 becomes "05:00 PM".
 */
const timeOf = (date: string) => formatDate(date, 'hh:mm A');

/** An event as a post; a press on it leads on. */
export function EventComponent({ data: { eventData }, t, onClickNavigationCB }: EventComponentProps) {
  const { from, to, location, imageArray, eventStatus } = eventData;
  // An empty imageArray counts like none, since its length 0 is falsy, and no album is passed.
  return (
    <PostActivity
      postData={eventData}
      componentType="EVENT"
      eventType={eventData.eventType?.toUpperCase() ?? ''}
      status={eventStatus ?? ''}
      showStatus={!!eventStatus}
      showLikeCount={false}
      customPhotoComponent={imageArray?.length ? <AlbumLayout imageArray={imageArray} t={t} /> : undefined}
      onClickNavigationCB={onClickNavigationCB}
      t={t}
      extraContent={
        <View style={styles.details}>
          <Detail icon={{ set: 'community', name: 'calendar-range' }}>
            {from && to ? `${dayOf(from)}, ${timeOf(from)} - ${timeOf(to)}` : ''}
          </Detail>
          {!!location && <Detail icon={{ set: 'entypo', name: 'location-pin' }}>{location}</Detail>}
          {eventData.parentConsentRequired && (
            <Detail icon={{ set: 'community', name: 'clipboard-check-outline' }}>
              {`${textOf('common.rsvpBy', t)} ${dayOf(eventData.rsvpDeadline)}`}
            </Detail>
          )}
        </View>
      }
    />
  );
}

/**
 * children must be a single string, which is why the callers join their parts in a template: text
 * and braces mixed in JSX would arrive as an array.
 */
const Detail = ({ icon, children }: { icon: IconProps; children: string }) => (
  <View style={styles.row}>
    <Icon {...icon} size={baseStyles.iconSmallWidth} color={baseStyles.darkBlue} />
    <StyledText style={styles.text}>{children}</StyledText>
  </View>
);

const styles = StyleSheet.create({
  details: { gap: 8, marginVertical: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: {
    flex: 1,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.veryDarkGray,
  },
});
