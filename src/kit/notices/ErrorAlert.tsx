import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touch } from '../base/Touch';
import { StyledText } from '../StyledText';
import { baseStyles } from '../theme';
import { Banner } from './Banner';

const SHOWN_FOR = 5000;

export interface ErrorAlertProps {
  isVisible?: boolean;
  errorMessage?: string;
  isAutoHide?: boolean;
  /** Another one each time that something is told: the same words are told again. */
  occasion?: unknown;
  showErrorMessage: (isVisible: boolean) => void;
}

/** Place it once and leave it there: a banner that is visible from the start doesn't hide by itself. */
export function ErrorAlert({
  isVisible = false,
  errorMessage = '',
  isAutoHide = true,
  occasion,
  ...props
}: ErrorAlertProps) {
  const timeUp = useEffectEvent(() => props.showErrorMessage(false));
  const placed = useRef(false);
  const [latest, setLatest] = useState({ occasion, count: 0 });
  if (latest.occasion !== occasion) setLatest({ occasion, count: latest.count + 1 });

  // Each text has its full time: a failure told just before the former one's end would flash by unread.
  useEffect(() => {
    const justPlaced = !placed.current;
    placed.current = true;
    if (justPlaced || !isVisible || !isAutoHide) return;
    const timer = setTimeout(timeUp, SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isVisible, isAutoHide, errorMessage, latest]);

  return (
    <Banner key={latest.count} visible={isVisible} text={errorMessage} style={styles.banner}>
      <Touch style={styles.panel} onPress={() => props.showErrorMessage(false)}>
        <StyledText h4 style={styles.text}>
          {errorMessage}
        </StyledText>
      </Touch>
    </Banner>
  );
}

const styles = StyleSheet.create({
  banner: {
    borderRadius: baseStyles.borderRadius,
    overflow: 'hidden',
  },
  panel: {
    flexGrow: 1,
    minHeight: 60,
    justifyContent: 'center',
    padding: baseStyles.padding15,
  },
  text: { color: baseStyles.white },
});
