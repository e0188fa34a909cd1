/*
 * Runs the exported actions against the real store and a faked fetch, and compares both the
 * request that goes out and what the caller gets back. Tables of rows, grouped by subject, feed
 * one common test; the tests after it script replies that get lost or look at what an action
 * leaves in the store. Each test calls `answerWith` before it lets an action ask for anything, as
 * that installs the backend and empties the record of requests. The store and the seeded user,
 * school and child are shared by all tests, so a test that changes them can affect those that
 * follow.
 */
import { FeatureFlagSdk } from '../core/flags';
import { register } from '../core/registry';
import { setAuthToken, setSchoolId, setUserData } from '../core/storage';
import { childListSet } from '../features/auth/slices';
import { activeChildFound } from '../state/coreSlices';
import { store } from '../state/store';
import * as actions from './actions';

// The phone's own database.
jest.mock('../platform/chat/cache', () => ({}));

const { dispatch } = store;
/**
 * A loosely typed copy, because the common test calls actions by name with arguments of many
 * shapes, which the precise types of the module would not allow.
 */
const index: Record<string, any> = { ...actions };

/**
 * Takes in just the module's own exports, so a row naming an action that no longer exists fails to
 * compile. The arguments are unknown and get no such check.
 */
type Name = keyof typeof actions;
type Call = [action: Name, ...args: unknown[]];

/** How an action is called, what it then has to send, what comes back, and what the caller gets of that. */
interface Row {
  /**
   * The one answer given for every feature flag while the row runs. In these tables the rows with
   * 'on' expect a GraphQL operation, those with 'off' a path of a service.
   */
  treatment: 'on' | 'off';
  call: Call;
  /** An operation or a path, with its variables or its body. */
  request: [name: string, body?: unknown];
  /**
   * The whole JSON body of the reply, so a GraphQL row has its `data` wrapper in here, while a
   * service row has the bare record.
   */
  reply: object;
  /**
   * Compared with what the awaited action resolves to. It may be undefined, for an action that
   * resolves to nothing.
   */
  answer: unknown;
}

/**
 * Uses `data` twice: wrapped as the reply and, unless a fourth argument is given, as the expected
 * answer. A row with three arguments therefore claims that the action hands the reply on
 * unchanged. Passing undefined as the fourth has the same effect as leaving it out.
 */
const graphQL = (call: Call, request: [string, object], data: object, answer: unknown = { data }): Row => ({
  treatment: 'on',
  call,
  request,
  reply: { data },
  answer,
});

/**
 * Has no default answer, since a service's reply is usually reshaped: `{ value: true }`, for
 * instance, has to reach the caller as `{ data: { addChildCheckInCheckOut: true } }`.
 */
const service = (call: Call, request: Row['request'], reply: object, answer: unknown): Row => ({
  treatment: 'off',
  call,
  request,
  reply,
  answer,
});

const CHECK_IN = { idChildren: [1], idCentre: 12, checkInOutType: 'check_in' };
/**
 * The same check-in under the names the service takes, where `idChildren` has become `child_ids`.
 * Rows add the fields that differ between a parent's and a guardian's call.
 */
const CHECKED_IN = { centre_id: 12, check_in_out_type: 'check_in', child_ids: [1] };

/**
 * The service replies here have a count but no list, and the expected answers have `data: []`, so
 * callers can go through the list without a check. Rows that leave out the page expect page 1 with
 * 20 entries.
 */
