/*
 * Shows the school's letter in a window of its own, with a close button above and a button to
 * start the survey below. Data and handlers come from useParentSurveyNotification; this component
 * keeps only whether the letter is scrolled to its top. LetterPage reports that through
 * onScrolled, and the value switches pull-to-refresh on or off. The letter's HTML is put together
 * from the settings and the closing date, then wrapped with a head that gets the primary colour.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { LetterPage } from '../../../platform/LetterPage';
import { addHeadAndMetaToHTML, getNotificationBody, startLabel, surveyTitle } from '../surveyTexts';
import { useParentSurveyNotification } from './useParentSurveyNotification';

/** The school's letter about the survey, over whatever screen is open. */
export default function ParentSurveyNotification() {
  // The survey's data is split off here; what remains in letter are the handlers and the loading
  // flags.
  const { survey, ...letter } = useParentSurveyNotification();
  const { pssConfigs, notificationSurveyConfig, parentSurveyDetails } = survey;
  const { primaryColor } = SharedConfig.Colors;
  const title = surveyTitle(pssConfigs);
  // An Android sees the scroll view around the letter, which never moves, and would refresh at each drag back up.
  const [isAtTop, setAtTop] = useState(true);
  // The loader takes the place of the letter alone, so closing the window and starting the survey
  // stay possible while it shows. The system's request to close goes the same way as the close
  // button.
  return (
    <Window transparent={false} animationType="none" onRequestClose={letter.close}>
      {/* It stands outside the navigator, which would know the insets. */}
      <SafeAreaProvider>
        <SafeAreaView style={[styles.page, { backgroundColor: primaryColor }]}>
          <View style={styles.sheet}>
            <View style={styles.header}>
              <Touch style={styles.side} onPress={letter.close}>
                <StyledText h4 style={{ color: primaryColor }}>
                  {t('common.close')}
                </StyledText>
              </Touch>
              <StyledText role="heading" h4 style={styles.title}>
                {title}
              </StyledText>
              <View style={styles.side} />
            </View>
            {letter.showLoader ? (
              <FlatListLoader isVisible style={styles.letter} />
            ) : (
              <ScrollView
                style={styles.letter}
                contentContainerStyle={styles.letter}
                refreshControl={
                  <RefreshControl
                    enabled={isAtTop}
                    refreshing={letter.isRefreshing}
                    onRefresh={letter.onPullToRefresh}
                  />
                }
              >
                <LetterPage
                  html={addHeadAndMetaToHTML(
                    getNotificationBody(notificationSurveyConfig, parentSurveyDetails.closureDate),
                    primaryColor,
                  )}
                  title={title}
                  onLinkClick={letter.onLinkClick}
                  onScrolled={setAtTop}
                />
              </ScrollView>
            )}
            <View style={styles.footer}>
              <CommonButton
                type="primary"
                textBold
                name={startLabel(pssConfigs)}
                handleClick={letter.onStartSurveyClick}
              />
            </View>
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </Window>
  );
}

/**
 * The side style is used twice, for the close button and for an empty view across from it, which
 * keeps the title in the middle: a header 376 wide leaves it 376 - 2 * 76 = 224. The letter style
 * serves the scroll view and its content alike, so that the page inside can fill the height.
 * Hiding the overflow clips the content to the sheet's rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: {
    flex: 1,
    marginTop: 20,
    backgroundColor: 'white',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  side: { width: 76, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center', fontFamily: baseStyles.latoBold, fontWeight: '700' },
  letter: { flex: 1 },
  footer: { padding: 16 },
});
