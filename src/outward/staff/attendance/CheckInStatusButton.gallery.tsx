/*
 * Shows the temperature and health buttons in three pairs: switchable, always active and disabled.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { CheckInStatusButton } from './CheckInStatusButton';

const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16 } as const;

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Shared by the first two buttons, so pressing one switches both. Whether a button was pressed
  // is kept in the button itself, so the other one still has its raised mark after the switch.
  const [active, setActive] = useState(false);
  const onPress = tell('onPress', () => setActive(!active));
  return (
    <View style={row}>
      <CheckInStatusButton buttonType="temperature" temperature={38.2} {...{ active, onPress }} />
      <CheckInStatusButton {...{ active, onPress }} />
      <CheckInStatusButton buttonType="temperature" active onPress={onPress} />
      <CheckInStatusButton active onPress={onPress} />
      <CheckInStatusButton buttonType="temperature" disabled />
      <CheckInStatusButton disabled />
    </View>
  );
};

export default { name: 'CheckInStatusButton', States } satisfies GalleryEntry;
