/*
 * Shows the subject form as "Administrative Matters", with a subject that must be filled.
 */
import { SubjectForm } from './SubjectForm';

export default function OperationalMatters() {
  return <SubjectForm title="Administrative Matters" needsSubject />;
}
