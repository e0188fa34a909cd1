/*
 * Picks and shapes the class sections and child portfolios that a caller may see. `sectionsFor`
 * and `portfoliosFor` filter by the caller's children, sort and then page; `sectionOf` and
 * `portfolioOf` turn one stored record into its answer and check no access themselves, so they
 * should be given records from the first two.
 */
import { presignedURL } from '../../core/presign';
import { paged } from '../../core/query';
import type { Caller } from '../../core/types';
import { childrenOf, ownChildren } from '../children/relations';
import type { Portfolio, Section } from './records';

interface Paging {
  page?: unknown;
  perPage?: unknown;
}

/** Sections of the classes that the caller's children are in, pinned ones first. */
export function sectionsFor(caller: Caller, fkClass: unknown, paging: Paging) {
  const classes = childrenOf(caller).map(child => child.fkClass);
  // A missing class leaves the sections of all the children's classes in. `Number` allows the id
  // to come as text, and a class without any of the caller's children gives nothing.
  const found = Object.values(caller.data.resourceSections).filter(
    section => classes.includes(section.fkClass) && (!fkClass || section.fkClass === Number(fkClass)),
  );
  // Pinned counts as 1 and unpinned as 0, so pinned sections come first; a difference of 0 falls
  // through to `index`.
  found.sort((a, b) => Number(b.pinned) - Number(a.pinned) || a.index - b.index);
  return paged(found, paging);
}

/**
 * Takes `updatedAt` out of the section and returns it as `publishedDate`, for the section and each
 * file alike. Files are numbered from 1 in stored order.
 */
export const sectionOf = ({ origin }: Caller, { files, updatedAt: publishedDate, ...section }: Section) => ({
  ...section,
  description: '',
  publishedDate,
  type: 'section',
  files: files.map(({ key, ...file }, index) => ({
    ...file,
    index: index + 1,
    description: '',
    // In a stored address the slashes are written as "%2F".
    uRL: encodeURIComponent(key),
    preSignedUrl: presignedURL(origin, key),
    publishedDate,
    type: 'resource',
    pinned: false,
  })),
});

export function portfoliosFor(caller: Caller, child: number, paging: Paging) {
  // Another family's child leaves this list empty, and the answer is then an empty page, not an
  // error.
  const mine = ownChildren(caller, [child]).map(({ ID }) => ID);
  const found = Object.values(caller.data.portfolios).filter(({ fkChild }) => mine.includes(fkChild));
  found.sort((a, b) => b.updatedAt.localeCompare(a.updatedAt));
  return paged(found, paging);
}

/**
 * The storage key leaves under the name `portfolioURL` beside its signed address. A term that is
 * not in `data.terms` becomes null.
 */
export const portfolioOf = ({ data, origin }: Caller, { key, ...portfolio }: Portfolio) => ({
  ...portfolio,
  portfolioURL: key,
  portfolioUrlPresigned: presignedURL(origin, key),
  term: data.terms[portfolio.fkTerm] ?? null,
});
