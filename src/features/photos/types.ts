import type { Known, Listed } from '../../core/types';

export type ClassResource = { ID: number } & Known<{
  title: string;
  index: number;
  description: string;
  /** The stored address; the text after its last "." is the file's type. */
  uRL: string;
  preSignedUrl: string;
  filename: string;
  publishedDate: string;
  type: string;
  pinned: boolean;
}>;

export type ClassResourceSection = { ID: number } & Known<{
  title: string;
  index: number;
  description: string;
  publishedDate: string;
  type: string;
  pinned: boolean;
  fkClass: number;
  classResources: Listed<ClassResource>;
}>;

export type PortfolioDocument = { ID: number } & Known<{
  fkTerm: number;
  title: string;
  updatedAt: string;
  portfolioURL: string;
  /** A full address, or a storage key. */
  portfolioUrlPresigned: string;
  term: Known<{ year: number | string; name: string }> | null;
}>;
