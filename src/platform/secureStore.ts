import { getInstallationTimeAsync } from 'expo-application';
import { Platform } from 'react-native';
import * as SecureStore from 'expo-secure-store';

// A push that wakes a locked phone needs the token too; another phone's backup must not bring it along.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The phone's own store for secrets. One that cannot be read, after a restored backup for one, is absent. */
export const secureStore = {
  getItem: (key: string): Promise<string | null> => SecureStore.getItemAsync(key, options).catch(() => null),
  setItem: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value, options),
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key, options),
};

/** The iOS keychain stays when the app is deleted: this tells one installation from the next. */
export const installation =
  Platform.OS === 'ios' ? async () => String((await getInstallationTimeAsync()).getTime()) : undefined;
