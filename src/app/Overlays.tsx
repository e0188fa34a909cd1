import { showCustomAlert, showErrorMessage } from '../core/errors';
import { AboveAll } from '../kit/base/Window';
import { CustomAlert } from '../kit/notices/CustomAlert';
import { ErrorAlert } from '../kit/notices/ErrorAlert';
import { Loader } from '../kit/notices/Loader';
import { useAppDispatch, useAppSelector } from '../state/store';

/** What lies above every screen, later ones above earlier ones. */
export function Overlays() {
  const dispatch = useAppDispatch();
  const alert = useAppSelector(state => state.customAlert);
  const loader = useAppSelector(state => state.loader);
  const error = useAppSelector(state => state.error);
  return (
    <>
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
