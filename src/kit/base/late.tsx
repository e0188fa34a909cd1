import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { t } from '../../i18n/t';
import { StyledTextV2 } from '../StyledText';
import { Touch } from './Touch';

export type Late<P extends object> = ComponentType<P> & { preload: () => Promise<void> };

interface Meanwhile {
  loading?: ReactNode;
  failed?: (retry: () => void) => ReactNode;
}

const sayFailed = (retry: () => void) => (
  <Touch onPress={retry}>
    <StyledTextV2 h7>{t('error.defaultError')}</StyledTextV2>
  </Touch>
);

/**
 * A component whose code loads when it is first drawn, or before by `preload`. React's own `lazy` shows its fallback
 * for a third of a second even for code that is there already; and when a browser is offline it takes the whole app
 * down and never tries again.
 */
export function late<P extends object>(
  load: () => Promise<{ default: ComponentType<P> }>,
  { loading = null, failed = sayFailed }: Meanwhile = {},
): Late<P> {
  let Loaded: ComponentType<P> | undefined;
  let running: Promise<void> | undefined;

  const preload = () =>
    (running ??= load().then(
      module => void (Loaded = module.default),
      error => {
        running = undefined; // so that the next visit tries again
        throw error;
      },
    ));

  function LateComponent(props: P) {
    const [state, setState] = useState(Loaded ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      preload().then(
        () => setState('ready'),
        () => setState('failed'),
      );
    }, [state]);
    if (Loaded) return <Loaded {...props} />;
    return state === 'loading' ? loading : failed(() => setState('loading'));
  }
  return Object.assign(LateComponent, { preload });
}
