import { action } from '../../core/action';
import type { ConfigCode, GraphQLResult, Listed } from '../../core/types';
import { on, slice, type Reply } from '../../state/slice';
import type { DocumentTypeConfig, Guardian, GuardianNricDetails } from './types';

/** These actions bring the answer as their payload. */
interface Payload<Query extends string, Data> {
  payload?: Reply<Query, Data>['value'];
}

export const relationshipOptionsLoaded = action<{ payload: ConfigCode[] }>('SET_RELATIONSHIP_OPTIONS');
export const nricDetailsLoaded = action<Payload<'guardianDetailsByNRIC', GuardianNricDetails>>(
  'GET_GUARDIAN_DETAILS_BY_NRIC',
);
export const guardiansLoaded = action<Payload<'getAllGuardianV2', Listed<Guardian>>>('GET_ALL_GUARDIAN_V2');
export const guardianVerified = action<Payload<'verifyAddGuardian', Guardian>>('VERIFY_ADD_GUARDIAN');
export const guardianProfileLoaded =
  action<Payload<'getAllGuardianV2', Listed<Guardian>>>('GUARDIAN_PROFILE_V2');
export const relationshipsLoaded = action<{ payload?: { data?: ConfigCode[] } }>(
  'GET_ALL_RELATIONSHIP_OPTION',
);
export const documentTypesLoaded = action<Payload<'findAllDocumentTypeConfig', Listed<DocumentTypeConfig>>>(
  'GET_ALL_DOCUMENT_TYPE_CONFIG',
);
export const nricReminderSet = action<{ payload?: 'toast' }>('NRIC_ALERT_OR_TOAST');

interface Guardians {
  relationshipOptions: ConfigCode[];
  guardianDetailsByNRIC: GuardianNricDetails;
  getAllGuardianV2?: Listed<Guardian>;
  /** Empty when nobody is known under the number. */
  verifiedGuardian?: Partial<Guardian>;
  /** The asked-for guardian comes first; without an answer there is none. */
  guardianProfileV2?: Record<number, Guardian>;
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
      on(guardiansLoaded, (held, { payload }) => ({
        ...held,
        getAllGuardianV2: (payload && payload.data?.getAllGuardianV2) || {},
      })),
      on(guardianVerified, (held, { payload }) => ({
        ...held,
        verifiedGuardian: (payload && payload.data?.verifyAddGuardian) || {},
      })),
      on(guardianProfileLoaded, (held, { payload }) => ({
        ...held,
        guardianProfileV2: (payload && payload.data?.getAllGuardianV2?.data) || {},
      })),
    ],
    ofChild: ['getAllGuardianV2', 'guardianProfileV2'],
  }),

  allRelationship: slice<{ data?: ConfigCode[] }>({
    initial: {},
    on: [on(relationshipsLoaded, (held, { payload }) => (payload ? { ...held, ...payload } : held))],
  }),

  allDocumentTypes: slice<GraphQLResult<{ findAllDocumentTypeConfig?: Listed<DocumentTypeConfig> | null }>>({
    initial: {},
    on: [on(documentTypesLoaded, (held, { payload }) => (payload ? { ...held, ...payload } : held))],
  }),

  /** How the parent is reminded of the identity card: by an alert, until it was put off once. */
  nricAlertOrToast: slice<{ state?: 'toast' }>({
    initial: {},
    on: [on(nricReminderSet, (held, { payload }) => (payload ? { state: payload } : held))],
  }),
};
