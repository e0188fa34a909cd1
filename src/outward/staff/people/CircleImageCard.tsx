/*
 * Draws a message or event as a row: a round picture, a title line with an optional flag and date,
 * up to two lines of description, and a box at the end. Its sizes follow from a content width
 * worked out once, when the module loads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type FlexAlignType, type StyleProp, type TextStyle } from 'react-native';
import { eventPicture } from '../../../kit/cards/eventCardTexts';
import { Icon } from '../../../kit/Icon';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, scaledWidth } from '../../../kit/theme';

export interface CircleImageCardProps {
  messageTitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  flag?: boolean;
  date?: string;
  mesageDesc?: string;
  /** A whole address. */
  imageUri?: string;
  alignAvatar?: FlexAlignType;
  /** At the right end. */
  lastBoxComp?: ReactNode;
  /**
   * Drops the side margins of 20 along with the line below.
   */
  noBorder?: boolean;
}

/**
 * An empty imageUri falls back to the event picture too, which ?? would not do.
 */
export const CircleImageCard = (props: CircleImageCardProps) => (
  <View style={[styles.row, !props.noBorder && styles.bordered]}>
    <View style={{ alignItems: props.alignAvatar }}>
      <CachedImage source={props.imageUri || eventPicture()} style={styles.picture} />
    </View>
    <View style={styles.texts}>
      <View style={styles.line}>
        <StyledText h4 numberOfLines={1} style={[styles.title, props.titleStyle]}>
          {props.messageTitle}
        </StyledText>
        {props.flag && <Icon set="community" name="flag" size={16} color={baseStyles.textLightOrange} />}
        {!!props.date && (
          <StyledText numberOfLines={1} style={[styles.description, styles.date]}>
            {props.date}
          </StyledText>
        )}
      </View>
      <StyledText numberOfLines={2} style={styles.description}>
        {props.mesageDesc}
      </StyledText>
    </View>
    <View style={styles.end}>{props.lastBoxComp}</View>
  </View>
);

/**
 * Being worked out once, it does not follow a later change of window size.
 */
const content = scaledWidth(360) - 2 * baseStyles.defaultMarginWidth;
/**
 * With a content width of 320 the picture is about 43.8 across and the row 96 high.
 */
const diameter = 0.19 * 0.72 * content;

/**
 * Only the title gives way on a narrow line, so the date stays whole. The end box keeps its 70
 * even when empty, which lines up the texts of neighbouring rows.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 0.3 * content },
  bordered: {
    marginHorizontal: 20,
    borderBottomWidth: 0.5,
    borderBottomColor: baseStyles.borderColor,
  },
  picture: { width: diameter, height: diameter, borderRadius: diameter / 2 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
  date: { flexShrink: 0 },
  description: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.descriptionFontSize,
    color: baseStyles.textGreyColor,
  },
  end: { width: 70, alignItems: 'center' },
});