const home: Row[] = [
  service(
    ['msGetHomeFeedV2', dispatch, { childIdList: [1], page: 2 }],
    [
      '/class-activity/get-home-feed-v2?page=2&perPage=20&customSort=-pinned,-published_at',
      { child_ids: [1], data_type: [] },
    ],
    { totalCount: 5 },
    { data: { getHomefeedV2: { totalCount: 5, data: [] } } },
  ),
  service(
    ['msGetHomeFeedMigratedV2', dispatch, { childIdList: [1] }],
    [
      '/class-activity/get-observation-home-feed-migrated-v2?page=1&perPage=20',
      { activity_types: ['varnelle'], child_id_list: [1] },
    ],
    { totalCount: 5 },
    { data: { getObservationHomeFeedMigratedV2: { totalCount: 5, data: [] } } },
  ),
  service(
    ['msFetchClassActivityImages', dispatch, { idChildren: [1] }],
    [
      '/class-activity/find-class-activities?page=1&perPage=20&sort=-published_at',
      { types: [], child_ids: [1], tag_ids: [], class_ids: [], status: [] },
    ],
    { totalCount: 5 },
    { data: { findClassActivities: { totalCount: 5, data: [] } } },
  ),
  service(['msLikeOrUnlikeClassActivity', dispatch, 4], ['/class-activity/like-or-unlike/4'], {}, true),
  graphQL(
    ['getHomeFeedV2', { schoolId: 3 }],
    ['getHomefeedV2', { schoolId: 3, childIdList: [], dataTypeList: [], page: 1, perPage: 20 }],
    { getHomefeedV2: { totalCount: 0 } },
  ),
];

/**
 * A source that is missing or undefined has to go out as 'qr_code'. The guardian's path takes it
 * as `check_in_out_source`, the other one as `source`. In the attendance filter a plain value is
 * turned into a list of conditions, so `fkChild: 1` is sent as `[{ eq: 1 }]`.
 */
const attendance: Row[] = [
  graphQL(
    ['addChildCheckInCheckOut', { ...CHECK_IN, source: undefined }],
    ['addChildCheckInCheckOut', { ...CHECK_IN, source: 'qr_code' }],
    { addChildCheckInCheckOut: true },
  ),
  service(
    ['addChildCheckInCheckOut', { ...CHECK_IN, droppedBy: 7 }],
    ['/check-in-out/child/add-child-check-in-out', { ...CHECKED_IN, dropped_by: 7, source: 'qr_code' }],
    { value: true },
    { data: { addChildCheckInCheckOut: true } },
  ),
  service(
    ['addChildCheckInCheckOutByGuardian', { dto: { ...CHECK_IN, guardianID: 8 } }],
    [
      '/check-in-out/child/guardian-add-child-check-in-out',
      { ...CHECKED_IN, guardian_id: 8, check_in_out_source: 'qr_code' },
    ],
    { value: true },
    { data: { guardianAddChildCheckInCheckOut: true } },
  ),
  service(
    ['getClassAttendance', { filter: { fkChild: 1 }, date: '2025-03-31' }],
    [
      '/attendance/get-class-attendance',
      {
        idClasses: [],
        date: '2025-03-31',
        filter: { fkChild: [{ eq: 1 }] },
        pagination: { sort: ['-date'] },
      },
    ],
    { totalCount: 0, data: [] },
    { data: { getClassAttendance: { totalCount: 0, data: [] } } },
  ),
];

/**
 * Written as the GraphQL backend has it, with `ID` in capitals. The test of the transforms also
 * uses it, as the result expected from a service record with a small `id`.
 */
const EVENT = { ID: 7, title: 'Fair' };
const RSVP = { ID: 3, status: 'attending', child: { ID: 1 } };
const GUEST = { name: 'Mei', mobilePhone: '81234567', fkRelation: 2, fkEventRsvp: 3 };
const PHOTOS = ['index'];

/**
 * Query strings are compared as whole text, so the order of the parameters counts as well as their
 * values. The calendar row asks for one year and expects a range that runs to the end of the
 * following one; its `classIds=101` comes from the class of the seeded child 1, as the call itself
 * names no class.
 */
