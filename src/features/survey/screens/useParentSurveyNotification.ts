/*
 * Runs the survey letter's screen. On mount it records the letter as visited, then loads the
 * school's settings, the survey and the letter side by side into the store, from which the hook
 * reads them back. A tap on the letter either starts the survey or opens the address, and starting
 * closes the letter first.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { setItem } from '../../../core/storage';
import { openAddress } from '../../../frame/openAddress';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import {
  getParentSurveyDetails,
  getSchoolConfigPSS,
  getSurveyNotificationConfig,
  toggleChildSelection,
  toggleGMMessageModal,
  VISITED_LETTER,
} from '../actions/survey';

const START_LINK = '{{survey_url}}';

function decoded(address: string) {
  try {
    return decodeURIComponent(address);
  } catch {
    // decodeURIComponent throws on a malformed escape such as "%zz"; such a link then does nothing
    // when tapped.
    return '';
  }
}

export function useParentSurveyNotification() {
  const dispatch = useAppDispatch();
  const survey = useAppSelector(state => state.parentSatisfactionSurvey);
  const [isRefreshing, setRefreshing] = useState(false);
  const [showLoader, setShowLoader] = useState(true);

  async function fetchSurveyNotification() {
    await Promise.all([
      dispatch(getSchoolConfigPSS()),
      dispatch(getParentSurveyDetails()),
      dispatch(getSurveyNotificationConfig()),
    ]);
  }

  const open = useEffectEvent(async () => {
    await setItem(VISITED_LETTER, true);
    // The loader goes away even when one of the three loads fails, so the screen can't hang on it.
    await fetchSurveyNotification().finally(() => setShowLoader(false));
  });
  useEffect(() => void open(), []);

  const close = () => dispatch(toggleGMMessageModal());

  function onStartSurveyClick() {
    close();
    // Without any child's survey there is nothing to choose from, so the letter just closes.
    if (survey.parentSurveyDetails.childSurveys?.length) dispatch(toggleChildSelection(true));
  }

  return {
    survey,
    isRefreshing,
    showLoader,
    close,
    onStartSurveyClick,
    onLinkClick(address: string) {
      const plain = decoded(address);
      // The braces may arrive escaped, as %7B%7Bsurvey_url%7D%7D, hence the comparison with the
      // decoded text. Other links are opened just as they came.
      if (plain.includes(START_LINK)) return onStartSurveyClick();
      if (plain) void openAddress(address);
    },
    async onPullToRefresh() {
      setRefreshing(true);
      await fetchSurveyNotification().finally(() => setRefreshing(false));
    },
  };
}
