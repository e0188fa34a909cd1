import { Image } from 'expo-image';
import { Platform } from 'react-native';

/** In bytes: two photos as a camera makes them, or a hundred of the feed's. */
const MOST = 100 * 1024 * 1024;

/** An iPhone keeps every picture that was shown in full size, and ends the app once there is no room left. */
export function boundPictureMemory() {
  if (Platform.OS === 'ios') Image.configureCache({ maxMemoryCost: MOST });
}
