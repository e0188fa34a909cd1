/*
 * Draws what lies over the screens from slices of the store, and sends the alerts' own changes
 * back to it as actions. Order in the returned tree matters, since a later sibling covers an
 * earlier one. Background helpers and the announcement wait until the app has started, while
 * alerts, loader and errors can show during the start as well.
 */
import type { ComponentType } from 'react';
import { Config } from '../core/config';
import { showCustomAlert, showErrorMessage } from '../core/errors';
import { useCover } from '../kit/base/CloseOff';
import { late } from '../kit/base/late';
import { useSpoken } from '../kit/base/spoken';
import { AboveAll } from '../kit/base/Window';
import { CustomAlert } from '../kit/notices/CustomAlert';
import { ErrorAlert } from '../kit/notices/ErrorAlert';
import { Loader } from '../kit/notices/Loader';
import { useAppDispatch, useAppSelector } from '../state/store';

/** For what nobody waits for, and without which the app works all the same: the first screen comes before it. */
const later = (load: () => Promise<{ default: ComponentType }>) =>
  late(
    async () => {
      // The pause stands before load(), so the fetching of the code is put off by these 500 ms
      // too, not just its drawing.
      await new Promise(resolve => setTimeout(resolve, 500));
      return load();
    },
    { failed: () => null },
  );

const MobileVersion = later(() => import('./MobileVersion'));
const ChatWatch = later(() => import('./ChatWatch'));
const SystemAnnouncement = later(() => import('../features/messages/screens/SystemAnnouncement'));
/**
 * Uses late without the pause: it is drawn only once messageModalStatus is set, and a letter due
 * now shouldn't come half a second later.
 */
const ParentSurveyNotification = late(() => import('../features/survey/screens/ParentSurveyNotification'), {
  failed: () => null,
});
/**
 * The module exports its component by name, so it is wrapped into the default that late expects,
 * with its sites filled in.
 */
const WebDataCleaner = later(async () => {
  const { WebDataCleaner: Cleaner } = await import('../platform/webData');
  return { default: () => <Cleaner sites={[Config.FRESHCHAT_URL, Config.ENRICHMENT_WEBVIEW_URL]} /> };
});

/** What lies above every screen, later ones above earlier ones. */
export function Overlays({ isStarting }: { isStarting: boolean }) {
  const dispatch = useAppDispatch();
  const alert = useAppSelector(state => state.customAlert);
  const loader = useAppSelector(state => state.loader);
  const error = useAppSelector(state => state.error);
  const isLetterOpen = useAppSelector(state => state.parentSatisfactionSurvey.messageModalStatus);
  // Both hooks run at every drawing and are told "nothing" by false and undefined, as hooks can't
  // stand behind a condition.
  useCover(!!loader.isVisible);
  useSpoken(loader.isVisible ? 'Loading' : undefined);
  return (
    <>
      {!isStarting && (
        <>
          <MobileVersion />
          <ChatWatch />
          <WebDataCleaner />
        </>
      )}
      <CustomAlert
        {...alert}
        showCustomAlert={(isVisible, param) => dispatch(showCustomAlert(isVisible, { ...param }))}
      />
      <AboveAll>
        <Loader {...loader} />
      </AboveAll>
      <ErrorAlert
        {...error}
        occasion={error}
        showErrorMessage={isVisible => dispatch(showErrorMessage(isVisible))}
      />
      {isLetterOpen && <ParentSurveyNotification />}
      {!isStarting && <SystemAnnouncement />}
    </>
  );
}
