/*
 * Ties each enquiry route to a link path and to a loader that imports its screen on demand, and
 * types the parameters these routes take. `satisfies` checks the table against `ScreenTable` but
 * keeps the exact route names in its type.
 */
import type { ScreenTable } from '../../core/routes';

/**
 * Three routes share this loader. The form tells them apart by route name, so their keys below
 * have to match keys of `medicalForms`.
 */
const medicalForm = () => import('./screens/MedicalForm');

export const enquiryScreens = {
  ParentInteraction: {
    link: 'OVMoreOptionRoutes/ParentInteraction',
    load: () => import('./screens/ParentInteraction'),
  },
  NotificationOfAbsence: {
    link: 'OVMoreOptionRoutes/NotificationOfAbsence',
    load: () => import('./screens/NotificationOfAbsence'),
  },
  OperationalMatters: {
    link: 'OVMoreOptionRoutes/OperationalMatters',
    load: () => import('./screens/OperationalMatters'),
  },
  ChatWithClassTeachers: {
    link: 'OVMoreOptionRoutes/ChatWithClassTeachers',
    load: () => import('./screens/ChatWithClassTeachers'),
  },
  ImmunisationRecords: { link: 'OVMoreOptionRoutes/ImmunisationRecords', load: medicalForm },
  FoodAllergies: { link: 'OVMoreOptionRoutes/FoodAllergies', load: medicalForm },
  MedicalConditions: { link: 'OVMoreOptionRoutes/MedicalConditions', load: medicalForm },
  SubmissionSuccess: {
    link: 'OVMoreOptionRoutes/SubmissionSuccess',
    load: () => import('./screens/SubmissionSuccess'),
  },
} satisfies ScreenTable;

/**
 * Optional, so a screen has to cope with being opened without a category.
 */
interface OfCategory {
  categoryID?: number;
}

/** What these screens take besides `Opening`. */
export interface EnquiryParams {
  NotificationOfAbsence: OfCategory;
  OperationalMatters: OfCategory;
  ChatWithClassTeachers: OfCategory;
  ImmunisationRecords: OfCategory;
  FoodAllergies: OfCategory;
  MedicalConditions: OfCategory;
}
