import { ActivityIndicator, StyleSheet } from 'react-native';
import { CommonButton, type CommonButtonProps } from './CommonButton';

/** A button that shows while its work runs, and takes no second press meanwhile. */
export const SubmitButton = ({ isBusy, ...button }: CommonButtonProps & { isBusy: boolean }) => (
  <CommonButton
    type="primary"
    {...button}
    disabled={isBusy || button.disabled}
    customTextStyle={isBusy && styles.covered}
  >
    {isBusy && <ActivityIndicator size="small" color="#000" aria-label="Loading" />}
  </CommonButton>
);

const styles = StyleSheet.create({
  // Still there for screen readers.
  covered: { position: 'absolute', opacity: 0 },
});
