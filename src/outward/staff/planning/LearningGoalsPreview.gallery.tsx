/*
 * Shows LearningGoalsPreview in three states: an empty observation, an empty album with the area
 * flag set, and an observation with chosen goals.
 */
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { LearningGoalsPreview } from './LearningGoalsPreview';
import { domains } from './samples';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Shared by all three. The first two leave out `selectedLearningGoals`, which the preview treats
  // as nothing chosen.
  const field = { translation: t, data: domains, onEdit: tell('onEdit') };
  return (
    <>
      <LearningGoalsPreview {...field} activityType="observation" />
      <LearningGoalsPreview {...field} activityType="album" hasDevelopmentalAreaOrLearningArea />
      <LearningGoalsPreview
        {...field}
        activityType="observation"
        selectedLearningGoals={[111, 112, 11, 211]}
      />
    </>
  );
};

export default { name: 'LearningGoalsPreview', States } satisfies GalleryEntry;
