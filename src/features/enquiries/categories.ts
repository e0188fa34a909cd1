import type { PimCentreCategory, PimCentreGetInTouchConfig } from '../chat/types';

const PARENT_INTERACTION_CATEGORIES = {
  NOTIFICATION_OF_ABSENCE: { name: 'Notification of Absence', route: 'NotificationOfAbsence' },
  UPDATE_OF_MEDICAL_RECORDS: { name: 'Update of Medical Records', route: 'UpdateOfMedicalRecords' },
  ADMINISTRATIVE_MATTERS: { name: 'Administrative Matters', route: 'OperationalMatters' },
  TECHNICAL_ASSISTANCE: { name: 'Technical Assistance', route: 'Support' },
  CHAT_WITH_CLASS_TEACHERS: { name: 'Chat with Class Teachers', route: 'ChatWithClassTeachers' },
} as const;

const PARENT_INTERACTION_SUB_CATEGORIES = {
  IMMUNISATION_RECORDS: { name: 'Immunisation Records', route: 'ImmunisationRecords' },
  OTHER_MEDICAL_RECORDS: { name: 'Other Medical Records', route: 'MedicalConditions' },
  FOOD_ALLERGIES: { name: 'Food Allergies', route: 'FoodAllergies' },
} as const;

interface Shown {
  name: string;
  isShown?: boolean;
  ordering?: number;
}

const shownInOrder = <Entry extends Shown>(entries: Entry[] | null | undefined): Entry[] =>
  (entries ?? [])
    .filter(({ isShown }) => isShown === true)
    .sort((a, b) => (a.ordering ?? 0) - (b.ordering ?? 0));

const TECHNICAL = PARENT_INTERACTION_CATEGORIES.TECHNICAL_ASSISTANCE.name;

/** Help with the app is there for everybody, whatever their centre offers. */
export const technicalAssistance: PimCentreCategory[] = [{ id: 0, name: TECHNICAL, isShown: true }];

/** What a parent is offered, in the centre's order. A child without a class has no teachers to write to yet. */
export function listedCategories(
  config: PimCentreGetInTouchConfig | undefined,
  hasClass: boolean,
): PimCentreCategory[] {
  if (config?.parentInteraction !== true) return technicalAssistance;
  return shownInOrder(config.pimCentreCategory)
    .filter(({ name }) => hasClass || name === TECHNICAL)
    .map(category => ({
      ...category,
      pimCentreSubCategory: shownInOrder(category.pimCentreSubCategory),
    }));
}

/** The medical records have a form for each of their parts and none of their own. */
const { UPDATE_OF_MEDICAL_RECORDS, ...categories } = PARENT_INTERACTION_CATEGORIES;

const forms = [...Object.values(categories), ...Object.values(PARENT_INTERACTION_SUB_CATEGORIES)];

/** The screen behind a category's name; none for a name that the app doesn't know. */
export const routeOf = (name: string) => forms.find(form => form.name === name)?.route;
