/*
 * Checks the rules of the guardian screens without rendering or sending anything: rows, form
 * rules, the wizard's state and the text with the login. Small fixtures stand for one guardian,
 * two relationships and two reasons of rejection, and `rowOf` takes a guardian through grouping
 * and wording as a list would. Most expectations are the English texts themselves, so a change in
 * that table can fail them.
 */
import { now } from '../../core/dates';
import type { ChildRelation } from '../../core/types';
import { installTexts } from '../../i18n/t';
import { en } from '../../i18n/tables/en';
import { pinProblems, rules } from './formRules';
import { contactProblems } from './contactRules';
import { getAccessLabel, guardianGroups, guardianRow } from './guardianRows';
import { loginText } from './loginText';
import type { Guardian } from './types';
import { childRelationsOf, guardianInfoOf, openingState, unnamedRelations, isOvertaken } from './wizard';

// Rows and groups look up their texts when called, so the table must be there before the first
// test.
beforeAll(() => installTexts(en));

/**
 * Days are counted from now, because validity is judged against today; fixed dates would expire.
 */
const day = (days: number) => now().add(days, 'day').format('YYYY-MM-DD');
const long = (days: number) => now().add(days, 'day').format('DD MMMM YYYY');

/**
 * The label "O" is what makes a relationship "Others", with room for the parent's own word.
 */
const options = [
  { ID: 1, label: 'aunt', description: 'Aunt' },
  { ID: 2, label: 'O', description: 'Others' },
];
/**
 * The label "other" hands over to the remark of the staff.
 */
const reasons = [
  { ID: 7, label: 'blurred', description: 'Blurred photo' },
  { ID: 8, label: 'other', description: 'Other' },
];
/**
 * The link to child 3 stands first on purpose: a row for child 1 must find its link by the child,
 * not by position. `link` overrides only that second one.
 */
const guardian = (link: object, rest: Partial<Guardian> = {}): Guardian => ({
  ID: 5,
  lastname: 'Bee Ong',
  guardianChildRelations: {
    data: [
      { ID: 9, fkChild: 3 },
      { ID: 10, fkChild: 1, fkRelation: 1, ...link },
    ],
  },
  ...rest,
});
/**
 * One guardian makes one group at most; none when she isn't linked to child 1, and the result is
 * then undefined.
 */
const rowOf = (each: Guardian) => {
  const [group] = guardianGroups([each], 1);
  return group && guardianRow(each, group, { childId: 1, options, reasons });
};

test.each([
  [{ from: day(-9), to: day(-1) }, 'Inactive', 'since', long(-1), false],
  [{ from: day(-9), to: day(0) }, 'Active', 'Till', long(0), true],
  [{ from: day(-9), to: '' }, 'Active', undefined, undefined, true],
])('a link of %j is %s', (link, validityStatus, validityType, validityDate, isActive) => {
  // The round trip through JSON drops undefined entries. The open-ended link has neither type nor
  // date, and `toMatchObject` would insist on keys that are expected as undefined.
  const validityDates = { validityStatus, validityType, validityDate, isActive };
  expect(rowOf(guardian(link))).toMatchObject({
    title: 'Bee Ong',
    subTitle: 'Aunt',
    validityDates: JSON.parse(JSON.stringify(validityDates)),
  });
});

test.each([
  [{ status: 'rejected', fkReason: 7 }, 'Rejected: Blurred photo'],
  [{ status: 'rejected', fkReason: 8, remark: 'Somebody else' }, 'Rejected: Somebody else'],
  [{ status: 'rejected', fkReason: 8 }, 'Rejected'],
  [{ status: 'verified' }, undefined],
  [undefined, en.guardian.unverifiedGuardianNote],
] as const)('what the centre found, %j, reads %s', (verification, remarkText) => {
  expect(rowOf(guardian({}, { verification }))?.remarkText).toBe(remarkText);
});

