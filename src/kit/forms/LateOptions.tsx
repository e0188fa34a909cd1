import { useEffect, useEffectEvent, useState } from 'react';
import { EmptyList } from '../lists/EmptyList';

/** In an opened list that has no choices yet: asks for them, and again at a press. */
export function LateOptions({ load }: { load: () => Promise<unknown> }) {
  const [state, setState] = useState<'loading' | 'failed'>('loading');
  // Whoever still shows it after an answer got no choices.
  const ask = () => void load().finally(() => setState('failed'));
  const askAtOpening = useEffectEvent(ask);
  useEffect(() => askAtOpening(), []);
  const retry = () => {
    setState('loading');
    ask();
  };
  return <EmptyList state={state} onRetry={retry} />;
}
