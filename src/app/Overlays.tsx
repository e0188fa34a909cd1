/*
 * Connects the store to what is drawn over the screens. The alert, the loader and the error each
 * take their slice of the state as props, so code elsewhere shows them by dispatching. The two
 * alerts also get a callback that dispatches their visibility back, while the loader has none and
 * follows its slice alone.
 */
import { lazy, Suspense, type ComponentType } from 'react';
import { showCustomAlert, showErrorMessage } from '../core/errors';
import { AboveAll } from '../kit/base/Window';
import { CustomAlert } from '../kit/notices/CustomAlert';
import { ErrorAlert } from '../kit/notices/ErrorAlert';
import { Loader } from '../kit/notices/Loader';
import { afterFirstPaint } from '../platform/afterFirstPaint';
import { useAppDispatch, useAppSelector } from '../state/store';

// Nobody waits for it, and without it the app works all the same.
const MobileVersion = lazy<ComponentType>(() =>
  afterFirstPaint.then(() => import('./MobileVersion')).catch(() => ({ default: () => null })),
);

/** What lies above every screen, later ones above earlier ones. */
export function Overlays() {
  const dispatch = useAppDispatch();
  // Each slice has its own selector, so a change elsewhere in the store doesn't redraw the
  // overlays.
  const alert = useAppSelector(state => state.customAlert);
  const loader = useAppSelector(state => state.loader);
  const error = useAppSelector(state => state.error);
  return (
    <>
      <Suspense fallback={null}>
        <MobileVersion />
      </Suspense>
      <CustomAlert
        {...alert}
        showCustomAlert={(isVisible, param) => dispatch(showCustomAlert(isVisible, { ...param }))}
      />
      <AboveAll>
        <Loader {...loader} />
      </AboveAll>
      <ErrorAlert {...error} showErrorMessage={isVisible => dispatch(showErrorMessage(isVisible))} />
    </>
  );
}
