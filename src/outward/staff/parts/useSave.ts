import { useEffect, useEffectEvent, useRef } from 'react';
import { useMounted } from '../../../kit/base/useMounted';
import { useOnce } from '../../../kit/base/useOnce';

/** Once at each opening of a sheet that is kept between them: a save that never ends would bar all the next ones. */
function useOnceAtEach<Args extends unknown[]>(visible: boolean, run: (...args: Args) => unknown) {
  const [submit, isBusy, giveUp] = useOnce(run);
  const startAfresh = useEffectEvent(giveUp);
  useEffect(() => {
    if (visible) startAfresh();
  }, [visible]);
  return [submit, isBusy] as const;
}

/** A callback that stores something, once however often it is pressed. Whoever gave it tells of its failure. */
export const useSave = <Args extends unknown[]>(save: (...args: Args) => unknown, visible = true) =>
  useOnceAtEach(visible, async (...args: Args) => {
    try {
      await save(...args);
    } catch {
      // Told by the caller already.
    }
  });

/**
 * `{submit, isSaving, close}` of a sheet that closes when its save has ended, well or not. If it was closed before that,
 * or given another child, the late end leaves alone what is open by then. `close` is told whether all was saved.
 */
export function useSaveAndClose(save: () => unknown, closeSheet: (saved?: boolean) => void, visible = true) {
  const openings = useRef(0);
  const mounted = useMounted();
  const latest = useRef(closeSheet);
  useEffect(() => void (latest.current = closeSheet));
  const close = (saved?: boolean) => {
    openings.current += 1;
    latest.current(saved);
  };
  const [submit, isSaving] = useOnceAtEach(visible, async () => {
    const opening = openings.current;
    const saved = await Promise.resolve()
      .then(save)
      .then(
        () => true,
        () => false,
      );
    if (mounted.current && openings.current === opening) close(saved);
  });
  return { submit: () => void submit(), isSaving, close: () => close() };
}
