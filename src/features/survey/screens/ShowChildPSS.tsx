/*
 * Lists the parent's children with a card for each survey, below an introduction with the closing
 * date and a link to the school's letter. The surveys and texts come from the store, while the
 * state of the list comes from outside, along with what closes the window or tries again. A card's
 * button calls closeWindow with true and an address; the back button calls it without arguments.
 * The link only dispatches the action that shows the letter.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { EmptyList, type EmptyListProps } from '../../../kit/lists/EmptyList';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, SharedConfig, baseStylesV2 } from '../../../kit/theme';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { toggleGMMessageModal } from '../actions/survey';
import { closureDay, closureDayZh, surveyTitle } from '../surveyTexts';
import { ChildCard } from './ChildCard';

export interface ShowChildPSSProps extends Pick<EmptyListProps, 'onRetry'> {
  /**
   * The surveys held in the store are listed only when this is "known".
   */
  listState: EmptyListProps['state'];
  /** With `open`, the parent has chosen the form at `address`. */
  closeWindow: (open?: boolean, address?: string) => void;
}

/** The parent's children, and how far each one's survey is. */
export function ShowChildPSS({ closeWindow, listState, onRetry }: ShowChildPSSProps) {
  const dispatch = useAppDispatch();
  const { parentSurveyDetails, pssConfigs } = useAppSelector(state => state.parentSatisfactionSurvey);
  // The details can be an empty object, and the default then gives the list an empty array.
  const { closureDate, childSurveys = [] } = parentSurveyDetails;
  const { primaryColor, secondaryTextColor } = SharedConfig.Colors;
  // In any state but "known" the list gets no rows, so that EmptyList can show that state instead
  // of surveys that may be out of date. The back button wraps closeWindow because the press event
  // would otherwise arrive as its open argument. Rows are keyed by the child's ID, then by the
  // link, then by position: a survey without a child but with a link is keyed by that link.
  return (
    <SafeAreaView edges={['top']} style={[styles.page, { backgroundColor: primaryColor }]}>
      <View style={styles.header}>
        <Touch label="Back" style={styles.side} onPress={() => closeWindow()}>
          <Icon set="community" name="arrow-left" size={30} color="white" />
        </Touch>
        <StyledText role="heading" style={[styles.title, { color: secondaryTextColor }]}>
          {surveyTitle(pssConfigs)}
        </StyledText>
        <View style={styles.side} />
      </View>
      <FlatList
        style={styles.card}
        contentContainerStyle={styles.content}
        data={listState === 'known' ? childSurveys : []}
        keyExtractor={({ child, surveyLink }, index) => String(child?.ID ?? surveyLink ?? index)}
        renderItem={({ item }) => <ChildCard survey={item} handleClick={closeWindow} />}
        ListEmptyComponent={<EmptyList state={listState} onRetry={onRetry} />}
        ListHeaderComponent={
          <View style={styles.intro}>
            <StyledText h4>{t('survey.completeTheSurvey')}</StyledText>
            <StyledText h3>{closureDay(closureDate)}</StyledText>
            <StyledText h4>{closureDayZh(closureDate)}</StyledText>
            <Touch style={styles.link} onPress={() => dispatch(toggleGMMessageModal(true))}>
              <StyledText style={styles.linkText}>{t('survey.gmLinkText')}</StyledText>
              <StyledText style={styles.linkText}>{t('survey.gmLinkTextZh')}</StyledText>
            </Touch>
          </View>
        }
      />
    </SafeAreaView>
  );
}

/**
 * The empty view on the right is as wide as the back button, 60, which keeps the title centred.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  side: { width: 60, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
  },
  card: { flex: 1, backgroundColor: 'white', borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  content: { padding: 16, gap: 16 },
  intro: { alignItems: 'center', gap: 4 },
  link: { alignItems: 'center', marginTop: 12 },
  linkText: {
    fontFamily: baseStyles.latoBold,
    fontWeight: '700',
    fontSize: baseStylesV2.fontSize.size16,
    lineHeight: 24,
    color: baseStyles.darkBlue,
    textDecorationLine: 'underline',
  },
});
