import DateTimePickerModal from 'react-native-modal-datetime-picker';
import type { PickerWindowProps } from './DatePicker';

/** The phone's own picker. */
const PickerWindow = ({ value, minimum, maximum, confirmText, cancelText, ...props }: PickerWindowProps) => (
  <DateTimePickerModal
    {...props}
    isVisible
    is24Hour={false}
    date={value}
    minimumDate={minimum}
    maximumDate={maximum}
    confirmTextIOS={confirmText}
    cancelTextIOS={cancelText}
    positiveButton={{ label: confirmText }}
    negativeButton={{ label: cancelText }}
  />
);

export default PickerWindow;
