/*
 * Draws one child of the survey list: picture, name and place, a button and a line on how far the
 * survey is. What the button says, whether it can be pressed and what the status line reads all
 * come from surveyState, so the card decides only on looks. A press hands the survey's link to the
 * parent component, which opens it.
 */
import { StyleSheet, View } from 'react-native';
import { getFileUrl } from '../../../core/files';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { surveyState } from '../surveyState';
import type { ChildSurvey } from '../types';

interface ChildCardProps {
  survey: ChildSurvey;
  /**
   * The card passes true together with the survey's link, which may be undefined.
   */
  handleClick: (open: boolean, address?: string) => void;
}

export function ChildCard({ survey, handleClick }: ChildCardProps) {
  // Without the defaults, a missing label would appear as the word "undefined" in the line that
  // joins the two.
  const { child, centreLabel = '', childLevel = '' } = survey;
  const { button, isDone, isStarted, status, by } = surveyState(survey);
  const name = joinNames(child?.firstname, child?.lastname);
  return (
    <View style={styles.card}>
      <View style={styles.child}>
        <AvatarNavigator
          image_url={getFileUrl(child?.imageKey, child?.imageKeyPresignedURL)}
          avathar_text={name}
          useFirstLetter
          customHeight={50}
          customWidth={50}
        />
        <View style={styles.words}>
          <StyledText h4 style={styles.bold}>
            {name}
          </StyledText>
          <StyledText style={styles.place}>{`${centreLabel}, ${childLevel}`}</StyledText>
        </View>
      </View>
      <CommonButton
        type={isStarted ? 'secondary' : 'primary'}
        name={t(button)}
        disabled={isDone}
        handleClick={() => handleClick(true, survey.surveyLink)}
        {...(isDone && {
          customBackground: neutral.lighterGrey,
          customTextStyle: { color: neutral.darkestGrey },
        })}
      />
      <StyledText style={styles.status}>
        <StyledText style={[styles.status, styles.bold]}>{t(status)}</StyledText>
        {by}
      </StyledText>
    </View>
  );
}

/**
 * ChildCard may use this although it stands further down, because it reads it only when it
 * renders. The styles below read it as the module loads, so it has to stay above them.
 */
const { neutral } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12, borderWidth: 1, borderColor: neutral.lighterGrey },
  child: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  bold: { fontFamily: baseStyles.latoBold, fontWeight: '700' },
  place: baseStylesV2.font.h8,
  status: { ...baseStylesV2.font.h10, textAlign: 'center' },
});
