/*
 * Builds the categories under which parents can write to a centre, seeds them for two centres and
 * looks them up by centre. A lookup joins two sources, the fixed centres for label and code and
 * Data for the categories, so seedCategories has to run first.
 */
import type { Data } from '../../core/types';
import { centres } from '../../family';

interface SubCategory {
  id: number;
  name: string;
  isShown: boolean;
  ordering: number;
}

interface Category extends SubCategory {
  touchLevel: string;
  mappedTo?: string;
  pimCentreSubCategory?: SubCategory[];
}

declare module '../../core/types' {
  interface Data {
    /** What parents can ask each centre, by the id that it has there. */
    pimCentres: Record<string, { parentInteraction: boolean; categories: Record<string, Category> }>;
  }
}

/**
 * Gives null unless both sources know the id. The comparison is strict, so the id must be a
 * number; text such as '112' finds no centre.
 */
export function categoriesOf(data: Data, pimCentreID: number) {
  const centre = centres.find(({ pimCentre }) => pimCentre.ID === pimCentreID);
  const config = data.pimCentres[pimCentreID];
  if (!centre || !config) return null;
  return {
    centreName: centre.label,
    centreCode: centre.code,
    parentInteraction: config.parentInteraction,
    pimCentreCategory: Object.values(config.categories),
  };
}

const medical = ['Immunisation Records', 'Food Allergies', 'Other Medical Records'];

/** The categories of a centre; the first digits of their ids are the centre's. */
function categories(centre: number, withChat: boolean): Record<string, Category> {
  const list: [name: string, touchLevel: string, sub?: string[]][] = [
    ['Notification of Absence', 'low'],
    ['Update of Medical Records', 'low', medical],
    ['Administrative Matters', 'low'],
    ['Technical Assistance', 'low'],
    ['Chat with Class Teachers', withChat ? 'high' : 'low'],
  ];
  return Object.fromEntries(
    list.map(([name, touchLevel, sub], index) => {
      // For centre 12 the ids run from 1201 to 1205.
      const id = centre * 100 + index + 1;
      // Sub-categories count on from 11, so centre 12 has 1211 to 1213, clear of the categories
      // while there are at most ten of those. The numbering starts anew for each category with a
      // sub list, so a second such list would repeat these ids. Without a list this is undefined,
      // and the spread below adds no key.
      const pimCentreSubCategory = sub?.map((each, place) => ({
        id: centre * 100 + 11 + place,
        name: each,
        isShown: true,
        ordering: place + 1,
      }));
      return [
        id,
        {
          id,
          name,
          touchLevel,
          isShown: true,
          ordering: index + 1,
          ...(pimCentreSubCategory && { pimCentreSubCategory }),
        },
      ];
    }),
  );
}

export function seedCategories(data: Data) {
  // The keys are the centres' ids as categoriesOf gets them; the argument 12 or 15 is the shorter
  // number that starts the category ids.
  data.pimCentres = {
    112: { parentInteraction: true, categories: categories(12, true) },
    115: { parentInteraction: true, categories: categories(15, false) },
  };
}
