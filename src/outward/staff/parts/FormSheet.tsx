import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Sheet } from '../../../kit/base/Sheet';

interface FormSheetProps {
  visible: boolean;
  title: string;
  /** By the arrow or the back key. */
  close: () => void;
  footer: ReactNode;
  children: ReactNode;
}

/** A form nearly as high as the screen, with its buttons always in reach. */
export const FormSheet = ({ close, ...props }: FormSheetProps) => (
  <Sheet {...props} isTall onArrow={close} onBack={close} contentStyle={styles.content} />
);

const styles = StyleSheet.create({ content: { gap: 20 } });
