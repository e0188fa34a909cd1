import { useEffect, useState } from 'react';
import { FeatureFlagSdk } from './flags';

/**
 * Watches a flag for a screen. With the current time as `fetchTime` it is read again after every drawing.
 */
export function useFeatureFlag(
  flagKey = '',
  { updateOnChange = true, fetchTime }: { updateOnChange?: boolean; fetchTime?: unknown } = {},
): { isReady: boolean; isParentKnown: boolean; treatment: string } {
  const [treatment, setTreatment] = useState('control');
  const { isReady, isParentKnown } = FeatureFlagSdk;
  // A screen may open before it is known whose flags count, which a centre or a class can have of its own.
  const [user, setUser] = useState(0);
  useEffect(() => FeatureFlagSdk.onUser(() => setUser(count => count + 1)), []);

  useEffect(() => {
    const { client } = FeatureFlagSdk;
    if (!client) return;
    const read = () => setTreatment(client.getTreatment(flagKey, client.getAttributes()));
    read();
    return updateOnChange ? client.onUpdate(read) : undefined;
  }, [isReady, fetchTime, flagKey, updateOnChange, user]);

  return { isReady, isParentKnown, treatment };
}
