import { useEffect, useState } from 'react';
import { host } from '../host';
import { useRetry } from './retryPictures';

const AUTH_TOKEN_KEY = 'authToken';

/** What protected pictures are asked for with: unknown at first, null when there is none. */
export function useAuthToken(): string | null | undefined {
  const [token, setToken] = useState<string | null>();
  const read = () => void host.retrieveAsyncStorage(AUTH_TOKEN_KEY).then(setToken, () => setToken(null));
  useEffect(read, []);
  // The old one may be why a picture couldn't be had.
  useRetry(read);
  return token;
}
