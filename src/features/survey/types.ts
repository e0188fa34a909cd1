/*
 * Describes the survey's data as the app holds it, after serviceReplies has renamed the fields.
 * What is wrapped in Known may be missing, so readers have to allow for gaps.
 */
import type { Known } from '../../core/types';

type Person = Known<{ ID: number; firstname: string; lastname: string; email: string; imageKey: string }>;

/**
 * Both fields are undefined when the child service doesn't name the child.
 */
interface Labelled {
  ID?: number;
  label?: string | null;
}

export type ChildSurvey = Known<{
  child: { ID: number } & Known<{
    firstname: string;
    lastname: string;
    fullname: string;
    imageKey: string;
    imageKeyPresignedURL: string;
    childClassAt: { class?: Labelled | null };
    currentLevel: { centre?: Labelled | null };
  }>;
  centreLabel: string;
  childLevel: string;
  lastUpdateAt: string;
  lastUpdateBy: Person;
  completedAt: string;
  completedBy: Person;
  surveyLink: string;
}>;

/** An empty record means that there is no survey. */
export type ParentSurveyDetails = Known<{ closureDate: string; childSurveys: ChildSurvey[] }>;

/**
 * Only key and value can be counted on, which is all that the lookup of texts is given in the
 * tests.
 */
export type SurveySetting = { key: string; value: string } & Known<{
  ID: number;
  active: boolean;
  createdAt: string;
  createdBy: number;
}>;
