/*
 * Builds fixed sample records: two children, some observations, picture addresses and a small tree
 * of learning goals. The children spread the records from the shared samples and replace a few
 * fields, so their other fields follow those samples.
 */
import { Config } from '../../../core/config';
import { ann as annAtDoor, ben as benAtDoor, check } from '../samples';
import type { LearningDomain, LearningGoalRecord } from './learningGoals';

/** For the gallery: what teachers record, plan and review. */

export const ann = { ...annAtDoor, checkInOuts: { data: [check('check_in', '08:15:42')] } };
/**
 * The counterpart to ann: no check-in at all, and marked as not in the centre.
 */
export const ben = { ...benAtDoor, checkInOuts: { data: [] }, currentChildInCentre: false };

export const observations = [
  { key: 'rash', value: 'Rash' },
  { key: 'fever', value: 'Fever' },
  { key: 'others', value: 'Others' },
];

/**
 * Takes a bare name, since the folder and the .png ending are added here.
 */
export const picture = (name: string) => `${Config.CLOUD_FRONT_URL}/Assets/${name}.png`;

const list = (...data: LearningGoalRecord[]) => ({ totalCount: data.length, data });

/**
 * Each goal repeats the ID of its sub-domain in fkLearningGoal, because tickSubDomain finds goals
 * by that field and not by their place in the tree. Places has no goals, so pickGoals leaves it
 * out.
 */
export const domains: LearningDomain[] = [
  {
    ID: 1,
    title: 'Language',
    learningGoalsByClass: list({
      ID: 11,
      title: 'Listening',
      learningGoalsByClass: list(
        { ID: 111, title: 'Listens to stories', fkLearningGoal: 11 },
        { ID: 112, title: 'Listens to others', fkLearningGoal: 11 },
      ),
    }),
  },
  {
    ID: 2,
    title: 'Discovery of the World',
    learningGoalsByClass: list(
      {
        ID: 21,
        title: 'Nature',
        learningGoalsByClass: list({ ID: 211, title: 'Looks after plants', fkLearningGoal: 21 }),
      },
      { ID: 22, title: 'Places' },
    ),
  },
];
