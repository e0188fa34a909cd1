/*
 * Builds the thunks for guardians and authorised persons from two factories. `load` fetches a
 * list, stores it and shows an error if none came. `operation` takes a description of a change,
 * sends its mutation and, once that succeeded, starts the refresh of a list, shows a banner and
 * navigates, as far as the description asks for it. Before sending, a request is shaped by picking
 * fields by name, renaming its id or, for a guardian's update, generating the mutation from the
 * request itself.
 */
import { askGraphQL, sendChange } from '../../core/ask';
import { TOAST_MODE } from '../../core/constants/kit';
import { showErrorMessage } from '../../core/errors';
import { registered } from '../../core/registry';
import type { Listed, Thunk } from '../../core/types';
import { t } from '../../i18n/t';
import {
  gqlAddAuthorisedPersonal,
  gqlAddChildGuardian,
  gqlAssignChildGuardian,
  gqlFindAllAuthorisedPersonal,
  gqlFindAllGuardian,
  gqlRemoveChildGuardian,
  gqlUpdateAuthorisedPersonal,
} from './documents';
import { ofGuardians } from '../../features/guardians/ofGuardians';
import { authorisedPersonsLoaded, olderGuardiansLoaded } from '../../features/guardians/slices';
import {
  AddAuthorisedPersonal,
  AddChildGuardian,
  FindAllAuthorisedPersonal,
  FindAllGuardians,
  UpdateChildGuardian,
} from './operationNames';
import type { AuthorisedPersonal, GuardianListEntry } from '../../features/guardians/types';
import type { CardDocument } from './guardians';

/** `SUCCESSFULLY_UPDATED` is followed by a name, hence its trailing blank. */
const COMMON_ALERTS = {
  SUCCESSFULLY_ADDED: 'Successfully Added',
  SUCCESSFULLY_UPDATED: 'Successfully Updated ',
  GUARDIAN_SUCCESSFULLY_ADDED: 'A guardian has been added successfully',
  GUARDIAN_SUCCESSFULLY_UPDATED: 'A guardian has been updated successfully',
  GUARDIAN_SUCCESSFULLY_REMOVED: 'A guardian has been removed successfully',
} as const;

// No screen starts any of these; the backend still serves them.

/** Fetches a whole list into the store. */
const load =
  <Entry>(
    field: string,
    query: string,
    loaded: (change: { payload: Entry[] }) => any,
  ): (() => Thunk<Promise<Entry[] | undefined>>) =>
  () =>
  async dispatch => {
    // The list is looked up under the same name as the operation, so `field` has to match the
    // field in the query's answer.
    const read = (data: Record<string, Listed<Entry> | undefined>) => data[field]?.data;
    const payload = await askGraphQL(dispatch, { ...ofGuardians, name: field, query, read });
    // An empty list is truthy and gets stored, which clears the older entries. Just a missing one
    // leads to the error.
    if (payload) dispatch(loaded({ payload }));
    else dispatch(showErrorMessage(true, t('error.defaultError')));
    return payload;
  };

export const findAllGuardians = load<GuardianListEntry>(
  FindAllGuardians,
  gqlFindAllGuardian,
  olderGuardiansLoaded,
);
export const findAllAuthorisedPersonal = load<AuthorisedPersonal>(
  FindAllAuthorisedPersonal,
  gqlFindAllAuthorisedPersonal,
  authorisedPersonsLoaded,
);

interface Operation<Request> {
  field: string;
  /**
   * A function where the text depends on the request, as with the varying fields of `updateOf`.
   */
  mutation: string | ((request: Request) => string);
  /**
   * Left out, the request itself is sent as the variables.
   */
  toVariables?: (request: Request) => object;
  /** The list that shows the change. */
  refresh?: () => Thunk;
  /** What the list of guardians says on arrival, or the banner above it. Without both, the parent stays. */
  toast?: string;
  /**
   * A function, so that a translated text is looked up after the change and not while the module
   * loads.
   */
  banner?: () => string;
}

