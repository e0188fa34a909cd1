import { AppConstants } from '../../core/constants/app';
import { readId } from '../../core/text';
import type { ActivityItem } from './types';

const { MILK_ID, SOLID_ID, DIAPER_ID } = AppConstants;

/** The kinds of care, in the order in which a day shows them. The first three a parent can record, too. */
const milk = {
  id: MILK_ID,
  name: AppConstants.MILK_SMALL,
  icon: AppConstants.MILK_CAPS,
  group: 'milkData',
  label: 'milk_feed',
  add: 'careJournal.addMilkFeed',
} as const;
const solid = {
  id: SOLID_ID,
  name: AppConstants.SOLID_SMALL,
  icon: AppConstants.SOLID_CAPS,
  group: 'solidData',
  label: 'solid_feed',
  add: 'careJournal.addSolidFeed',
} as const;
const diaper = {
  id: DIAPER_ID,
  name: AppConstants.DIAPER_SMALL,
  icon: AppConstants.DIAPER_CAPS,
  group: 'diaperData',
  label: 'diaper_change',
  add: 'careJournal.addDiaperChange',
} as const;
const nap = {
  id: 4,
  name: AppConstants.NAP_SMALL,
  icon: AppConstants.NAP_CAPS,
  group: 'napData',
} as const;

export const recorded = [milk, solid, diaper];
export const kinds = [...recorded, nap];

export type RecordedKind = (typeof recorded)[number];
export type Kind = (typeof kinds)[number];

/** By which id the service knows what a parent records. */
export const typeIdOf = ({ label, id }: RecordedKind, items: ActivityItem[]): number =>
  readId(items.find(item => item.label === label)?.id) ?? id;
