/*
 * Shows a tappable banner with a text chosen by the survey's closing day and the school's
 * settings, or nothing once the survey is over.
 */
import { brand } from '../../../core/config';
import { AppConstants } from '../../../core/constants/app';
import { getConfigValue } from '../../../core/utils';
import { t } from '../../../i18n/t';
import { Icon } from '../../../kit/Icon';
import { CustomToastMessage } from '../../../kit/notices/CustomToastMessage';
import { baseStyles } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { isOver } from '../../survey/surveyRules';
import { isLastDay } from '../../survey/surveyTexts';

/**
 * Read once on loading; the default colour steps in when the brand sets no `text`.
 */
const { background, text: color = baseStyles.ceramicGrey, alwaysRuns } = brand.surveyBanner;

/** Keeps the rounds of a running text apart. */
const GAP = ' '.repeat(19);

/** Reminds of the satisfaction survey while there is something left to answer. */
export function SurveyBanner({ onPress }: { onPress: () => void }) {
  const { parentSurveyDetails, pssConfigs } = useAppSelector(state => state.parentSatisfactionSurvey);
  if (isOver(parentSurveyDetails)) return null;
  const isLast = isLastDay(parentSurveyDetails.closureDate);
  // The last day's text goes before the school's own. On other days an empty setting falls back to
  // the built-in text.
  const text = isLast
    ? t('survey.toastMessageLastDay')
    : getConfigValue(pssConfigs, AppConstants.PSS_TOAST_MESSAGE) || t('survey.toastMessage');
  // The text runs on the last day, or whenever the brand wants that.
  return (
    <CustomToastMessage
      toastMessage={text + GAP}
      navigationTo={onPress}
      enableMarquee={isLast || alwaysRuns}
      customTooltipStyle={{ backgroundColor: background }}
      customTooltipTextStyle={{ color }}
      tooltipIcon={<Icon set="community" name="chevron-right" size={30} color={color} />}
    />
  );
}
