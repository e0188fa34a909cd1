import { ownWord } from '../../core/text';
import type { ConfigCode } from '../../core/types';
import { firstOfEach } from '../../state/slice';
import type { ChildHealthInfo, Condition } from '../health/actions/healthRecords';

/** All that the medical forms let a parent type; each uses its own part. */
export const noTexts = {
  notes: '',
  notesMc: '',
  notesNfa: '',
  specifyOthers: '',
  specifyOthersMc: '',
  specifyOthersNfa: '',
};
export type TextName = keyof typeof noTexts;
export type MedicalValues = typeof noTexts & { acknowledgement: boolean };

export interface Option extends Pick<ConfigCode, 'label' | 'description'> {
  key: string | number;
  isChecked: boolean;
}

/** A school's list of choices, on which the child's own are ticked. */
export interface Section {
  title: string;
  /** Where the school keeps the choices. */
  category: string;
  /** What the child's record says of them. */
  recorded: (health: ChildHealthInfo) => Condition[] | undefined;
  columns: 1 | 2;
  notes: TextName;
  /** What "others" are; a list without this has no field for them. */
  others?: { name: TextName; problem: string };
}

/** A ticked choice of each section, in words. */
type Chosen = string[][];

export interface MedicalForm {
  sections: Section[];
  /** The notes come after the files. */
  hasNotesLast?: boolean;
  isUploadMarked?: boolean;
  /** The keyboard takes the place of the button. */
  hidesSubmit?: boolean;
  updatedData: (values: MedicalValues, chosen: Chosen) => object;
}

export const medicalForms = {
  ImmunisationRecords: {
    sections: [
      {
        title: 'Immunisation Records',
        category: 'vaccinations',
        recorded: health => health.immunizations?.immunizationDetails,
        columns: 1,
        notes: 'notes',
      },
    ],
    hasNotesLast: true,
    isUploadMarked: true,
    hidesSubmit: true,
    updatedData: ({ notes }, [immunisations]) => ({ notes, immunisations }),
  },
  FoodAllergies: {
    sections: [
      {
        title: 'Food Allergies',
        category: 'food_allergy',
        recorded: health => health.foodAllergies?.medicalConditions,
        columns: 2,
        notes: 'notes',
        others: { name: 'specifyOthers', problem: 'Required' },
      },
    ],
    isUploadMarked: true,
    updatedData: ({ notes }, [allergies]) => ({ notes, allergies }),
  },
  MedicalConditions: {
    sections: [
      {
        title: 'Medical / Physical Conditions',
        category: 'Medical_Condition',
        recorded: health => health.physicalConditions?.medicalConditions,
        columns: 2,
        notes: 'notesMc',
        others: { name: 'specifyOthersMc', problem: '*Required' },
      },
      {
        title: 'Non-Food Allergies',
        category: 'non_food_allergy',
        recorded: health => health.nonFoodAllergies?.medicalConditions,
        columns: 1,
        notes: 'notesNfa',
        others: { name: 'specifyOthersNfa', problem: '*Required' },
      },
    ],
    updatedData: ({ notesMc, notesNfa }, [conditions, nonFood]) => ({
      notes: notesNfa,
      medical_notes: notesMc,
      conditions,
      'non-food': nonFood,
    }),
  },
} satisfies Record<string, MedicalForm>;

const OTHERS = 'others';

/** What the child has. Of two entries of one kind the first counts. */
const presentIn = (recorded: Condition[] | null | undefined): string[] =>
  firstOfEach(recorded ?? [], ({ disease }) => disease).flatMap(({ disease, exists }) =>
    exists === true && disease ? disease : [],
  );

export const isSameRecord = (one: Condition[] | undefined, other: Condition[] | undefined): boolean =>
  presentIn(one).sort().join() === presentIn(other).sort().join();

/**
 * The school's choices, ticked as the child's record has them, but for what the parent has `changed`. What is recorded
 * and no choice any more stands behind them.
 */
export function tickedAsRecorded(
  codes: ConfigCode[],
  recorded: Condition[] | null | undefined,
  changed: Record<string, boolean> = {},
): Option[] {
  const present = presentIn(recorded);
  const others = present.filter(disease => !codes.some(({ label }) => label === disease));
  return [
    ...codes.map(({ ID, label, description }) => ({ key: ID, label, description: description || label })),
    ...others.map(disease => ({ key: disease, label: disease, description: ownWord(disease) })),
  ].map(option => ({ ...option, isChecked: changed[option.key] ?? present.includes(option.label) }));
}

/** Whether the parent has to say what "others" are. */
export const asksForOthers = ({ others }: Section, options: Option[]): boolean =>
  !!others && options.find(({ label }) => label === OTHERS)?.isChecked === true;

export const chosenIn = ({ others }: Section, options: Option[], values: MedicalValues): string[] =>
  options
    .filter(({ isChecked }) => isChecked)
    .map(({ label, description }) =>
      others && label === OTHERS ? `${description}: ${values[others.name]}` : description,
    );
