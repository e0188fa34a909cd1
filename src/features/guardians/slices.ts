/*
 * Declares the actions that carry guardian data into the store and the slices that keep it. Some
 * payloads are plain lists that are stored as they come; others are whole query replies, which the
 * reducers unwrap. A handler returns a new object, or the held one untouched when there is nothing
 * to take over, so an unchanged slice keeps its identity.
 */
import { action } from '../../core/action';
import type { ConfigCode, GraphQLResult, Listed } from '../../core/types';
import { on, ownerOf, slice, type List, type Reply } from '../../state/slice';
import type {
  AuthorisedPersonal,
  DocumentTypeConfig,
  Guardian,
  GuardianListEntry,
  GuardianNricDetails,
} from './types';

/** These actions bring the answer as their payload. */
interface Payload<Query extends string, Data> {
  /**
   * May be missing or empty, so the reducers test it before reading `data`.
   */
  payload?: Reply<Query, Data>['value'];
}

export const relationshipOptionsLoaded = action<{ payload: ConfigCode[] }>('SET_RELATIONSHIP_OPTIONS');
/**
 * A reply without details stores an empty object, which clears those of the person looked up
 * before.
 */
export const nricDetailsLoaded = action<Payload<'guardianDetailsByNRIC', GuardianNricDetails>>(
  'GET_GUARDIAN_DETAILS_BY_NRIC',
);
/**
 * The reducer puts ownerOf(request) beside the list. Dispatched without the request that led to
 * it, the list couldn't be matched to its child.
 */
export const guardiansLoaded = action<{ payload: Guardian[] }>('GET_ALL_GUARDIAN_V2');
/**
 * When the reply holds no guardian, {} is stored. It has no ID, so useWizard in link mode finds
 * nobody and sends the parent back to the identification screen.
 */
export const guardianVerified = action<Payload<'verifyAddGuardian', Guardian>>('VERIFY_ADD_GUARDIAN');
/**
 * Replaces the whole array, and readers take its first entry. As it may still hold the guardian
 * opened before, useGuardianProfile compares the ID with the route before using it.
 */
export const guardianProfileLoaded = action<{ payload: Guardian[] }>('GUARDIAN_PROFILE_V2');
/**
 * An empty payload leaves the names already held in place, so a failed refresh doesn't blank them.
 * A payload that did arrive is merged over the old state, replacing the fields it brings.
 */
export const relationshipsLoaded = action<{ payload?: { data?: ConfigCode[] } }>(
  'GET_ALL_RELATIONSHIP_OPTION',
);
/**
 * Follows the same rule as the relationship names: without a payload, the document types held so
 * far remain.
 */
export const documentTypesLoaded = action<Payload<'findAllDocumentTypeConfig', Listed<DocumentTypeConfig>>>(
  'GET_ALL_DOCUMENT_TYPE_CONFIG',
);
export const olderGuardiansLoaded = action<{ payload: GuardianListEntry[] }>('SAVE_ALL_GUARDIANS');
/**
 * The new list replaces the held one entirely; nothing is merged.
 */
export const authorisedPersonsLoaded = action<{ payload: AuthorisedPersonal[] }>(
  'SAVE_ALL_AUTHORISED_PERSONAL',
);
/**
 * With 'toast' the reminder's state is set; without a payload it stays as it was. The state starts
 * out unset, which stands for the alert.
 */
export const nricReminderSet = action<{ payload?: 'toast' }>('NRIC_ALERT_OR_TOAST');

/**
 * Two fields start filled, with an empty list and an empty object, so they can be read before any
 * request. The optional ones are undefined until their first action, which readers must allow for.
 */
interface Guardians {
  relationshipOptions: ConfigCode[];
  guardianDetailsByNRIC: GuardianNricDetails;
  /** Of the child who is their `owner`. */
  getAllGuardianV2?: List<Guardian>;
  /** Empty when nobody is known under the number. */
  verifiedGuardian?: Partial<Guardian>;
  /** The last guardian opened. */
  guardianProfileV2?: Guardian[];
  guardians?: GuardianListEntry[];
}

export const guardianSlices = {
  guardian: slice<Guardians>({
    initial: { relationshipOptions: [], guardianDetailsByNRIC: {} },
    on: [
      on(relationshipOptionsLoaded, (held, { payload }) => ({ ...held, relationshipOptions: payload })),
      on(nricDetailsLoaded, (held, { payload }) => ({
        ...held,
        guardianDetailsByNRIC: (payload && payload.data?.guardianDetailsByNRIC) || {},
      })),
      on(guardiansLoaded, (held, { payload, request }) => ({
        ...held,
        getAllGuardianV2: { data: payload, ...ownerOf(request) },
      })),
      on(guardianVerified, (held, { payload }) => ({
        ...held,
        verifiedGuardian: (payload && payload.data?.verifyAddGuardian) || {},
      })),
      on(guardianProfileLoaded, (held, { payload }) => ({ ...held, guardianProfileV2: payload })),
      on(olderGuardiansLoaded, (held, { payload }) => ({ ...held, guardians: payload })),
    ],
    ofChild: ['getAllGuardianV2', 'guardianProfileV2'],
  }),

  allRelationship: slice<{ data?: ConfigCode[] }>({
    initial: {},
    on: [on(relationshipsLoaded, (held, { payload }) => (payload ? { ...held, ...payload } : held))],
  }),

  allDocumentTypes: slice<GraphQLResult<{ findAllDocumentTypeConfig?: Listed<DocumentTypeConfig> }>>({
    initial: {},
    on: [on(documentTypesLoaded, (held, { payload }) => (payload ? { ...held, ...payload } : held))],
  }),

  oneTimeAuth: slice<{ AuthGuardians: AuthorisedPersonal[] }>({
    initial: { AuthGuardians: [] },
    on: [on(authorisedPersonsLoaded, (_, { payload }) => ({ AuthGuardians: payload }))],
  }),

  /** How the parent is reminded of the identity card: by an alert, until it was put off once. */
  nricAlertOrToast: slice<{ state?: 'toast' }>({
    initial: {},
    on: [on(nricReminderSet, (held, { payload }) => (payload ? { state: payload } : held))],
  }),
};
