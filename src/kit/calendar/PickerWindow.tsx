import DateTimePickerModal from 'react-native-modal-datetime-picker';
import { useTurn } from '../base/windowTurn';
import type { PickerWindowProps } from './DatePicker';

/** The phone's own picker. An iPhone's stands in a window of its own, which a sheet beneath has to wait for. */
function PickerWindow({ value, minimum, maximum, confirmText, cancelText, ...props }: PickerWindowProps) {
  const { isOpen } = useTurn(true);
  return (
    <DateTimePickerModal
      {...props}
      isVisible={isOpen}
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
}

export default PickerWindow;
