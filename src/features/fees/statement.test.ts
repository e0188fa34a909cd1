/*
 * Pins down how fee amounts are written, which month a statement's dates fall in, what counts as
 * history and what a set of ticks costs. The tables and dates are edge cases: missing amounts,
 * rounding, short months and bills that can't be paid.
 */
import { separateThousands } from './money';
import { billDates, deductionDay, isDue, pastStatements, payment, pendingOf, titleMonth } from './statement';

// 1.005 is stored slightly below its written value and so goes down, while 0.125 is exact and goes
// up. An amount that rounds to zero loses its minus sign.
test.each([
  [0, '0.00'],
  [null, '0.00'],
  [undefined, '0.00'],
  [100, '100.00'],
  [1000, '1,000.00'],
  [1234567.891, '1,234,567.89'],
  [-1234.5, '-1,234.50'],
  [-123456, '-123,456.00'],
  [-0.5, '-0.50'],
  [-0.001, '0.00'],
  [1.005, '1.00'],
  [0.125, '0.13'],
  [999.999, '1,000.00'],
])('%s is written %s', (amount, text) => expect(separateThousands(amount)).toBe(text));

test('a statement is due in the month after its own, also when that is shorter', () => {
  const date = '2024-10-31 00:00:00';
  expect(billDates(date)).toEqual({ asOf: '01 Nov 2024 06.00 AM', due: '07 Nov 2024' });
  // The day itself shows here: 31 October plus a month is cut to 30 November and doesn't spill
  // into December.
  expect(deductionDay({ history: [{ date }] })).toBe('2024-11-30');
  // Only "2023-12" is read. In a zone eight hours ahead this instant is already in January, which
  // would give February.
  expect(titleMonth('2023-12-31T16:00:00Z')).toBe('Jan 2024');
});

test("this year's latest statement is no history yet", () => {
  const history = [{ date: 'b' }, { date: 'a' }];
  expect(pastStatements({ history }, 2024, 2024)).toEqual([{ date: 'a' }]);
  expect(pastStatements({ history }, 2023, 2024)).toEqual(history);
  expect(pastStatements({ history: undefined }, 2024, 2024)).toEqual([]);
});

// The words are matched anywhere and in any case, so "CreditMemo" is caught; a missing type counts
// as a bill.
test.each([
  ['invoice', true],
  [undefined, true],
  ['tax_invoice', true],
  ['monthly_fee', true],
  ['CreditMemo', false],
])('a %s is to be paid unasked: %s', (documentType, due) => expect(isDue({ documentType })).toBe(due));

test('the payment is what the ticked invoices come to, in the order of the ticks', () => {
  const invoice = (documentNo: string, outStandingAmount?: number) => ({
    documentNo,
    outStandingAmount,
  });
  const pendingInvoices = [
    invoice('A', 0.1),
    invoice('B', 0.2),
    invoice('C'),
    invoice('D', -5),
    invoice('A', 1),
    { ...invoice('CN', 20), documentType: 'credit_note' },
  ];
  const pending = pendingOf({ pendingInvoices: [...pendingInvoices, { outStandingAmount: 9 }] });
  // B gives 0.2 and the one tick on A takes both bills of that number, 0.1 and 1. C has no amount,
  // D is negative, and CN is a credit note.
  expect(payment(pending, ['B', 'C', 'paid by now', 'A', 'D', 'CN'])).toEqual({
    numbers: ['B', 'A', 'A'],
    total: 1.3,
  });
  expect(payment(pending, [])).toEqual({ numbers: [], total: 0 });
});
