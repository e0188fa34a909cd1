const medicalForm = () => import('./screens/MedicalForm');

export const enquiryScreens = {
  ParentInteraction: () => import('./screens/ParentInteraction'),
  NotificationOfAbsence: () => import('./screens/NotificationOfAbsence'),
  OperationalMatters: () => import('./screens/OperationalMatters'),
  ChatWithClassTeachers: () => import('./screens/ChatWithClassTeachers'),
  ImmunisationRecords: medicalForm,
  FoodAllergies: medicalForm,
  MedicalConditions: medicalForm,
  SubmissionSuccess: () => import('./screens/SubmissionSuccess'),
};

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
