import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '../base/Touch';
import { AboveAll } from '../base/Window';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { bannerPlace } from './bannerPlace';
import { FadeHOC } from './FadeHOC';

const SHOWN_FOR = 5000;

export interface ErrorAlertProps {
  isVisible?: boolean;
  errorMessage?: string;
  isAutoHide?: boolean;
  showErrorMessage: (isVisible: boolean) => void;
}

/** Place it once and leave it there: a banner that is visible from the start doesn't hide by itself. */
export function ErrorAlert({
  isVisible = false,
  errorMessage = '',
  isAutoHide = true,
  ...props
}: ErrorAlertProps) {
  const timeUp = useEffectEvent(() => props.showErrorMessage(false));
  const placed = useRef(false);

  // One timer a showing: another text doesn't restart it, and none outlives its banner.
  useEffect(() => {
    const justPlaced = !placed.current;
    placed.current = true;
    if (justPlaced || !isVisible || !isAutoHide) return;
    const timer = setTimeout(timeUp, SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isVisible, isAutoHide]);

  return (
    <AboveAll>
      <FadeHOC visible={isVisible} style={styles.banner} role="alert">
        <Touch style={styles.panel} onPress={() => props.showErrorMessage(false)}>
          <StyledText h4 style={styles.text}>
            {errorMessage}
          </StyledText>
        </Touch>
      </FadeHOC>
    </AboveAll>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...bannerPlace,
    borderRadius: baseStyles.borderRadius,
    overflow: 'hidden',
  },
  panel: {
    flexGrow: 1,
    minHeight: 60,
    justifyContent: 'center',
    padding: baseStyles.padding15,
    backgroundColor: baseStyles.dimGray,
  },
  text: { color: baseStyles.white },
});
