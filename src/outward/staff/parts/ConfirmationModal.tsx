/*
 * Asks a question in a Sheet: a heading, a line of explanation, and below them the answers that
 * the owner passes in as finished elements. Pressing an answer does whatever that element does,
 * and the sheet goes when the owner changes vissible.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet } from '../../../kit/base/Sheet';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface ConfirmationModalProps {
  vissible?: boolean;
  title?: string;
  subTitle?: string;
  /** Whatever the answers are: the sheet itself reports nothing, and only its owner hides it. */
  buttons?: ReactNode[];
}

/**
 * Children.map gives the wrapped buttons their keys and yields nothing when buttons is undefined.
 * A null entry would still get its wrapper, and with it the 8 of margin.
 */
export const ConfirmationModal = ({ vissible = false, title, subTitle, buttons }: ConfirmationModalProps) => (
  <Sheet visible={vissible} label={title} backdropColor={baseStyles.lightGrayBackground}>
    <StyledText h3 role="heading">
      {title}
    </StyledText>
    <StyledText style={styles.subTitle}>{subTitle}</StyledText>
    {Children.map(buttons, button => (
      <View style={styles.button}>{button}</View>
    ))}
  </Sheet>
);

const styles = StyleSheet.create({
  subTitle: {
    marginVertical: 12,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.ceramicGrey,
  },
  button: { marginTop: 8 },
});