const events: Row[] = [
  graphQL(
    ['fetchUpcomingEvents', false, 3, [101], { status: 'published' }, 1],
    [
      'getUpcomingEvents',
      {
        fkSchool: 3,
        fkClass: [101],
        filter: { status: 'published' },
        fkChild: 1,
        eventPhotosSortOrder: PHOTOS,
      },
    ],
    { getUpcomingEvents: { totalCount: 1, data: [EVENT] } },
  ),
  graphQL(
    ['fetchAllEvent', { IDschool: 3, fkClass: [101], fkChild: 1, eventID: 7, pageParams: { page: 2 } }],
    [
      'getAllEvents',
      {
        IDSchool: 3,
        fkClass: [101],
        fkChild: 1,
        eventID: 7,
        pagination: { page: 2, perPage: 20, sort: ['-updated_at'] },
        filterPage: 1,
        filterPerPage: 20,
        eventPhotosSortOrder: PHOTOS,
      },
    ],
    { getAllEvents: { totalCount: 1, data: [EVENT] } },
  ),
  service(
    ['fetchAllEvent'],
    ['/events/?category=past&page=1&perPage=20&sort=-updated_at'],
    { totalCount: 0 },
    { data: { getAllEvents: { totalCount: 0, data: [] } } },
  ),
  graphQL(['getEvent', 7], ['getEvent', { IDEvent: 7, eventPhotosSortOrder: PHOTOS }], { eventById: EVENT }),
  graphQL(['getEventRsvpChildList', 7], ['getEventRsvpChildList', { IDEvent: 7, filter: {} }], {
    getEventRsvpChildList: { totalCount: 1, data: [RSVP] },
  }),
  graphQL(
    ['addChildToRsvpList', { IDEvent: 7, IDChild: 1, eventGuestCreate: [GUEST] }],
    ['addChildIntoRsvpList', { IDEvent: 7, IDChild: 1, eventGuestCreate: [GUEST] }],
    { addChildIntoRsvpList: true },
  ),
  service(
    ['removeChildFromRsvpList', { IDEvent: 7, IDChild: 1, rsvpId: 3 }],
    ['/events/7/rsvps/3'],
    { success: true },
    { data: { removeChildFromRsvpList: true } },
  ),
  graphQL(
    ['removeRsvpGuest', { IDEvent: 7, IDEventRsvp: 3, IDEventRsvpGuests: [5] }],
    ['removeEventRsvpGuestsByEventRsvp', { IDEvent: 7, IDEventRsvp: 3, IDEventRsvpGuests: [5] }],
    { removeEventRsvpGuestsByEventRsvp: true },
  ),
  service(
    ['removeRsvpGuest', { IDEvent: 7, IDEventRsvp: 3, IDEventRsvpGuests: [5, 6] }],
    ['/events/7/rsvps/3/guests?guestIds=5,6'],
    { success: true },
    { data: { removeChildFromRsvpList: true } },
  ),
  graphQL(
    ['findAllConfigCategory', 'health_check_type', { fkSchool: 3 }],
    ['findAllConfigByCategory', { searchCategory: 'health_check_type', filter: { fkSchool: 3 } }],
    { findAllConfigByCategory: { data: [{ ID: 1 }] } },
  ),
  graphQL(
    ['getHolidaysOfYearForCalendar', { year: 2025 }],
    ['getHolidaysOfYearForCalendar', { year: 2025, IDCentres: [] }],
    { getHolidaysOfYearForCalendar: { data: [] } },
    [],
  ),
  service(
    ['getAllEventsForCalendar', { year: 2025, activeChildID: 1, pageParams: { page: 2, perPage: 5 } }],
    [
      '/events/calendar?page=2&perPage=5&sort=-updated_at&centreIds=&from=2025-01-01 00:00:00&to=2026-12-31 23:59:59&classIds=101',
    ],
    { data: [] },
    [],
  ),
];

/**
 * The page goes into the path and the child into the body. `fetchPortfolios` resolves to
 * undefined, so its caller can't read the portfolios from the answer.
 */
const photos: Row[] = [
  graphQL(
    [
      'findAllClassResources',
      { filter: { type: 'section', fkClass: 101 }, page: 2, perPage: 5, sort: ['index'] },
    ],
    [
      'findAllClassResources',
      { filter: { type: 'section', fkClass: 101 }, page: 2, perPage: 5, sort: ['index'] },
    ],
    { findAllClassResources: { totalCount: 6, data: [{ ID: 1 }] } },
  ),
  service(
    ['fetchPortfolios', { childId: 1, pagination: { page: 2, perPage: 5 } }],
    ['/portfolio/get-my-download-portfolio?page=2&perPage=5&customSort=-updated_at', { child_id: 1 }],
    { total_count: 0 },
    undefined,
  ),
];

/**
 * Child 2 is deliberately not the active child, which is 1: a request built from the store instead
 * of the argument would not match.
 */
const DAY = { child_list: [2], date: '2025-03-10' };

