/*
 * Turns an activity type into its translated label, with some types sharing one; an unlisted type
 * comes back unchanged and a missing one as an empty string.
 */
import { t } from '../../i18n/t';

const labels: Record<string, string> = {
  post: 'common.postCaps',
  album: 'common.albumCaps',
  varnelle: 'common.observationCaps',
  observation: 'common.observationCaps',
  child_at_work: 'common.recordOfLearningAndDevelopment',
  child_work_sample: 'common.recordOfLearningAndDevelopment',
};

/** What parents call a type of post. */
export const showActivityTypes = (type = ''): string =>
  Object.hasOwn(labels, type) ? t(labels[type]) : type;
