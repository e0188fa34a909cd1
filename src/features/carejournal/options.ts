/** What an entry stores is the id. */
export interface Labelled {
  id: number;
  label: string;
}

/**
 * Ids follow the order of the arguments from 1, so Formula Milk is 2. Entries store these ids: add
 * new labels at the end, or old entries change their meaning.
 */
const labelled = (...labels: string[]): Labelled[] =>
  labels.map((label, index) => ({ id: index + 1, label }));

export const milkTypeOptions = labelled('Breast Milk', 'Formula Milk', 'Fresh Milk', 'Packet Milk');
export const mealTypeOptions = labelled('Breakfast', 'Lunch', 'Tea Break', 'Dinner');
export const diaperChangeOptions = labelled('Shower, Wipe-Down', 'Wet', 'Poo');
export const wetOptions = labelled('Diaper Leak / Overflow', 'Rashes', 'Others');

/** Stored as places in these lists, counted from 1. */
export const pooColorOptions = ['Yellow', 'Dark Green', 'Brown', 'Black', 'Others'];
export const consistencyOptions = [
  'Normal Stool',
  'Loose/ Watery Stool',
  'Pasty / Pebbly Stools',
  'Hard Stool',
  'Others',
];

/**
 * The value is what gets stored; the id is only the place in this list, so 0.5 has id 4.
 */
export const solidServingAmounts = [2, 1.5, 1, 0.5, 0.25].map((value, index) => ({
  id: index + 1,
  name: String(value),
  value,
}));

export const labelOf = (options: Labelled[], id?: number | null) =>
  options.find(option => option.id === id)?.label;
