import { brand } from '../../core/config';
import { SharedConfig } from '../../kit/theme';

/** The disc behind an icon; read at each drawing, to follow a school's own colours. */
export const discColour = () => brand.careJournalDiscs ?? `${SharedConfig.Colors.primaryColor}70`;
