/*
 * Chooses the label, heading, button text and hint for the learning goals of an activity. Types
 * outside OBSERVATIONS get one common set, whatever the level and brand; the others get one of
 * four sets, by isInfant2Nursery and isPVE. Each text is a pair of key and English fallback, and
 * looking it up is left to the caller.
 */
import { CLASS_ACTIVITY, HOME_FEED_TYPES } from '../../../core/constants/app';

/**
 * Typed as unknown so that includes accepts any string or undefined, not just the types of these
 * constants.
 */
const OBSERVATIONS: readonly unknown[] = [
  CLASS_ACTIVITY.VARNELLE,
  CLASS_ACTIVITY.OBSERVATION,
  HOME_FEED_TYPES.CHILD_AT_WORK,
  HOME_FEED_TYPES.CHILD_WORK_SAMPLE,
];

/**
 * A flag that is left out counts as false, which leads to the older set without PVE.
 */
export interface ActivityKind {
  activityType?: string;
  isInfant2Nursery?: boolean;
  isPVE?: boolean;
}

/** The key of a text, and what stands there when no table has it. */
export type KeyedText = readonly [key: string, english: string];

interface GoalTexts {
  label: KeyedText;
  /** Over what is chosen. */
  heading: KeyedText;
  add: KeyedText;
  hint: KeyedText;
}

const outcomes: KeyedText = ['common.learningGoalChineeseText', 'Learning Outcomes 学习成果'];
/**
 * Used with two fallbacks: the label of the youngest set and the heading that youngest and older
 * share. A table that has this key gives both the same text.
 */
const objective = 'common.developmentalAreaObjectiveCHD';
const objectiveHeading: KeyedText = [objective, 'Developmental Area Objective'];
const objectives: KeyedText = ['common.learningObjectiveChdText', 'Learning Objectives 学习目标'];
const outcomesPVE: KeyedText = ['common.learningOutcomeChdTextPVE', 'Learning Outcomes 学习成果'];
const hintPVE: KeyedText = ['common.enableLessonAreaPVE', 'Select Learning Area to enable this field'];

/**
 * With satisfies, the compiler checks that each set has its four texts and still knows the names
 * of the sets, which the lookup in goalTexts needs.
 */
const texts = {
  other: {
    label: outcomes,
    heading: outcomes,
    add: ['common.addLearningGoal', 'Add Possible Learning Outcomes'],
    hint: [
      'common.learnigOutcomeInfoText',
      'You can select Lesson Plan on the menu for a bulk choices of Learning Outcomes',
    ],
  },
  youngest: {
    label: [objective, 'Developmental Area Objective(s) 发展领域目标'],
    heading: objectiveHeading,
    add: ['common.addDevelopmentalAreaObjectives', 'Add Developmental Objectives'],
    hint: ['common.enableDevelopmentalArea', 'Select Developmental Areas to enable this field'],
  },
  older: {
    label: ['common.learningOutcomeChdText', 'Learning Outcome(s) 学习成果'],
    heading: objectiveHeading,
    add: ['common.addLearningOutcomesChd', 'Add Learning Outcome(s)'],
    hint: ['common.enableLessonArea', 'Select Learning Area(s) to enable this field'],
  },
  youngestPVE: {
    label: objectives,
    heading: objectives,
    add: ['common.addLearningObjectivesChd', 'Add Learning Objectives'],
    hint: hintPVE,
  },
  olderPVE: {
    label: outcomesPVE,
    heading: outcomesPVE,
    add: ['common.addLearningOutcomesChdPVE', 'Add Learning Outcomes'],
    hint: hintPVE,
  },
} satisfies Record<string, GoalTexts>;

/** What the learning goals are called, by activity, level and brand. */
export function goalTexts({ activityType, isInfant2Nursery, isPVE }: ActivityKind): GoalTexts {
  if (!OBSERVATIONS.includes(activityType)) return texts.other;
  // Builds the name of a set: both flags true give youngestPVE, both missing give older. A renamed
  // set must keep this pattern.
  return texts[`${isInfant2Nursery ? 'youngest' : 'older'}${isPVE ? 'PVE' : ''}`];
}
