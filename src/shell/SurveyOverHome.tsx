/*
 * Makes a home screen into one that the survey can cover. The hook owns the survey's state, and
 * its isOpen both hides the home and mounts the survey pages. Call surveyOver outside of drawing,
 * once for a home: each call makes a new component type, which React would mount afresh.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParentSurvey } from '../features/survey/screens/useParentSurvey';
import { late } from '../kit/base/late';

const SurveyPages = late(() => import('../features/survey/screens/SurveyPages'));

/** A home screen whose place the survey takes while the parent is at it. The home keeps its own meanwhile. */
export const surveyOver = (Home: ComponentType<any>, hasPrompt: boolean) =>
  function SurveyOverHome(props: object) {
    const survey = useParentSurvey({ hasPrompt });
    // Home keeps its place in the tree in both states and is only hidden by display: none. Taking
    // it out instead would lose its state.
    return (
      <View style={styles.fill}>
        <View style={[styles.fill, survey.isOpen && styles.hidden]}>
          <Home {...props} />
        </View>
        {survey.isOpen && (
          <SurveyPages
            form={survey.webViewURLPSS}
            closeForm={survey.closeWebViewPSS}
            closeWindow={survey.closeChildListPSS}
            listState={survey.listState}
            onRetry={survey.reloadList}
          />
        )}
      </View>
    );
  };

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