/**
 * Takes the description first and gives back the action creator that screens would call with a
 * request. What isn't needed for sending stays together in `then` and is used after success.
 */
const operation =
  <Request extends object>({
    field,
    mutation,
    toVariables = request => request,
    ...then
  }: Operation<Request>) =>
  (request: Request): Thunk<Promise<unknown>> =>
  async dispatch => {
    const { done } = await sendChange(dispatch, {
      ...ofGuardians,
      name: field,
      mutation: typeof mutation === 'string' ? mutation : mutation(request),
      variables: toVariables(request),
      // The value under the operation's name becomes the result, so null or nothing there is no
      // success.
      read: (data: Record<string, object | true | undefined>) => data[field],
      // A refusal without words of its own still gets a message.
      explainRefusal: words => words || 'Server error occurred',
    });
    // Without a result there is no refresh, no banner and no navigation.
    if (!done) return undefined;
    // Not awaited: the navigation doesn't wait for the list, and a failed refresh doesn't undo the
    // success of the change. `load` shows its own error.
    if (then.refresh) void dispatch(then.refresh());
    if (then.banner) dispatch(showErrorMessage(true, then.banner()));
    const toastParam = then.toast && { desc: then.toast, toastMode: TOAST_MODE.SUCCESS_TOAST };
    // A toast travels as a parameter of the route, whereas a banner is already in the store and
    // needs just `{}`. With neither, as for `assignChildGuardian`, nothing navigates.
    if (toastParam || then.banner) registered.navigate('Guardians', toastParam ? { toastParam } : {});
    return done;
  };

interface NewGuardian {
  IDSchool: number;
  createData: Record<string, unknown> & { documents?: CardDocument[] };
}

/**
 * Gives the GraphQL type of a plain value: 4 is 'Int', true is 'Boolean' and 'Nan' is 'String'.
 */
const typeOf = (value: unknown) =>
  ({ number: 'Int', boolean: 'Boolean' })[typeof value as string] ?? 'String';

/** This mutation takes whichever fields have changed, lists and records too. */
function updateOf(request: object) {
  // Filled by `textOf` under flat names made of the path: `childIDs: [1, 2]` gives `childIDs_0`
  // and `childIDs_1`, and `firstname` within `guardianInfo` gives `guardianInfo_firstname`.
  const variables: Record<string, unknown> = {};
  // Writes the fields of one record and calls `textOf` for each value, which comes back here for
  // nested records. Undefined fields are dropped, null ones are kept.
  const fieldsOf = (record: object, prefix = '') =>
    Object.entries(record)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => `${name}: ${textOf(value, prefix + name)}`)
      .join(', ');
  // Whatever is plain goes as a variable: the text may be logged.
  function textOf(value: unknown, name: string): string {
    // Has to come before the test for objects, because `typeof null` is 'object'.
    if (value === null) return 'null';
    // Arrays are objects to `typeof` as well, so they too must be caught before the next line.
    if (Array.isArray(value)) return `[${value.map((each, at) => textOf(each, `${name}_${at}`)).join(', ')}]`;
    if (typeof value === 'object') return `{ ${fieldsOf(value as object, `${name}_`)} }`;
    variables[name] = value;
    return `$${name}`;
  }
  // Must run before `declared` is made, since walking the request is what fills `variables`.
  const fields = fieldsOf(request);
  // The `!` fits because null was written into the text and undefined fields were filtered out, so
  // neither is declared here.
  const declared = Object.entries(variables).map(([name, value]) => `$${name}: ${typeOf(value)}!`);
  return {
    mutation: `mutation (${declared.join(', ')}) { ${UpdateChildGuardian}(${fields}) { ID } }`,
    variables,
  };
}

interface AuthorisedPersonalChange {
  ID: number;
  IDChild: number[];
  AuthorisedPersonalUpdate: object;
}
/**
 * Renames the id and leaves the rest alone: `{ ID: 4, IDChild: [1] }` becomes `{
 * IDAuthorisedPersonal: 4, IDChild: [1] }`.
 */
