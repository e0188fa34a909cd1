/*
 * Draws a cover in the primary colour with a white sheet on it, headed by a bar with cancel and
 * done. It holds no state: cancel goes to handleClose, done to doneAction, and the owner ends it
 * by no longer drawing it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { ModalHeader } from './ModalHeader';

export interface AbsoluteViewHOCProps {
  children?: ReactNode;
  handleClose: () => void;
  doneAction?: () => void;
  cancelText?: string;
  doneText?: string;
  headerText?: string;
}

/** Covers what it is placed over, for as long as it is drawn. */
export const AbsoluteViewHOC = ({ children, handleClose, doneAction, ...texts }: AbsoluteViewHOCProps) => (
  <View style={[styles.cover, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
    <View style={styles.sheet}>
      <ModalHeader
        cancelText={texts.cancelText ?? 'Cancel'}
        headingText={texts.headerText ?? 'Sort Section'}
        submitText={texts.doneText ?? 'Done'}
        onCancel={() => handleClose()}
        onSubmit={doneAction}
      />
      {children}
    </View>
  </View>
);

/**
 * The cover's padding leaves a strip of its colour above the sheet, whose hidden overflow cuts the
 * content to the rounded top corners.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, paddingTop: 45 },
  sheet: {
    flex: 1,
    overflow: 'hidden',
    backgroundColor: baseStyles.white,
    borderTopLeftRadius: baseStyles.borderRadius15,
    borderTopRightRadius: baseStyles.borderRadius15,
  },
});
