/*
 * Checks what a request's state leads to: the chip's text, the step that a parent can open and the
 * order of the signees. Each case is a small draft made from a status, a stage and the signees'
 * statuses. The expected texts are English, so that table is installed before any case runs.
 */
import { installTexts } from '../../i18n/t';
import { en } from '../../i18n/tables/en';
import { chipOf, signeesOf, transferStep, withdrawalStep } from './requests';
import type { TransferDraft } from './types';

installTexts(en);

/**
 * The signees get the orders 1, 2 and so on. Without any, the draft has no form at all, which
 * isSigned must not take for a signed one.
 */
const draft = (status: string, additionalStatus: string, ...signees: string[]) => {
  const data = signees.map((each, index) => ({ order: index + 1, status: each }));
  const forms = { data: signees.length ? [{ formParticipants: { data } }] : [] };
  return { ID: 1, status, additionalStatus, forms } as TransferDraft;
};

const [START, VIEW] = ['Start Transfer Process', 'View Request'];
// A signature in progress goes before the stage: a transfer in enrollment then opens step 1, not
// 2. An unknown status such as on_hold is shown in its own words and still offers the step of its
// stage.
test.each([
  [draft('pending', 'withdrawal', 'pending', 'pending'), 'Pending', { label: START }],
  [draft('pending', 'withdrawal', 'completed', 'pending'), 'Pending', { label: START }],
  [draft('pending', 'withdrawal', 'completed', 'completed'), 'Pending', undefined],
  [draft('pending', 'withdrawal'), 'Pending', undefined],
  [draft('pending', 'enrollment', 'in_progress'), 'Pending Form Signatures', { label: VIEW, step: 1 }],
  [draft('pending', 'enrollment', 'completed'), 'Pending Registration', { label: VIEW, step: 2 }],
  [draft('pending', 'source_centre_staff_approved'), 'Pending', undefined],
  [draft('approved', 'enrollment'), 'Completed', undefined],
  [draft('rejected', 'withdrawal', 'pending'), 'Cancelled', undefined],
  [draft('on_hold', 'enrollment', 'completed'), 'On hold', { label: VIEW, step: 2 }],
  [{ ID: 1 }, undefined, undefined],
])('transfer %#: what it says and offers', (transfer, chip, next) => {
  expect(chipOf(transfer)?.text).toBe(chip);
  expect(transferStep(transfer)).toEqual(next);
});

// Step 1 stands while the form isn't out, step 2 while somebody is signing. Once both have
// completed it, nothing is left to open.
test.each([
  [draft('pending', 'hq_approved'), 1],
  [draft('pending', 'declaration', 'pending'), 1],
  [draft('pending', 'bank_acc_info_submitted', 'completed', 'in_progress'), 2],
  [draft('pending', 'hq_approved', 'completed', 'completed'), undefined],
  [draft('pending', 'principal_approved'), undefined],
  [draft('cancelled', 'hq_approved'), undefined],
])('withdrawal %#: the step that it opens', (withdrawal, step) => {
  expect(withdrawalStep(withdrawal)?.step).toBe(step);
});

test('signees stand in their order, those without one last', () => {
  // A missing order counts as Infinity, so that signee moves from first to last.
  const data = [{ email: 'none' }, { order: 2, email: 'second' }, { order: 1, email: 'first' }];
  const signees = signeesOf({ forms: { data: [{ formParticipants: { data } }] } });
  expect(signees.map(({ email }) => email)).toEqual(['first', 'second', 'none']);
});
