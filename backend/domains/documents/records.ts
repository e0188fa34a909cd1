/*
 * Describes the stored sections, portfolios and terms, adds their stores to the shared Data type,
 * and makes the sample records that fill them. Dates are counted back from today, so the samples
 * never grow old.
 */
import { dayFromToday, present, timeText } from '../../core/time';

export interface Resource {
  ID: number;
  title: string;
  filename: string;
  /**
   * Where the file is stored, such as "resources/22/menu.pdf"; the title serves as the filename
   * shown.
   */
  key: string;
}

/** Files that a class shares under one title. */
export interface Section {
  ID: number;
  fkClass: number;
  title: string;
  index: number;
  pinned: boolean;
  updatedAt: string;
  files: Resource[];
}

export interface Portfolio {
  ID: number;
  fkChild: number;
  fkTerm: number;
  title: string;
  key: string;
  updatedAt: string;
}

export interface Term {
  ID: number;
  name: string;
  year: number;
}

declare module '../../core/types' {
  interface Data {
    resourceSections: Record<string, Section>;
    portfolios: Record<string, Portfolio>;
    terms: Record<string, Term>;
  }
}

/**
 * Text for the moment nine hours after what dayFromToday gives for that many days ago.
 */
const ago = (days: number) => timeText(new Date(dayFromToday(-days).getTime() + 9 * 3_600_000));

const file = (ID: number, title: string, name: string): Resource => ({
  ID,
  title,
  filename: title,
  key: `resources/${ID}/${name}`,
});

/**
 * The ID also sets the place and the age: section 3 gets index 3 and was changed 3 days ago.
 */
const section = (ID: number, fkClass: number, title: string, files: Resource[], pinned = false): Section => ({
  ID,
  fkClass,
  title,
  index: ID,
  pinned,
  updatedAt: ago(ID),
  files,
});

/**
 * Covers the cases a list must handle: one file, several files in a pinned section, no files, and
 * a section of another class.
 */
export const makeSections = () => [
  section(1, 21, 'This week', [file(11, 'Songs we sing', 'songs.pdf')]),
  section(
    2,
    21,
    'For every parent',
    [
      file(21, 'Parent handbook', 'handbook 3 pages.pdf'),
      file(22, 'Menu of the month', 'menu.pdf'),
      file(23, 'School calendar', 'calendar.pdf'),
    ],
    true,
  ),
  section(3, 21, 'Nothing here yet', []),
  section(4, 22, 'Playgroup news', [file(41, 'Our first weeks', 'first-weeks.pdf')]),
];

export const makeTerms = (): Term[] => {
  const year = present().getFullYear();
  return [
    { ID: 1, name: 'term 1', year },
    { ID: 2, name: 'term 2', year },
  ];
};

/**
 * One portfolio for each term, all for child 1. Term 1 gives an age of 100 - 40 = 60 days and term
 * 2 one of 20, so the later term is the newer. A third term would need a third title.
 */
export const makePortfolios = (): Portfolio[] =>
  makeTerms().map(({ ID }) => ({
    ID,
    fkChild: 1,
    fkTerm: ID,
    title: ['Ann finds her place', 'Ann asks and explores'][ID - 1],
    key: `portfolios/1/ann-term-${ID}.pdf`,
    updatedAt: ago(100 - 40 * ID),
  }));
