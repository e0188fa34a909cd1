import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { settleWithin } from '../../../core/async';
import { showCustomAlert } from '../../../core/errors';
import { t } from '../../../i18n/t';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { onBackPress } from '../../../platform/backPress';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useReturns } from '../../../state/useVisits';
import {
  getOpenSurvey,
  getParentSurveyDetails,
  startParentSurvey,
  toggleChildSelection,
} from '../actions/survey';
import { promptTexts, startLabel, surveyTitle } from '../surveyTexts';
import { SurveyPrompt } from './SurveyPrompt';

/** A closed form is gone by then, though its answers may still be on their way. */
const PATIENCE = 2000;

/** The way from a home screen to a child's survey form and back. */
export function useParentSurvey({ hasPrompt }: { hasPrompt: boolean }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isListOpen = useAppSelector(state => state.parentSatisfactionSurvey.childSelection);
  const [webViewURLPSS, setWebViewURL] = useState('');
  const [listState, setListState] = useState<'loading' | 'failed' | 'known'>('known');

  const onSurveyFocus = useEffectEvent(async (isHere: () => boolean) => {
    const due = await dispatch(getOpenSurvey());
    // The parent may have gone on meanwhile, to where nothing can start.
    if (!due || !isHere()) return;
    const { texts, survey } = due;
    const { closureDate } = survey;
    // A reminder says by when.
    if (!closureDate) return;
    dispatch(
      showCustomAlert(true, {
        customComponent: <SurveyPrompt title={surveyTitle(texts)} texts={promptTexts(texts, closureDate)} />,
        primaryButtonText: startLabel(texts),
        primaryButtonCallback: () => void dispatch(startParentSurvey()),
        cancelButtonText: t('survey.dismissText', { defaultValue: t('common.dismissText') }),
        cancelTextStyle: {
          color: SharedConfig.Colors.primaryColor,
          fontFamily: baseStyles.latoRegular,
          fontWeight: '400',
        },
      }),
    );
  });

  const resetSurvey = useEffectEvent(() => {
    if (isListOpen) dispatch(toggleChildSelection());
    setWebViewURL('');
  });

  useEffect(() => {
    if (!isFocused) return;
    let isHere = true;
    if (hasPrompt) void onSurveyFocus(() => isHere);
    return () => {
      isHere = false;
      resetSurvey();
    };
  }, [isFocused, hasPrompt]);

  function closeChildListPSS(open = false, address = '') {
    dispatch(toggleChildSelection());
    if (open) setWebViewURL(address);
  }

  /** After a form nobody knows how far the surveys are until the answer is in. */
  async function reloadList() {
    setListState('loading');
    setListState((await dispatch(getParentSurveyDetails())) ? 'known' : 'failed');
  }

  async function closeWebViewPSS() {
    await settleWithin(PATIENCE, reloadList());
    setWebViewURL('');
    if (navigation.isFocused()) dispatch(toggleChildSelection(true));
  }

  const isOpen = isFocused && (isListOpen || !!webViewURLPSS);
  const goBack = useEffectEvent(() => {
    if (webViewURLPSS) void closeWebViewPSS();
    else closeChildListPSS();
    return true;
  });
  useEffect(() => (isOpen ? onBackPress(() => goBack()) : undefined), [isOpen]);

  // The other parent may have answered meanwhile.
  useReturns(() => isOpen && dispatch(getParentSurveyDetails()));

  return { isOpen, webViewURLPSS, closeWebViewPSS, closeChildListPSS, listState, reloadList };
}
