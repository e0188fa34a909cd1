import type { Known } from '../../core/types';

interface SubCategory {
  id: number;
  name: string;
  isShown?: boolean | null;
  ordering?: number | null;
}

export interface PimCentreCategory extends SubCategory {
  /** "high" opens a chat, "low" a form. */
  touchLevel?: string | null;
  mappedTo?: unknown;
  pimCentreSubCategory?: SubCategory[] | null;
}

/** What a parent may ask a centre, and how. */
export type PimCentreGetInTouchConfig = Known<{
  centreName: string;
  centreCode: string;
  parentInteraction: boolean;
  pimCentreCategory: PimCentreCategory[];
}>;
