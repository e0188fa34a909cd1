/*
 * Checks the rules behind the enquiry forms without any screen: limits on files, names for
 * pictures, the dates of an absence, the categories a parent is offered, and how a child's health
 * record and the parent's changes become the data that is sent. The medical tests run the same
 * path as the data: codes and records are turned into ticked options, those into words, and the
 * words into the payload.
 */
import { problemsOfAbsence } from './absence';
import { pictureName, problemOfFiles } from './attachments';
import { listedCategories, routeOf, technicalAssistance } from './categories';
import { chosenIn, medicalForms, noTexts, tickedAsRecorded } from './medicalForms';

const MOST = 10 * 1024 * 1024;
const files = (...names: string[]) => names.map(name => ({ name, uri: name }));

// The limits are tested at their edges: exactly 10,485,760 bytes pass and one more doesn't, five
// files pass and six don't. Six files with a wrong type among them get the format message, as
// types are checked before the count. A name without a dot counts as its own extension, so "scan"
// is refused.
test.each([
  [files(), undefined],
  [[{ name: 'Scan.PDF', uri: '', size: MOST }], undefined],
  [[{ name: 'Scan.PDF', uri: '', size: MOST + 1 }], 'Total Upload Size cannot exceed 10MB in size'],
  [files('1.png', '2.png', '3.png', '4.png', '5.png'), undefined],
  [files('1.png', '2.png', '3.png', '4.png', '5.png', '6.png'), 'Maximum Document Limit Reached'],
  [files('1.png', '2.png', '3.png', '4.png', '5.png', '6.gif'), 'Invalid File Format'],
  [files('scan'), 'Invalid File Format'],
])('files %j: %s', (chosen, problem) => expect(problemOfFiles(chosen)).toBe(problem));

test('a picture is called by what it holds', () => {
  expect(pictureName('IMG_0042.HEIC', 'image/jpeg')).toBe('IMG_0042.jpeg');
  // The space, "(" and ")" each become one underscore, and the ending follows the type of the
  // content, not the old name.
  expect(pictureName('IMG 2021 (1).jpg', 'image/jpeg')).toBe('IMG_2021__1_.jpeg');
  expect(pictureName(undefined, 'image/png')).toMatch(/^[A-Z0-9]{12,}\.png$/);
});

// 01/01/2027 is later than 03/12/2026 though it is smaller as text, so the days have to be
// compared as dates.
test.each([
  ['03/12/2026', '03/12/2026', undefined],
  ['03/12/2026', '01/01/2027', undefined],
  ['03/12/2026', '02/12/2026', 'From date must be before or the same as To date'],
  ['03/12/2026', '', 'From date must be before or the same as To date'],
])('an absence from %s to "%s": %s', (fromDate, toDate, problem) => {
  const values = { fromDate, toDate, notes: 'Fever', acknowledgement: true };
  expect(problemsOfAbsence(values).fromDate).toBe(problem);
});

test('a parent sees what the centre shows, in its order', () => {
  const part = { id: 7, name: 'Food Allergies', isShown: false };
  const config = {
    parentInteraction: true,
    pimCentreCategory: [
      { id: 1, name: 'Technical Assistance', ordering: 3, isShown: true },
      { id: 2, name: 'Administrative Matters', ordering: 1, isShown: true, pimCentreSubCategory: [part] },
      { id: 3, name: 'Notification of Absence', ordering: 2, isShown: false },
    ],
  };
  const ids = (hasClass: boolean) => listedCategories(config, hasClass).map(({ id }) => id);
  // Category 2 has ordering 1 and comes before category 1 with ordering 3; category 3 isn't shown.
  expect(ids(true)).toEqual([2, 1]);
  expect(listedCategories(config, true)[0].pimCentreSubCategory).toEqual([]);
  expect(ids(false)).toEqual([1]);
  expect(listedCategories({ ...config, parentInteraction: false }, true)).toBe(technicalAssistance);
  // The medical records have no form of their own, so their name leads nowhere, just like the
  // unknown "Parking".
  expect(
    ['Technical Assistance', 'Food Allergies', 'Update of Medical Records', 'Parking'].map(routeOf),
  ).toEqual(['Support', 'FoodAllergies', undefined, undefined]);
});

test('what the record holds stays, though the school has it on no list; what the parent changed does, too', () => {
  const codes = [
    { ID: 1, label: 'peanuts', description: 'Peanuts' },
    { ID: 2, label: 'egg', description: 'Egg' },
  ];
  const recorded = ['egg', 'sesame_seeds'].map(disease => ({ disease, exists: true, remarks: '' }));
  // Changes go by the code's ID and outweigh the record: peanuts are ticked though not recorded,
  // egg is unticked though recorded. Sesame is on no list and untouched, so it stays.
  const options = tickedAsRecorded(codes, recorded, { 1: true, 2: false });
  const { sections } = medicalForms.FoodAllergies;
  expect(chosenIn(sections[0], options, { ...noTexts, acknowledgement: true })).toEqual([
    'Peanuts',
    'Sesame seeds',
  ]);
});

test('the medical notes go under their own names, with what "others" are', () => {
  const { sections, updatedData } = medicalForms.MedicalConditions;
  const codes = [
    { ID: 1, label: 'asthma', description: 'Asthma' },
    { ID: 2, label: 'others', description: 'Others' },
  ];
  const recorded = (disease: string, exists: boolean) => ({ disease, exists, remarks: '' });
  // Asthma is recorded twice, and the first entry counts: it says false, so asthma stays unticked.
  const options = tickedAsRecorded(codes, [
    recorded('asthma', false),
    recorded('asthma', true),
    recorded('others', true),
  ]);
  const texts = { ...noTexts, notesMc: 'mc', notesNfa: 'nfa', specifyOthersMc: 'Migraine' };
  const values = { ...texts, acknowledgement: true };
  const chosen = [chosenIn(sections[0], options, values), []];
  // Compared as text, so the order of the keys in `updatedData` matters here as well.
  expect(JSON.stringify(updatedData(values, chosen))).toBe(
    '{"notes":"nfa","medical_notes":"mc","conditions":["Others: Migraine"],"non-food":[]}',
  );
});
