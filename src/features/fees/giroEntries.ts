/*
 * Decides which entries a GIRO form needs, what to say of them, and how they become an
 * application. The kind of form picks the fields, and both the check for completeness and the
 * messages go through that same list. `applicationOf` checks nothing itself, so completeness has
 * to be settled before it is called.
 */
import { DATE_FORMAT_IS } from '../../core/constants/app';
import { now } from '../../core/dates';
import { mobileGoogleValidation } from '../../core/phone';
import { t } from '../../i18n/t';
import type { BankBicCode, GiroApplication } from './types';

/** What a parent enters for an account that the bank can't be asked about. */
export interface Entries {
  bank?: BankBicCode;
  accountNo: string;
  name: string;
  phone: string;
  siblingName: string;
  siblingBC: string;
}

export const noEntries: Entries = { accountNo: '', name: '', phone: '', siblingName: '', siblingBC: '' };

export interface FormKind {
  /**
   * Has no say in which fields are wanted; it matters only when the application is built.
   */
  isCDA: boolean;
  isSibling: boolean;
  /** Only the sibling's details: the bank is asked for the rest. */
  isOnline: boolean;
}

const ofAccount = ['bank', 'accountNo', 'name', 'phone'] as const;
const ofSibling = ['siblingName', 'siblingBC'] as const;

/**
 * A sibling's form online wants two fields and offline six. Online without a sibling the list is
 * empty, and `isFilledIn` is then true.
 */
const wanted = ({ isSibling, isOnline }: FormKind): (keyof Entries)[] => [
  ...(isOnline ? [] : ofAccount),
  ...(isSibling ? ofSibling : []),
];

/**
 * Looks at presence alone: the phone '9123456' counts as filled in although `rules` finds fault
 * with it.
 */
export const isFilledIn = (entries: Entries, kind: FormKind): boolean =>
  wanted(kind).every(field => !!entries[field]);

export const COUNTRY_CODE = '+65';
const LONGEST_BC = 9;

/**
 * The text is a function so that `t` runs when a message is needed, not while this module loads
 * and the texts may not be installed yet.
 */
type Rule = [isWrong: (entries: Entries) => boolean, text: () => string];

const required = (field: keyof Entries): Rule => [
  entries => !entries[field],
  () => t('accountAndSettings.requiredField'),
];

/**
 * Order counts, as only the first broken rule of a field is shown: a missing phone reads as
 * required, not as invalid.
 */
const rules: Record<keyof Entries, Rule[]> = {
  bank: [required('bank')],
  accountNo: [[({ accountNo }) => !accountNo, () => t('giro.giroAccNumberInvalidCharacterError')]],
  name: [required('name'), [({ name }) => !/^.*[A-Za-z].*$/.test(name), () => t('giro.invalidName')]],
  phone: [
    required('phone'),
    [
      ({ phone }) => phone.length < 8 || !mobileGoogleValidation(phone, 'SG').valid,
      () => t('accountAndSettings.invalidPhoneNumber'),
    ],
  ],
  siblingName: [required('siblingName')],
  siblingBC: [
    [({ siblingBC }) => siblingBC.length > LONGEST_BC, () => 'Invalid Birth Certificate No.'],
    required('siblingBC'),
  ],
};

/** What is wrong with each entry. Only a missing one keeps the form from being sent. */
export const messagesFor = (entries: Entries, kind: FormKind): Partial<Record<keyof Entries, string>> =>
  Object.fromEntries(
    wanted(kind).flatMap(field => {
      // For the name '陈美' the first rule holds and the second is broken, so the entry is `['name',
      // …]` with the text for an invalid name. A field that breaks none gets no key at all.
      const broken = rules[field].find(([isWrong]) => isWrong(entries));
      return broken ? [[field, broken[1]()]] : [];
    }),
  );

/**
 * '1-23' becomes '123'. The result stays text, so leading zeros are kept.
 */
export const onlyDigits = (text: string): string => text.replace(/[^0-9]/g, '');

/**
 * Without `isCDA` the spread adds nothing, so the child's keys are absent and not undefined, and
 * `isSibling` has no effect. A missing bank goes out as `BankID` 0. The date is that of the call.
 */
export const applicationOf = (
  entries: Entries,
  { isCDA, isSibling }: FormKind,
  child: { name: string; birthCertificate: string },
): GiroApplication => ({
  BankID: entries.bank?.ID ?? 0,
  BankAccountNumber: entries.accountNo,
  IsCDA: isCDA,
  NameOfAccountHolders: [entries.name],
  MobilePhoneNumber: entries.phone,
  MobilePhoneCountryCode: COUNTRY_CODE,
  ...(isCDA && {
    ChildName: isSibling ? entries.siblingName : child.name,
    ChildBirthCertificate: isSibling ? entries.siblingBC : child.birthCertificate,
  }),
  ApplicationDate: now().format(DATE_FORMAT_IS),
});
