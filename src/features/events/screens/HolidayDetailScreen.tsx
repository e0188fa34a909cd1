/*
 * Shows one holiday or closure: cover picture, title with its kind, days, hours and description.
 * The record is obtained through `useRecord` from the route's `detailData`, and nothing is drawn
 * until there is one.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Config } from '../../../core/config';
import { formatDate } from '../../../core/dates';
import { fromTo } from '../../../core/text';
import { useGuard } from '../../../frame/useGuard';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { hourOf } from '../eventTimes';
import { useRecord } from './useRecord';

/**
 * Ordinal day, short month, short weekday and year, so the text begins in the manner of "1st Jan,
 * Mon".
 */
const day = (time?: string | null) => formatDate(time, 'Do MMM, ddd YYYY');

/** A public holiday, or a day on which the centre is closed. */
export default function HolidayDetailScreen() {
  const navigation = useNavigation();
  // The cover is nearly square: a width of 400 gives a height of 384.
  const { width } = useWindowDimensions();
  const { detailData } = useParams<'HolidayDetailScreen'>();
  useGuard('HolidayDetailScreen:view');
  const holiday = useRecord(detailData);
  // The hooks all stand above this return, because React needs them called in the same order on
  // each render, with or without a record. A new hook belongs above it too.
  if (!holiday) return null;

  // A holiday with an `image` loads it from `CLOUD_FRONT_URL`; null or an empty text falls back to
  // the common cover under `CDN_URL`.
  const { eventStartDate: from, eventEndDate: to, image } = holiday;
  // When start and end are the same string, the end day is blanked before `fromTo` joins the two,
  // so the day isn't given twice.
  const days = fromTo(day(from), from === to ? '' : day(to));
  // A missing `isPublic` counts as a closure. The title puts this before the name, which may be
  // empty.
  const kind = t(holiday.isPublic ? 'common.holiday' : 'common.centreClosure');
  return (
    <ScrollView style={styles.page}>
      <CachedImage
        source={image ? `${Config.CLOUD_FRONT_URL}/${image}` : `${Config.CDN_URL}/Assets/holiday_cover.png`}
        style={[styles.cover, { width, height: 0.96 * width }]}
      />
      <Touch label="Close" style={styles.close} onPress={() => navigation.goBack()}>
        <CachedImage source={`${Config.CDN_URL}/buttonClose.png`} style={styles.cross} />
      </Touch>
      <View style={styles.card}>
        <View style={styles.head}>
          <View style={styles.dot} />
          <StyledText role="heading" h3 numberOfLines={4} style={styles.title}>
            {`${kind} : ${holiday.name ?? ''}`}
          </StyledText>
        </View>
        <View>
          <StyledText style={styles.date}>{days}</StyledText>
          <StyledText style={styles.date}>{fromTo(hourOf(from), hourOf(to))}</StyledText>
        </View>
        <StyledText style={styles.text}>{holiday.description}</StyledText>
      </View>
    </ScrollView>
  );
}

const { neutral } = baseStylesV2.baseColor;

/**
 * The card overlaps the cover by 30 points. The close button is placed absolutely but inside the
 * scrolled content, so it moves away with the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  cover: { backgroundColor: neutral.darkGrey },
  close: { position: 'absolute', top: 50, left: 20 },
  cross: { width: 33, height: 33 },
  card: {
    marginTop: -30,
    padding: 20,
    gap: 16,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'white',
  },
  head: { flexDirection: 'row', gap: 12 },
  dot: { width: 24, height: 24, borderRadius: 12, backgroundColor: '#2BAD6D' },
  title: { flex: 1 },
  date: { ...baseStylesV2.font.h8, lineHeight: 22, color: neutral.darkestGrey },
  text: { ...baseStylesV2.font.h8, lineHeight: 20, textAlign: 'justify', color: neutral.darkGrey },
});