const journal: Row[] = [
  // Whichever child is shown.
  service(
    ['fetchAllCareJournal', DAY],
    ['/activities/cj-child-activities/search?sort=-activity_time', DAY],
    {},
    {
      success: true,
      milkData: {},
      solidData: {},
      diaperData: {},
      napData: {},
      staffUsers: [],
    },
  ),
  service(
    ['acknowledgeParentNotes', 4],
    ['/parents-notes/acknowledge', { note_id: 4 }],
    { id: 4 },
    { id: 4 },
  ),
];

/**
 * The spelling of the keys differs between the two forms, `isCDA` here and `IsCDA` below, and each
 * has to arrive exactly as it was given.
 */
const GIRO = { PayerAccountNumber: '123', isCDA: false, FkChild: 1 };
const PAPER = { BankAccountNumber: '123', IsCDA: false };
const FORM = { bankAccountId: 6, centreId: 12 };
const SIBLING = { IDRegChild: 9, sibling: { FullName: 'Ben' } };
const FILE = {
  uploadedDocuments: [
    { DocumentTypeID: 1, Key: 'a' },
    { DocumentTypeID: 2, Key: 'b' },
  ],
  IDChild: 1,
};

/**
 * Where one constant stands in both the call and the request, the action must pass it on
 * untouched. Other rows show what is added: `moveBackwardOneMonth` for the statement, and school
 * 3, which `getOCBCClientConfig` is not given and which matches the seeded one. The bank listing
 * and `addGiro` hand back the bare value instead of the whole reply.
 */
const fees: Row[] = [
  graphQL(
    ['accountStatements', { IDChild: 1, year: 2025 }],
    ['getChildStatementOfAccountV2', { IDChild: 1, year: 2025, moveBackwardOneMonth: true }],
    { getChildStatementOfAccountV2: { paymentMode: 'giro' } },
  ),
  graphQL(
    ['isPayNowEnabledForChildAtDate', { IDChild: 1, IDCentre: 12, AtDate: '2025-03-10' }],
    ['isPayNowEnabledForChildAtDate', { IDChild: 1, IDCentre: 12, AtDate: '2025-03-10' }],
    { isPayNowEnabledForChildAtDate: false },
  ),
  graphQL(
    ['getChildGiroDeductionStatus', { childId: 1, centreId: 12, at: '2025-03-10' }],
    ['getChildGiroDeductionStatus', { childId: 1, centreId: 12, at: '2025-03-10' }],
    { getChildGiroDeductionStatus: 'Paid' },
  ),
  graphQL(
    ['generateOcbcPayNowQrByInvoiceNo', { InvoiceNo: ['A1'], Amount: 5.5 }],
    ['generateOcbcPayNowQrByInvoiceNo', { InvoiceNo: ['A1'], Amount: 5.5 }],
    { generateOcbcPayNowQrByInvoiceNo: 'data:' },
  ),
  graphQL(['getOCBCClientConfig'], ['getOCBCClientConfig', { IDSchool: 3 }], {
    getOCBCClientConfig: { clientID: 'school', redirectURI: 'https://school' },
  }),
  graphQL(
    ['getPaymentAccess', 'code', 'OCBC', 'session'],
    ['getPaymentAccess', { authCode: 'code', paymentType: 'OCBC', sessionToken: 'session' }],
    { getPaymentAccess: true },
  ),
  graphQL(
    ['getAccountListing', true, 'DBS'],
    ['getAccountListing', { isCDA: true, paymentType: 'DBS' }],
    { getAccountListing: [] },
    [],
  ),
  graphQL(
    ['addGiro', GIRO, 'OCBC'],
    ['addGiro', { giroAccount: GIRO, paymentType: 'OCBC' }],
    { addGiro: true },
    true,
  ),
  graphQL(
    ['saveGiroOffline', 1, 3, PAPER, true],
    ['saveGiroApplication', { IDChild: 1, IDSchool: 3, giroApplication: PAPER, isSiblingCda: true }],
    { saveGiroApplication: { ID: 6, documentTypes: { data: [] } } },
  ),
  graphQL(['exportGiroApplicationPdf', FORM], ['ExportGiroApplicationPdf', FORM], {
    exportGiroApplicationPdf: 'https://',
  }),
  graphQL(['emailGiroApplicationPdf', FORM], ['EmailGiroApplicationPdf', FORM], {
    emailGiroApplicationPdf: true,
  }),
  graphQL(
    ['giroSiblingSelectionAction', { IsSiblingCda: true, IDRegChild: 9 }],
    ['giroSiblingSelectionAction', { IsSiblingCda: true, IDRegChild: 9 }],
    { giroSiblingSelectionAction: true },
  ),
  graphQL(['saveGiroSiblingDetails', SIBLING], ['saveGiroSiblingDetails', SIBLING], {
    saveGiroSiblingDetails: true,
  }),
  graphQL(['saveDocument', FILE], ['saveDocument', FILE], { saveDocument: [{ ID: 1 }, { ID: 2 }] }),
];

