import type { Caller, Child, Data, Person } from '../../core/types';

const roleLabels: Record<string, string> = {
  guardian_admin_access: 'Main Applicant',
  guardian_all_access: 'All Access',
  guardian_partial_access: 'Partial Access',
  guardian_check_in_out_access: 'Check in & out',
};

/** The parent record behind a user has an id of its own. */
export const parentOf = (person: Person) => ({ ...person, ID: person.ID + 1000 });

const relationOf = (person: Person, child: Child) => {
  const { role, ...relation } = person.children[child.ID];
  return {
    ID: person.ID * 1000 + child.ID,
    ...relation,
    role: { name: role, label: roleLabels[role] },
    child,
    user: person,
    parent: parentOf(person),
  };
};

/** The ties of one person to their children, in the children's order. */
export const relationsOfPerson = (data: Data, person: Person) =>
  Object.values(data.children)
    .filter(({ ID }) => person.children[ID])
    .map(child => relationOf(person, child));

/** The ties of one child to its parents and guardians. */
export const relationsOfChild = (data: Data, child: Child) =>
  Object.values(data.people)
    .filter(person => person.children[child.ID])
    .map(person => relationOf(person, child));

export const childrenOf = ({ data, me }: Caller): Child[] =>
  relationsOfPerson(data, me).map(({ child }) => child);

/** The caller's own among the asked children. */
export const ownChildren = (caller: Caller, ids: number[] = []) =>
  childrenOf(caller).filter(({ ID }) => ids.includes(ID));
