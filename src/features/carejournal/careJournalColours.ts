import { Config } from '../../core/config';
import { AppConstants } from '../../core/constants/app';
import { SharedConfig } from '../../kit/theme';

export const isKLO = Config.SCHOOL === AppConstants.KLO_ENV_CODE;

/** The disc behind an icon; read at each drawing, to follow a school's own colours. */
export const discColour = () =>
  isKLO ? AppConstants.CARE_JOURNAL_KLO_COLOR : `${SharedConfig.Colors.primaryColor}70`;