const DRAFTS = { totalCount: 1, data: [{ ID: 42 }] };
const ACCOUNT = { fkChild: 1, isCda: true, payerAccountNumber: '123' };

/**
 * Ids may come in as text but have to go out as numbers: '42' is expected as 42, and the
 * comparison does not take one for the other. Looking up a single draft uses the same operation as
 * the list, narrowed by `ID`.
 */
const transfers: Row[] = [
  graphQL(
    ['getTransferDrafts', { fkChild: '1', schoolID: '2' }],
    ['getTransferDrafts', { fkChild: 1, schoolID: 2 }],
    { getTransferDrafts: DRAFTS },
  ),
  graphQL(
    ['getTransferDraftsById', { fkChild: '1', schoolID: '2', draftID: '42' }],
    ['getTransferDrafts', { fkChild: 1, schoolID: 2, ID: 42 }],
    { getTransferDrafts: DRAFTS },
  ),
  graphQL(
    ['findAllWithdrawalDrafts', { fkChild: '1' }],
    ['findAllWithdrawalDraft', { filter: { fkChild: 1 } }],
    { findAllWithdrawalDraft: DRAFTS },
  ),
  graphQL(
    ['findAllWithdrawalDraftsByID', { ID: '42', fkChild: '1' }],
    ['findAllWithdrawalDraft', { filter: { ID: 42, fkChild: 1 } }],
    { findAllWithdrawalDraft: DRAFTS },
  ),
  graphQL(['fetchBankAccountInfoByChild', 1], ['bankAccountInfoByIDChild', { IDChild: 1 }], {
    bankAccountInfoByIDChild: [{ BankAccount: { ID: 6 } }],
  }),
  graphQL(['createTransferWithdrawalForm', 42], ['createTransferWithdrawalForm', { draftId: 42 }], {
    createTransferWithdrawalForm: { ID: 42, status: 'pending' },
  }),
  graphQL(['createWithdrawalForm', 42], ['createWithdrawalForm', { IDDraft: 42 }], {
    createWithdrawalForm: { ID: 42 },
  }),
  graphQL(
    ['updateWithdrawalReason', { IDDraft: 42, reason: 5 }],
    ['updateWithdrawalReason', { IDDraft: 42, reason: 5 }],
    { updateWithdrawalReason: { ID: 42 } },
  ),
  graphQL(
    ['createBankAccount', { IDDraft: 42, cdaAccCreate: ACCOUNT }],
    ['createBankAccountForRefund', { IDDraft: 42, cdaAccCreate: ACCOUNT }],
    { createBankAccountForRefund: { WithdrawalDraft: { ID: 42 }, bankAccounts: [{ ID: 6 }] } },
  ),
];

const NAN = { guardianInfo: { firstname: 'Nan' }, password: '123456', childRelations: [{ childID: 1 }] };

/**
 * The comparison is exact, so `step`, which is in the call but not in `NAN`, must be dropped
 * before sending. What the caller leaves out is filled in: an update with nothing but `ID: 8`
 * still sends an empty `guardianInfo` and an empty list of relations.
 */
