import { DATE_FORMAT_IS } from '../../core/constants/app';
import { formatDate, now } from '../../core/dates';
import { getFullName } from '../../core/text';

/** Somebody who may have brought the child. */
export interface DropOffOption {
  id: number;
  name: string;
  /** The person's e-mail address. */
  value?: string;
  isGuardian: boolean;
}

/** The people around one child: parents first, then the guardians whose time hasn't ended. */
export function mergeGuardianAndParents(childDetails: any, childId: number): DropOffOption[] {
  const child = childDetails?.data?.childByID;
  // Until this child's people are there, the store holds those of the child asked for before.
  if (child?.ID !== childId) return [];
  const today = now().format(DATE_FORMAT_IS);
  const parents = (child.childRelations?.data ?? []).map(({ user }: any) => ({
    id: user?.parent?.ID,
    name: `${getFullName(user?.parent?.firstname, user?.parent?.lastname ?? '-')} (Parent)`,
    value: user?.email,
    isGuardian: false,
  }));
  const guardians = (child.guardianChildRelations?.data ?? [])
    .filter(({ to }: any) => !to || formatDate(to, DATE_FORMAT_IS) >= today)
    .map(({ guardian }: any) => ({
      id: guardian?.ID,
      name: `${getFullName(guardian?.firstname ?? '-', guardian?.lastname)} (Guardian)`,
      value: guardian?.email,
      isGuardian: true,
    }));
  return [...parents, ...guardians];
}
