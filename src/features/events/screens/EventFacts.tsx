/*
 * Shows the text part of an event: code, title, description, place and a grid of short facts.
 * Links in the description and in the place both end in `onLinkPress`, with the address as
 * argument. The record may still be incomplete, in which case unknown facts stay blank until
 * `isLoaded`.
 */
import { StyleSheet, View } from 'react-native';
import { splitLinks } from '../../../core/text';
import { t } from '../../../i18n/t';
import { HtmlText } from '../../../kit/html/HtmlText';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import { dayOf, hourOf } from '../eventTimes';
import type { EventRecord } from '../types';

interface Props {
  event: EventRecord;
  /** What the calendar knows of it comes first, and says nothing of place and guests. */
  isLoaded: boolean;
  onLinkPress: (address: string) => void;
}

/** A record that names no limit has none. */
function guestsText({ guestsAllowed, guestCountLimit: limit }: EventRecord) {
  // Only an undefined limit counts as unnamed; null goes on to the next line.
  if (limit === undefined && guestsAllowed) return t('common.yes');
  // A limit of 3 gives "3", while 0, null or a negative number reads as not allowed, even if
  // `guestsAllowed` is set.
  return limit && limit > 0 ? String(limit) : t('common.notAllowed');
}

/** What the event is, where and when. */
export function EventFacts({ event, isLoaded, onLinkPress }: Props) {
  // Tells "not known yet" from "known to be empty". In the first case place and guests are blank;
  // in the second the place shows an underscore and the guests get a definite answer.
  const isUnknown = !isLoaded && event.location === undefined;
  // Cells are half the width, so these six entries make three rows. The empty pair fills the cell
  // beside the date, which puts start and end time next to each other in the second row, and
  // guests and deadline in the third. Having no title, it also skips the translation.
  const facts = [
    ['event.eventDate', dayOf(event.from)],
    [],
    ['common.startTime', hourOf(event.from)],
    ['common.endTime', hourOf(event.to)],
    ['common.Guests', isUnknown ? '' : guestsText(event)],
    ['common.registrationDeadline', dayOf(event.rsvpDeadline)],
  ];
  return (
    <>
      <View style={styles.head}>
        {!!event.code?.description && (
          <StyledText style={styles.code}>{event.code.description.toUpperCase()}</StyledText>
        )}
        <StyledText role="heading" h3>
          {event.title}
        </StyledText>
      </View>
      <HtmlText
        html={event.description ?? ''}
        onLinkPress={onLinkPress}
        linkColor={neutral.navy}
        paragraphGap={8}
      />
      <View style={styles.place}>
        <StyledText style={styles.label}>{t('event.eventLocation')}</StyledText>
        <StyledText style={styles.text}>
          {splitLinks(event.location || (isUnknown ? '' : '_')).map(({ text, link }, at) => (
            <StyledText
              key={at}
              role={link ? 'link' : undefined}
              style={!!link && styles.link}
              onPress={link ? () => onLinkPress(link) : undefined}
            >
              {text}
            </StyledText>
          ))}
        </StyledText>
      </View>
      <View style={styles.facts}>
        {facts.map(([title, desc], at) => (
          <InfoBox key={at} style={styles.fact} title={title && t(title)} desc={desc} />
        ))}
      </View>
    </>
  );
}

/**
 * `neutral` is taken out and the remaining groups stay in `baseColor`, where the link style finds
 * `status`.
 */
const { neutral, ...baseColor } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  head: { gap: 6 },
  code: { ...baseStylesV2.font.h9, color: neutral.darkGrey },
  place: { gap: 6 },
  label: { ...baseStylesV2.font.h9, color: neutral.darkGrey },
  text: { ...baseStylesV2.font.h8, color: neutral.darkestGrey },
  link: { color: baseColor.status.information, textDecorationLine: 'underline' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  fact: { width: '50%' },
});
