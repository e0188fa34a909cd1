import { useEffect, useState } from 'react';
import { FEATURE_FLAGS } from '../../core/constants/app';
import { DataDogHandler } from '../../core/monitoring';
import { getAuthEPToken } from '../../core/storage';
import type { Dispatch } from '../../core/types';
import { loginEPUser } from '../../features/auth/actions/signIn';
import { useBriefly } from '../../kit/base/useBriefly';
import { saveAndOffer } from '../../kit/documents/useSavedDocuments';
import { useAppDispatch } from '../../state/store';
import { readSiteMessage } from './enrichmentSite';
import { isSwitchedOn } from './isSwitchedOn';

/** Signs the parent in to the site; empty when the school doesn't want that, or it failed. */
async function fetchToken(dispatch: Dispatch): Promise<string> {
  if (!(await isSwitchedOn(FEATURE_FLAGS.EP_WEBVIEW_ENABLE))) return '';
  await dispatch(loginEPUser());
  return (await getAuthEPToken()) || '';
}

export function useEnrichment() {
  const dispatch = useAppDispatch();
  /** Unknown at first: the page must not load before it can be given the token. */
  const [epToken, setEpToken] = useState<string>();
  const [isFinishedExchangeToken, setFinished] = useState(false);
  const [epChildID, setEpChildID] = useState(0);
  const [currentTab, onChangeTab] = useState(0);
  const [isDownloadSucess, showToastMessage] = useBriefly<boolean>();

  useEffect(() => {
    fetchToken(dispatch).then(setEpToken, () => setEpToken(''));
  }, [dispatch]);

  const download = async (file: string) => {
    const {
      results: [result],
      isOffered,
    } = await saveAndOffer([file]);
    if (result?.success && !isOffered) showToastMessage(true);
    const outcome = result?.success
      ? 'Enrichment document downloaded'
      : (result?.message ?? 'No permission to save');
    DataDogHandler.log(outcome, {}, result?.success ? 'info' : 'error');
  };

  const onReciveMessage = (text: string) => {
    const message = readSiteMessage(text);
    if (message.isFinishedExchangeToken) setFinished(true);
    if (message.epChildID) setEpChildID(message.epChildID);
    message.files.forEach(file => void download(file));
  };

  return {
    epToken,
    // Without a token the site has nothing to exchange, and would never report.
    isWaiting: !isFinishedExchangeToken && epToken !== '',
    epChildID,
    currentTab,
    onChangeTab,
    onReciveMessage,
    stopWaiting: () => setFinished(true),
    isDownloadSucess,
  };
}
