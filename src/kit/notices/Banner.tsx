import { StyleSheet, type ViewProps } from 'react-native';
import { AboveAll } from '../base/Window';
import { baseStyles } from '../theme';
import { FadeHOC } from './FadeHOC';

/** Over everything, clear of the tab bar; a screen reader says it at once. */
export const Banner = ({ style, ...props }: ViewProps & { visible: boolean }) => (
  <AboveAll>
    <FadeHOC role="alert" {...props} style={[styles.banner, style]} />
  </AboveAll>
);

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    bottom: 120,
    left: '10%',
    width: '80%',
    minHeight: 60,
    zIndex: 9999,
    backgroundColor: baseStyles.dimGray,
  },
});
