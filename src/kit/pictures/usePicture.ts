/*
 * Returns the address with its headers at once, so it never gives null.
 */
import type { ImageSource } from 'expo-image';
import { imageHeaders } from './imageToken';

export function usePicture(
  uri: string,
  authToken?: string | null,
  _onError?: () => void,
): ImageSource | null {
  return { uri, headers: imageHeaders(uri, authToken) };
}
