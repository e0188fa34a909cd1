/*
 * Draws a news post as a card: the poster's name and time on top, a picture in the middle, title
 * and description below. The parent supplies only the texts. Avatar and picture are asked for
 * without any data of the post, and the heart and bookmark are plain icons with no press handling.
 */
import { StyleSheet, View } from 'react-native';
import { eventPicture } from '../../../kit/cards/eventCardTexts';
import { Icon } from '../../../kit/Icon';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { mainStyles } from '../parts/mainStyles';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth } from '../../../kit/theme';
import { imageStyles } from './sectionStyles';

/**
 * Each text is optional and has no substitute, so a missing one leaves its place empty. The
 * description is cut after four lines, while the title may wrap freely.
 */
export interface NewsCardProps {
  username?: string;
  time?: string;
  newsTitle?: string;
  newsDescription?: string;
}

/** Its pictures are the same for every post. */
export const NewsCard = ({ username, time, newsTitle, newsDescription }: NewsCardProps) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <AvatarNavigator customWidth={40} customHeight={40} />
      <View style={styles.poster}>
        <StyledText h4>{username}</StyledText>
        <View style={styles.line}>
          <StyledText caption style={styles.time}>
            {time}
          </StyledText>
          <Icon set="community" name="heart" color={baseStyles.inactiveColor} />
          <Icon set="community" name="bookmark" color={baseStyles.inactiveColor} />
        </View>
      </View>
    </View>
    <View style={imageStyles.cardImageContainer}>
      <CachedImage source={eventPicture()} style={imageStyles.cardImage} />
    </View>
    <View style={styles.texts}>
      <StyledText h3>{newsTitle}</StyledText>
      <StyledText numberOfLines={4} style={styles.description}>
        {newsDescription}
      </StyledText>
    </View>
  </View>
);

/**
 * The card leaves one margin free on either side: if 360 scaled to 360 and the margin were 16, it
 * would be 328 wide. This is worked out once, when the module loads.
 */
const styles = StyleSheet.create({
  card: { ...mainStyles.shadowStyle, width: scaledWidth(360) - 2 * baseStyles.defaultMarginWidth },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  poster: { flex: 1 },
  line: { flexDirection: 'row', gap: 8 },
  time: { flex: 1 },
  texts: { padding: 10, gap: 6 },
  description: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.descriptionFontSize,
    color: baseStyles.textColor,
  },
});
