/*
 * Asks staff members for their own temperature in a sheet and hands it to the caller. The picker
 * reports into `temperature`, `isTemperature` decides from it whether the button can be pressed,
 * and `useSave` wraps the caller's check-in. Pressing the button starts the check-in and closes
 * the sheet in the same step.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Config } from '../../../core/config';
import type { Translate } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText } from '../../../kit/StyledText';
import { isTemperature } from './temperatureEntry';
import { TemperaturePicker } from './TemperaturePicker';
import { useSave } from '../parts/useSave';

export interface StaffCheckinTempModalProps {
  visible: boolean;
  /**
   * Called by the close button and also after the check-in was started, so it does not tell the
   * caller which of the two happened.
   */
  closeModal: () => void;
  /**
   * Gets the temperature as the text the picker gave, not as a number.
   */
  handleCheckin: (temperature: string) => unknown;
  t?: Translate;
}

/** A staff member's own temperature, at the check-in. It closes at once: the caller tells how the check-in went. */
export function StaffCheckinTempModal({ visible, closeModal, handleCheckin, t }: StaffCheckinTempModalProps) {
  const [temperature, setTemperature] = useState('');
  // `isSaving` keeps the button disabled while an earlier check-in is still under way, even if the
  // sheet is opened again.
  const [save, isSaving] = useSave(handleCheckin, visible);
  return (
    <Sheet
      visible={visible}
      isTall
      label={t ? t('common.checkIn') : 'Check in'}
      contentStyle={styles.content}
      footer={
        <CommonButton
          type="primary"
          name={t ? t('common.checkIn') : 'Check in'}
          disabled={!isTemperature(temperature) || isSaving}
          handleClick={() => {
            // Not awaited, hence the `void`: the sheet closes while the check-in is still running,
            // and its outcome is not shown here.
            void save(temperature);
            closeModal();
          }}
        />
      }
    >
      <Touch label="Close" style={styles.close} onPress={() => closeModal()}>
        <CachedImage source={`${Config.CDN_URL}/buttonClose.png`} style={styles.picture} />
      </Touch>
      <StyledText h3>{t ? t('health.temperaturePhrase') : 'What is your temperature today?'}</StyledText>
      <StyledText caption>{t ? t('health.temperatureInputLabel') : 'Enter your temperature'}</StyledText>
      <TemperaturePicker handleTemperature={setTemperature} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  close: { alignSelf: 'flex-end' },
  picture: { width: 33, height: 33 },
});
