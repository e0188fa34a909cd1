/*
 * Gives the event lists a common section title, announced as a heading and aligned to the default
 * page margin.
 */
import { StyleSheet } from 'react-native';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export const EventHeading = ({ children }: { children: string }) => (
  <StyledText role="heading" h4 style={styles.heading}>
    {children}
  </StyledText>
);

const styles = StyleSheet.create({
  heading: { marginHorizontal: baseStyles.defaultMarginWidth, marginVertical: 15 },
});