test('a guardian is listed for her own children, by whatever the centre found', () => {
  // She is linked to children 3 and 1, not to 2.
  expect(guardianGroups([guardian({})], 2)).toEqual([]);
  // A status without a title of its own is still listed, under its own word; `never` gets it past
  // the type.
  expect(rowOf(guardian({}, { verification: { status: 'on_hold' as never } }))?.guardianStatus).toBe(
    'On hold',
  );
  expect(rowOf(guardian({ fkRelation: 2, otherRelation: 'Neighbour' }))?.subTitle).toBe('Others - Neighbour');
  expect(rowOf(guardian({ fkRelation: 2 }))?.subTitle).toBe('Others');
  expect(['applicant', 'guardian_admin_access', 'constructor', ''].map(getAccessLabel)).toEqual([
    ...['All Access', 'Main Applicant', '', ''],
  ]);
});

// Two blanks are not empty, so they miss "required" and fail for lacking any visible character. A
// number with a leading blank has such characters and fails as not purely letters and digits.
test.each([
  ['', 'common.required'],
  ['  ', 'common.invalidNRIC'],
  ['S123-4567D', 'accountAndSettings.specialCharNotAllowed'],
  [' S1234567D', 'accountAndSettings.specialCharNotAllowed'],
  ['s1234567d', undefined],
])('the identity number "%s": %s', (number, problem) => expect(rules.identificationNo(number)).toBe(problem));

// The repetition is compared before it is required: "a-b" and "" read as a mismatch, while two
// empty entries are alike and so come out as required.
test.each([
  ['', '', 'common.required', 'common.required'],
  ['a b', 'a b', 'accountAndSettings.whiteSpaceNotAllowed', undefined],
  ['a-b', '', 'accountAndSettings.specialCharNotAllowed', 'common.pinMissMatch'],
  ['7', '7', undefined, undefined],
])('the PIN "%s" and again "%s"', (pin, confirmPin, first, second) =>
  expect(pinProblems({ pin, confirmPin })).toEqual({ pin: first, confirmPin: second }),
);

test('a number belongs to the country of its calling code, and an address is typed twice', () => {
  const codes = [
    { value: '+65', country: 'SG' },
    { value: '+1', country: 'US' },
  ];
  // The values come in the order mobile number, address, repeated address, with undefined for what
  // is good.
  const problems = (countryCode: string, mobilePhone: string, email = '', confirmEmailAddress = '') =>
    Object.values(contactProblems({ countryCode, mobilePhone, email, confirmEmailAddress }, codes));
  expect(problems('+65', '91234567')).toEqual([undefined, undefined, undefined]);
  // Eight digits that are good for Singapore are no number in the US. The empty repetition passes
  // as an address, then fails for differing.
  expect(problems('+1', '91234567', 'a@b.sg')).toEqual([
    ...['accountAndSettings.invalidPhoneNumber', undefined, 'common.enterCorrectEmail'],
  ]);
  // The calling code typed again within the number makes it invalid. Both addresses are alike but
  // malformed, and form is judged before sameness.
  expect(problems('+65', '6591234567', 'a@b', 'a@b')).toEqual([
    ...['accountAndSettings.invalidPhoneNumber', 'common.emailNotValid', 'common.emailNotValid'],
  ]);
});