const guardians: Row[] = [
  graphQL(['addChildGuardianV2', { ...NAN, step: 3 }], ['addChildGuardianV2', NAN], {
    addChildGuardianV2: { ID: 8 },
  }),
  graphQL(
    ['updateChildGuardianV2', { ID: 8 }],
    ['updateChildGuardianV2', { ID: 8, guardianInfo: {}, childRelations: [] }],
    { updateChildGuardianV2: { ID: 8 } },
  ),
  graphQL(
    ['removeChildGuardianV2', { IDGuardian: 8 }],
    ['removeChildGuardianV2', { IDGuardian: 8, IDChildren: null }],
    { removeChildGuardianV2: true },
  ),
  graphQL(
    ['resetGuardianPassword', { guardianID: 8 }],
    ['resetGuardianPassword', { guardianID: 8, newPassword: '' }],
    { resetGuardianPassword: true },
  ),
];

/**
 * `input_source` is added by the action. The reply has nothing but a closing time, by now in the
 * past, and the caller gets an empty object.
 */
const survey: Row[] = [
  service(
    ['getParentSurveyDetails', { parentID: 5 }],
    ['/satisfaction-survey/get-survey-for-parent', { parent_id: 5, input_source: 'app' }],
    { closure_date: '2025-03-10 23:59:59' },
    {},
  ),
];

/**
 * Each request in the order it was sent, including those whose reply is then lost. `answerWith`
 * starts a new list, so a test sees its own requests alone.
 */
let asked: Row['request'][];

// Many rows lean on these values: child 1 in class 101, school 3, and child 1 as the active one.
// Changing a number here means changing the requests expected in the tables.
beforeAll(async () => {
  const child = { ID: 1, currentClass: { fkClass: 101 } };
  await setUserData({ ID: 5, childRelations: { data: [{ child }] } } as any);
  await setSchoolId(3);
  dispatch(activeChildFound({ value: { data: 1, error: null } }));
});

