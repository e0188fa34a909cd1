/*
 * Gives an unprotected address back as it is, and fetches a protected one with its token into a
 * blob address. Until that blob is there the result is null, and a failed fetch calls onError.
 */
import type { ImageSource } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { imageHeaders } from './imageToken';

/** A browser's picture element sends no headers, so a protected picture is fetched first. */
export function usePicture(uri: string, authToken?: string | null, onError?: () => void): ImageSource | null {
  const token = imageHeaders(uri, authToken)?.Authorization;
  const [fetched, setFetched] = useState<{ uri: string; blob: string }>();
  const failed = useEffectEvent(() => onError?.());

  useEffect(() => {
    if (!token) return;
    const abort = new AbortController();
    let blob: string | undefined;
    fetch(uri, { headers: { Authorization: token }, signal: abort.signal })
      .then(async reply => {
        if (!reply.ok) throw new Error(`Picture answered ${reply.status}`);
        blob = URL.createObjectURL(await reply.blob());
        setFetched({ uri, blob });
      })
      .catch(() => abort.signal.aborted || failed());
    return () => {
      abort.abort();
      if (blob) URL.revokeObjectURL(blob);
    };
  }, [uri, token]);

  if (!token) return { uri };
  // After a change of address the old blob is still in state; comparing uri keeps it from showing
  // under the new one.
  return fetched?.uri === uri ? { uri: fetched.blob } : null;
}
