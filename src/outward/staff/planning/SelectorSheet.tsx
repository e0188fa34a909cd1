import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Sheet } from '../../../kit/base/Sheet';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';

export interface SelectorProps<Chosen> {
  isVisible?: boolean;
  heading?: { desc?: string };
  /** Draws the top of the sheet, with what submits and what closes it. Neither hides the sheet. */
  header?: (submit: () => void, close: () => void) => ReactNode;
  onSubmit?: (chosen: Chosen[]) => void;
  onClose?: () => void;
}

/**
 * What is ticked on a selector, from the start that its owner gives it. What was ticked and not submitted is forgotten
 * when the sheet goes.
 */
export function useSelection<Chosen>(start: readonly Chosen[], props: SelectorProps<Chosen>) {
  const { isVisible = false } = props;
  const [submitted, setSubmitted] = useState(start);
  const [chosen, setChosen] = useState(start);
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (wasVisible !== isVisible) {
    setWasVisible(isVisible);
    if (!isVisible) setChosen(submitted);
  }
  return {
    chosen,
    setChosen,
    submit() {
      if (!isVisible) return;
      setSubmitted(chosen);
      props.onSubmit?.([...chosen]);
    },
    close() {
      setChosen(submitted);
      props.onClose?.();
    },
  };
}

interface SelectorSheetProps extends Pick<SelectorProps<never>, 'isVisible' | 'heading' | 'header'> {
  label: string;
  submit: () => void;
  close: () => void;
  children: ReactNode;
}

/** What a teacher chooses from, nearly as high as the screen. Only its header leads out of it. */
export const SelectorSheet = ({ isVisible = false, heading, header, ...props }: SelectorSheetProps) => (
  <Sheet visible={isVisible} isTall ownScroll label={props.label}>
    {header?.(props.submit, props.close)}
    {!!heading?.desc && <StyledText style={styles.desc}>{heading.desc}</StyledText>}
    {props.children}
  </Sheet>
);

const styles = StyleSheet.create({
  desc: {
    paddingHorizontal: 16,
    paddingTop: 16,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.bodyFontSize,
    color: baseStyles.textColor,
  },
});