/** Lets a backend answer each request, by its operation's name or its path. */
function answerWith(
  treatment: Row['treatment'],
  answer: (name: string, variables?: any) => object | undefined,
) {
  asked = [];
  // Replaces the flag client as a whole, so all flags agree and an action can't mix the two
  // backends by flag.
  FeatureFlagSdk.client = { getTreatment: () => treatment, getAttributes: () => ({}) } as any;
  global.fetch = (async (address: string, { body }: { body?: string }) => {
    const sent = body && JSON.parse(body);
    // Finds the operation's name: the word after the keyword, as in `query getEvent(`, or else the
    // first field after a brace, as in `{ save }`. Position 0 holds the whole match and is
    // skipped, as is a group that took no part. Without a query the pattern runs on the text
    // "undefined", which matches neither form, and the path is used instead.
    const operation = /^\s*\w+ (\w+)|\{\s*(\w+)/.exec(sent?.query)?.find((part, at) => at && part);
    // Decoded, so that rows can have plain commas and spaces, and cut after '/v1', so that they
    // need not name a host.
    const name = operation ?? decodeURIComponent(address).split('/v1').at(-1)!;
    // A GraphQL request is recorded with its variables, a service's with its whole body. Without a
    // body the entry has the name alone, which is why rows such as `removeChildFromRsvpList` have
    // one element. Keys set to undefined are already gone, as the body went through JSON.
    asked.push([name, ...(sent ? [sent.variables ?? sent] : [])] as Row['request']);
    const reply = answer(name, sent?.variables);
    // No answer stands for a reply lost on the way: the request is already in `asked`, as if it
    // had arrived, and only then does the call fail.
    if (!reply) throw new Error('Lost');
    return new Response(JSON.stringify(reply));
  }) as typeof fetch;
}

test.each([
  ...home,
  ...attendance,
  ...events,
  ...photos,
  ...journal,
  ...fees,
  ...transfers,
  ...guardians,
  ...survey,
])('$call.0', async ({ treatment, call, request, reply, answer }) => {
  // Any other request an action makes along the way gets an empty answer, so it neither fails nor
  // passes for the one under test.
  answerWith(treatment, name => (name === request[0] ? reply : { data: {} }));
  const [name, ...args] = call;
  const made = index[name](...args);
  // Some actions return a function for the store to run; others were handed `dispatch` in the call
  // and return their promise directly.
  const got = await (typeof made === 'function' ? dispatch(made) : made);
  // Looks for the request anywhere in the list, so further requests, repeats and their order go
  // unchecked here.
  expect(asked).toContainEqual(request);
  expect(got).toEqual(answer);
});

test("a service's records look as the GraphQL backend has them", () => {
  expect(actions.transformEventByIdResponse({ data: { id: 7, title: 'Fair' } }, {}, [])).toMatchObject({
    data: { eventById: EVENT },
  });
  // One record serves both transforms. Its `fk_term` is 2, but the list passed along with it is
  // empty, so the portfolio comes out with `term: null` rather than failing.
  const page = { totalCount: 1, data: [{ id: 4, fk_term: 2 }] };
  expect(actions.msTransformFindClassActivityImages(page, {})).toMatchObject({
    data: { findClassActivities: { totalCount: 1, data: [{ ID: 4 }] } },
  });
  expect(actions.msTransformMyDownloadPortfolio(page, [])).toMatchObject({
    data: { getMyDownloadPortfolio: { totalCount: 1, data: [{ ID: 4, term: null }] } },
  });
});

test('a check-in whose reply is lost counts when the child is there now', async () => {
  // Taken one per lookup: the first finds no record, the second finds the check-in. The change
  // itself gets no reply, so success can be told only from the difference between the two.
  const recordsNow = [[], [{ ID: 5, type: 'check_in' }]];
  answerWith('on', name => {
    if (name !== 'findAllChildrenByParent') return undefined;
    return { data: { [name]: { data: [{ ID: 1, checkInOuts: { data: recordsNow.shift() } }] } } };
  });
  const checkIn: any = actions.addChildCheckInCheckOut(CHECK_IN as any);
  expect(await dispatch(checkIn)).toEqual({ data: { addChildCheckInCheckOut: true } });
});

test.each([
  ['createTransferWithdrawalForm', 'getTransferDrafts'],
  ['createWithdrawalForm', 'findAllWithdrawalDraft'],
] as const)('%s finds out about a lost reply, whichever child is shown', async (name, list) => {
  // Added to the draft once the form has been sent; finding it there is how the action can tell
  // that the lost request did arrive.
  const forms = { data: [{ formParticipants: { data: [{ status: 'completed' }] } }] };
  let isSent = false;
  answerWith('on', (asked, { fkChild, filter } = {}) => {
    // Set when the request arrives, although the next line then lets its reply get lost.
    if (asked === name) isSent = true;
    if (asked !== list) return undefined;
    // One list takes the child directly and the other inside `filter`. Draft 42 belongs to child 2
    // while child 1 is active, so a lookup for the active child alone finds an empty list.
    const isOwn = (fkChild ?? filter.fkChild) === 2;
    return { data: { [list]: { data: isOwn ? [{ ID: 42, ...(isSent && { forms }) }] : [] } } };
  });
  dispatch(childListSet({ value: [{ child: { ID: 1 } }, { child: { ID: 2 } }] as any }));
  expect(await dispatch(index[name](42))).toMatchObject({ data: { [name]: { ID: 42 } } });
  expect(isSent).toBe(true);
  // The store outlives the test, and later ones expect no children in this list.
  dispatch(childListSet({ value: [] }));
});

test('no transfer form is sent while nobody can say whether one has gone out', async () => {
  // Child 1 gets an answer without any drafts and child 2 none at all, so it stays open whether
  // draft 42 already has a form. The form's own request would be answered, so only the action's
  // restraint keeps it from being sent.
  answerWith('on', (name, { fkChild } = {}) => (fkChild === 2 ? undefined : { data: { [name]: {} } }));
  dispatch(childListSet({ value: [{ child: { ID: 1 } }, { child: { ID: 2 } }] as any }));
  await dispatch(actions.createTransferWithdrawalForm(42));
  dispatch(childListSet({ value: [] }));
  // Lookups may be repeated, so the names are reduced to distinct ones; a form sent after all
  // would add a second name.
  expect([...new Set(asked.map(([name]) => name))]).toEqual(['getTransferDrafts']);
});

test('refund accounts whose reply is lost count when they are there now, whichever of the two were asked for', async () => {
  // Empty at the first lookup, and at the second an account with the same number and `isCda` as
  // the one asked for. Only one of the two kinds is requested, so the missing other one must not
  // count as a failure.
  const accountsNow = [[], [{ BankAccount: { ID: 6, isCda: true, payerAccountNumber: '123' } }]];
  answerWith('on', name =>
    name === 'bankAccountInfoByIDChild' ? { data: { [name]: accountsNow.shift() } } : undefined,
  );
  const accounts = { nonCdaAccCreate: undefined, cdaAccCreate: ACCOUNT as any };
  expect(await dispatch(actions.createBankAccount({ IDDraft: 42, ...accounts }))).toMatchObject({
    data: { createBankAccountForRefund: { WithdrawalDraft: { ID: 42 }, bankAccounts: [{ ID: 6 }] } },
  });
});

test("an answer to an invitation doesn't tell of a failure that it goes on without", async () => {
  answerWith('on', name =>
    name === 'getEventRsvpChildList' ? undefined : { data: { addChildIntoRsvpList: true } },
  );
  await setAuthToken('token');
  // An error shown by an earlier test would still be in the shared store and spoil the last check.
  dispatch(actions.showErrorMessage(false));
  const add = actions.addChildToRsvpList({ IDEvent: 7, IDChild: 1 });
  expect(await dispatch(add)).toEqual({ data: { addChildIntoRsvpList: true } });
  expect(store.getState().error.isVisible).toBe(false);
});

test('an event asked for by its id leaves the list alone, and its photos are the open album', async () => {
  const photo = { ID: 9, fileKey: 'fair.jpg' };
  const found = { data: [{ ...EVENT, eventPhotos: { data: [photo] } }] };
  answerWith('on', () => ({ data: { getAllEventsHavePhoto: found } }));
  const ask: any = actions.fetchAllEventsHavePhoto(
    { childId: 1, eventID: 7, imageFilter: { page: 1, perPage: 10 } },
    false,
    true,
  );
  expect(await dispatch(ask)).toEqual({ data: { getAllEventsHavePhoto: found } });
  const { fetchAllEventsHavePhotoList, classActivity } = store.getState();
  // Holds only as long as no earlier test has filled this list, since the store is never reset.
  expect(fetchAllEventsHavePhotoList).toEqual({});
  // The open album gets the photo with an `imagePath` taken from its `fileKey`.
  expect(classActivity.photoAlbumLists.data).toEqual([{ ...photo, imagePath: 'fair.jpg' }]);
});

test('a chat waits for the next start', () => {
  // Reads the state anew at each call; a value read once would not show later dispatches.
  const waiting = () => store.getState().parentInteractionReducer.sendbirdChannelUrl;
  dispatch(actions.getSendbirdChannelUrl('chat-ann'));
  expect(waiting()).toBe('chat-ann');
  // Kept over a restart, anything else would break every start.
  for (const none of [undefined, null]) {
    dispatch(actions.getSendbirdChannelUrl(none));
    expect(waiting()).toBe('');
  }
});

test('an entry of the calendar opens its event, and a leave applied for goes back', async () => {
  const navigate = jest.fn();
  const goBack = jest.fn();
  register({ navigate, goBack });
  const entry: any = { eventType: 'event', id: 7, name: 'Fair' };
  dispatch(actions.handleOnAgendaItemClicked(entry));
  dispatch(actions.handleOnAgendaItemClicked({ ...entry, eventType: 'other' }));
  // Comparing the whole list of calls also proves that the entry of type 'other' led nowhere.
  expect(navigate.mock.calls).toEqual([
    ['DetailScreen', { eventId: 7, eventData: expect.objectContaining(entry), backNavigation: 'Calendar' }],
  ]);

  answerWith('on', () => ({ data: { applyChildLeave: { ID: 8 } } }));
  const leave = {
    IDChild: 1,
    remark: '',
    leaveTypeCode: 'sick',
    fromDate: '2025-03-10',
    toDate: '2025-03-10',
  };
  // The caller gets the leave itself, without the wrapper around it, and the screen is left
  // exactly once.
  expect(await dispatch(actions.applyLeave(leave))).toEqual({ ID: 8 });
  expect(goBack).toHaveBeenCalledTimes(1);
});
