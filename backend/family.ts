/*
 * Holds the shapes of parents and children, and the school, centres, levels, classes and children
 * that the local backend starts with. The tables refer to each other by ID: a child names a class,
 * and the class gives its level and centre. `makeChild` follows that path once and stores the
 * result on the child. The school is settled when this module loads, from the setting `SCHOOL`.
 */
import { brandOf } from '../brands';
import { dayFromToday, dayText } from './core/time';

/** A parent's or guardian's tie to one child. */
export interface Relation {
  /**
   * Held for each child separately, so one person can have different roles towards two children.
   */
  role: string;
  /** The id of an entry of "Relation_Child". */
  fkRelation: number;
  /** "applicant", "second_applicant", or another. */
  type: string;
}

export interface Person {
  ID: number;
  email: string;
  password: string;
  /**
   * Null for a person without such an id, so check it before comparing.
   */
  omnigateUID: string | null;
  firstname: string;
  lastname: string;
  gender: string;
  birthdate: string;
  homePhone: string;
  mobilePhone: string;
  mobilePhoneCountryCode: string;
  imageKey: string;
  nricStatus: string;
  identificationNo: string;
  /** By the child's id. */
  children: Record<string, Relation>;
  /** States of the places this parent applied for. */
  registrations: string[];
}

/**
 * Level and centre are stored beside the class, not looked up through it. Code that moves a child
 * to another class has to set all three, or they contradict each other.
 */
export interface Child {
  ID: number;
  firstname: string;
  lastname: string;
  gender: string;
  race: string;
  nationality: string;
  dateOfBirth: string;
  imageKey: string;
  birthCertificate: string;
  enrolmentDate: string;
  enrolmentStatus: string;
  /** Class and level now and next; null when there is none. */
  fkClass: number | null;
  fkLevel: number | null;
  fkCentre: number | null;
  /**
   * `makeChild` doesn't derive the three upcoming values from a class; whoever sets one has to
   * give the matching others, as Dee has 21, 3 and 12.
   */
  upcomingClass: number | null;
  upcomingLevel: number | null;
  upcomingCentre: number | null;
}

/**
 * `||` makes an empty setting count as unset. An unknown code makes `brandOf` throw on the next
 * line, so loading this module fails at once instead of going on with a wrong school.
 */
const code = process.env.SCHOOL || 'KLO';
const { id: ID, name } = brandOf(code);
export const school = { ID, name, code };

export const centres = [
  { ID: 12, label: 'Maple Grove', code: 'MG', payNowEmail: 'maple@centre.example', pimCentre: { ID: 112 } },
  { ID: 15, label: 'River Walk', code: 'RW', payNowEmail: 'river@centre.example', pimCentre: { ID: 115 } },
];

export const levels = [
  { ID: 1, label: 'Playgroup' },
  { ID: 2, label: 'Nursery 1' },
  { ID: 3, label: 'Nursery 2' },
  { ID: 4, label: 'Kindergarten 1' },
];

/**
 * `fkLevel` and `fkCentre` have to match an ID in the two tables above. The description repeats
 * the level's label in words, so change both together.
 */
export const classes = [
  { ID: 21, label: 'Sunflower', description: 'Nursery 2, full day', fkLevel: 3, fkCentre: 12 },
  { ID: 22, label: 'Bluebell', description: 'Playgroup, full day', fkLevel: 1, fkCentre: 12 },
  { ID: 31, label: 'Otter', description: 'Kindergarten 1, full day', fkLevel: 4, fkCentre: 15 },
];

/** What stands in a centre's check-in picture: the second part is "a,b,CENTRE" as JSON text in Base64. */
export const centreCode = (centre: number, state = 'x') =>
  `${state}.${Buffer.from(JSON.stringify(`a,b,${centre}`)).toString('base64')}.y`;

/**
 * Fills in what the caller leaves out. `given` is spread last, so a value in it wins, even an
 * explicit `undefined`. The ID keeps the children apart: child 1 was born 1460 + 40 = 1500 days
 * ago and gets the certificate T2000001A.
 */
export function makeChild(given: Partial<Child> & { ID: number; firstname: string }): Child {
  // Class 21 gives level 3 and centre 12. A missing or null class matches no entry, and level and
  // centre then become null.
  const place = classes.find(({ ID }) => ID === given.fkClass);
  return {
    lastname: 'Tan',
    gender: 'female',
    race: 'Chinese',
    nationality: 'Singaporean',
    dateOfBirth: dayText(dayFromToday(-365 * 4 - given.ID * 40)),
    imageKey: `children/${given.ID}.png`,
    birthCertificate: `T20${String(given.ID).padStart(5, '0')}A`,
    enrolmentDate: dayText(dayFromToday(-400)),
    enrolmentStatus: 'enrolled',
    fkClass: null,
    fkLevel: place?.fkLevel ?? null,
    fkCentre: place?.fkCentre ?? null,
    upcomingClass: null,
    upcomingLevel: null,
    upcomingCentre: null,
    ...given,
  };
}

/**
 * Builds new objects at each call, so changes to one list don't reach the next, and the dates
 * count from the day of the call. Dee has only an upcoming place, Eli has none, and Fay keeps her
 * class although she is away for a time.
 */
export const seededChildren = (): Child[] => [
  makeChild({ ID: 1, firstname: 'Ann', fkClass: 21 }),
  makeChild({ ID: 2, firstname: 'Ben', fkClass: 22, gender: 'male' }),
  makeChild({ ID: 3, firstname: 'Cai', fkClass: 31 }),
  // One child for each account that isn't simply "in".
  makeChild({
    ID: 4,
    firstname: 'Dee',
    lastname: 'Lim',
    enrolmentStatus: 'registered',
    enrolmentDate: dayText(dayFromToday(40)),
    upcomingClass: 21,
    upcomingLevel: 3,
    upcomingCentre: 12,
  }),
  makeChild({ ID: 5, firstname: 'Eli', lastname: 'Ong', gender: 'male', enrolmentStatus: 'withdrawn' }),
  makeChild({
    ID: 6,
    firstname: 'Fay',
    lastname: 'Goh',
    fkClass: 21,
    enrolmentStatus: 'temporary_withdrawn',
  }),
];