test('a known guardian opens with her links to the own children, and is sent as she was', () => {
  // The first link carries a time, which must be cut off to the day; the second is "Others"
  // without a word for it; the third belongs to a child who isn't the parent's own.
  const links = [
    {
      ID: 1,
      child: { ID: 1 },
      code: options[1],
      otherRelation: 'Neighbour',
      from: `${day(-5)}T00:00:00`,
      to: day(9),
    },
    { ID: 2, child: { ID: 2 }, code: options[1], from: day(-5) },
    { ID: 3, child: { ID: 77 }, code: options[0], from: day(-5) },
  ];
  const children = [1, 2, 3].map(ID => ({ child: { ID } })) as ChildRelation[];
  const known = {
    ...{ ID: 5, firstname: 'Bee', lastname: 'Ong', identificationNo: 'S1' },
    ...{ profilePhotoKey: 'bee.png', guardianChildRelations: { data: links } },
  };
  const state = openingState({ identificationNo: '', fullName: '' }, known, children);
  // Child 3 has no link and child 77 is not among the own children, so neither is sent.
  expect(childRelationsOf(state.access)).toEqual([
    { childID: 1, relation: 'O', otherRelationText: 'Neighbour', from: day(-5), to: day(9) },
    { childID: 2, relation: 'O', otherRelationText: '', from: day(-5) },
  ]);
  // Child 1 has "Neighbour"; child 2 lacks the word that "Others" needs.
  expect(unnamedRelations(state.access)).toEqual([2]);
  // A photo that is still a text is the stored key, and `uploadPictures` leaves it alone.
  expect(state.photo).toBe('bee.png');
  // The whole name goes into `lastname`. Only the front was picked anew, so the photo's key is
  // null and the back stays empty.
  expect(guardianInfoOf(state, { front: 'f' })).toEqual({
    ...{ firstname: '', lastname: 'Bee Ong', identificationNo: 'S1', email: '' },
    ...{ mobilePhoneCountryCode: '+65', mobilePhone: '' },
    ...{ profilePhotoKey: null, icFrontImageKey: 'f', icBackImageKey: '' },
  });
  // What the centre has verified is nobody's to change.
  expect(guardianInfoOf(state, {}, true)).toMatchObject({
    firstname: null,
    lastname: null,
    identificationNo: null,
  });
});

// Commas within a name are dropped first, since the last comma of the joined list becomes " and":
// "Ann, Ben junior" turns into "Ann and Ben junior".
test.each([
  [['Ann'], 'Ann'],
  [['Ann', 'Ben, junior'], 'Ann and Ben junior'],
  [['Ann', 'Ben', 'Cai'], 'Ann, Ben and Cai'],
])('the login of a guardian of %j names %s', (names, text) => {
  const relatedChild = names.map(lastname => ({ lastname }));
  // The app link is empty here, which leaves the bare ": . " in the middle.
  expect(loginText({ identificationNo: 'S1', password: 'ab12', relatedChild }, '', 1)).toBe(
    `You have been registered as Guardian for ${text}. Download Guardian App to check-in / check-out: . ` +
      'You can login using these details: Login ID: S1 Password: ab12',
  );
});

test('a new password comes with the brand of the app', () => {
  const text = (school: number) => loginText({ isResetPassword: true, password: 'x' }, 'link', school);
  // No identity number was given, hence the two blanks after "Login ID:".
  expect(text(1)).toBe(
    'Your password has been reset. You can login to the Guardian App using these details: Login ID:  Password: x. ' +
      'Please download KLO Guardian App to access the check-in / out for my child/children: link',
  );
  expect(text(3)).toContain('PVE Guardian App');
});

test('who was taken off one child meanwhile is not saved as if the tick still stood', () => {
  // The arguments of `isOvertaken` below are the parent's form, the guardian as opened, and the
  // guardian as she is now.
  const linkedTo = (...selectedChildId: number[]) => ({
    ...openingState({ identificationNo: 'S1', fullName: 'Lian' }, undefined, []),
    access: { selectedChildId, relationships: {}, validity: {} },
  });
  // The form still ticks child 1, whose link has gone since it was opened.
  expect(isOvertaken(linkedTo(1, 2), linkedTo(1, 2), linkedTo(2))).toBe(true);
  // The parent unticked child 1 herself, so both sides agree.
  expect(isOvertaken(linkedTo(2), linkedTo(1, 2), linkedTo(2))).toBe(false);
  // A child linked by somebody else meanwhile doesn't clash with a form left as it was.
  expect(isOvertaken(linkedTo(1), linkedTo(1), linkedTo(1, 2))).toBe(false);
});