const changeOf = ({ ID, ...rest }: AuthorisedPersonalChange) => ({ IDAuthorisedPersonal: ID, ...rest });

const updated = () => COMMON_ALERTS.SUCCESSFULLY_UPDATED;

// The backend refuses whatever else a caller's record holds.
const only = (record: Record<string, unknown>, names: string) =>
  Object.fromEntries(names.split(' ').flatMap(name => (name in record ? [[name, record[name]]] : [])));

export const assignChildGuardian = operation({
  field: 'assignChildGuardian',
  mutation: gqlAssignChildGuardian,
  toVariables: request => only({ ...request }, 'parentId childIDs relation identificationNo access'),
  refresh: findAllGuardians,
});
export const addGuardian = operation<NewGuardian>({
  field: AddChildGuardian,
  mutation: gqlAddChildGuardian,
  toVariables({ IDSchool, createData: { documents = [], ...fields } }) {
    // The documents are sent as a pair or not at all: with `[{ Key: 'front' }, {}]` this is
    // undefined, and spreading that below adds nothing.
    const areBothThere = documents[0]?.Key && documents[1]?.Key;
    const names =
      'childIDs firstname lastname email mobilePhone mobilePhoneCountryCode identificationNo access relation imageKey';
    return { IDSchool, ...only(fields, names), ...(areBothThere && { documents }) };
  },
  refresh: findAllGuardians,
  toast: COMMON_ALERTS.GUARDIAN_SUCCESSFULLY_ADDED,
});
export const updateGuardian = operation({
  field: UpdateChildGuardian,
  // `updateOf` runs once for the text and once for the variables. The two fit together because its
  // result depends on nothing but the request.
  mutation: request => updateOf(request).mutation,
  toVariables: request => updateOf(request).variables,
  refresh: findAllGuardians,
  banner: updated,
});
export const removeGuardian = operation<{ IDGuardian: number }>({
  field: 'removeChildGuardian',
  mutation: gqlRemoveChildGuardian,
  refresh: findAllGuardians,
  toast: COMMON_ALERTS.GUARDIAN_SUCCESSFULLY_REMOVED,
});
interface NewPerson {
  firstname?: string;
  lastname?: string;
  countryCode?: string;
  phone?: string;
  identificationNo?: string;
  validFrom?: string;
  validTo?: string;
}

export const addAuthorisedPersonal = operation<{ createData: NewPerson; IDChilds: number[] }>({
  field: AddAuthorisedPersonal,
  mutation: gqlAddAuthorisedPersonal,
  // `IDChilds` goes out as `childIDs`. The email is fixed, and a caller's own is not among the
  // picked names.
  toVariables: ({ createData, IDChilds: childIDs }) => ({
    ...only({ ...createData }, 'firstname lastname countryCode phone identificationNo validFrom validTo'),
    childIDs,
    email: '',
  }),
  refresh: findAllAuthorisedPersonal,
  banner: () => COMMON_ALERTS.SUCCESSFULLY_ADDED,
});
export const updateOTAGuardian = operation<AuthorisedPersonalChange>({
  field: 'updateAuthorisedPersonal',
  mutation: gqlUpdateAuthorisedPersonal,
  toVariables: changeOf,
  refresh: findAllAuthorisedPersonal,
  banner: updated,
});
export const removeOTAGuardian = operation<Omit<AuthorisedPersonalChange, 'AuthorisedPersonalUpdate'>>({
  field: 'updateAuthorisedPersonal',
  mutation: gqlUpdateAuthorisedPersonal,
  // Removing is an update that sets `active` to false, hence the same field and mutation as in
  // `updateOTAGuardian`.
  toVariables: request => changeOf({ ...request, AuthorisedPersonalUpdate: { active: false } }),
  refresh: findAllAuthorisedPersonal,
  banner: () => t('accountAndSettings.otaGuardianRemoveSuccessful'),
});
