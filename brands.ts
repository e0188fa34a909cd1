export type BrandCode = 'KLO' | 'PVE' | 'DWA';

interface Brand {
  /** The school's id at the backend. */
  id: number;
  /** What parents call it. */
  name: string;
  /** What it is called on forms. */
  fullName: string;
  /** Headers, buttons and links; a school can set its own at the backend. */
  colour: string;
  /** The widgets' colour before the app has set one, and that of the icon. */
  kitColour: string;
  /** An SVG. `assets/brands/` holds the other pictures, which `scripts/brandPictures.mjs` draws from it. */
  logo: () => number | string;
  logoSize: { width: number; height: number };
  /** The page that shows while the backend is being mended. */
  maintenance: 'crane' | 'toolBox';
  /** Reminds of the survey; without a text colour it takes the banners' own. */
  surveyBanner: { background: string; text?: string; alwaysRuns: boolean };
  /** What the feed's filter calls the teachers' records of a child. */
  learningRecords: 'record_of_learning' | 'varnelle';
  /** Took observations over from a former system, which are asked for apart. */
  hasMigratedRecords: boolean;
  /** The discs behind the care journal's icons; without a colour, they are pale in the brand's own. */
  careJournalDiscs?: string;
  /** The care journal's "+" while there is nothing to add. */
  paleButton: 'orange' | 'blue';
  /** The same icons in the staff's apps. */
  staffIconGround: string;
  /** The text under a payment that is on its way. */
  paymentAdvice: 'paymentSubStatusKLO' | 'paymentSubStatusPVE';
  /** The guardians' app, as a parent's message to a guardian names it. */
  guardianApp: 'KLO' | 'PVE';
  /** Where the production build reports faults; without a name, it reports none. */
  monitoring?: string;
}

/** All that differs between the brands. App, build and local backend read it here. */
export const brands: Record<BrandCode, Brand> = {
  KLO: {
    id: 1,
    name: 'Kelora',
    fullName: 'Kelora',
    colour: '#ec6608',
    kitColour: '#ec6608',
    logo: () => require('./assets/brands/klo-logo.svg'),
    logoSize: { width: 150, height: 80 },
    maintenance: 'crane',
    surveyBanner: { background: '#FCD20A', text: '#303030', alwaysRuns: true },
    learningRecords: 'record_of_learning',
    hasMigratedRecords: false,
    careJournalDiscs: '#CCECD1',
    paleButton: 'orange',
    staffIconGround: '#CAEEF6',
    paymentAdvice: 'paymentSubStatusKLO',
    guardianApp: 'KLO',
    monitoring: 'klo-ov2-prod',
  },
  PVE: {
    id: 2,
    name: 'Pevanne',
    fullName: 'The Pevanne International Pte Ltd',
    colour: '#4FC6E0',
    kitColour: '#4FC6E0',
    logo: () => require('./assets/brands/pve-logo.svg'),
    logoSize: { width: 115, height: 140 },
    maintenance: 'toolBox',
    surveyBanner: { background: '#FDB93F', text: '#303030', alwaysRuns: false },
    learningRecords: 'varnelle',
    hasMigratedRecords: true,
    paleButton: 'blue',
    staffIconGround: '#CCECD1',
    paymentAdvice: 'paymentSubStatusPVE',
    guardianApp: 'PVE',
    monitoring: 'pve-ov2-prod',
  },
  DWA: {
    id: 3,
    name: 'The Dawsel',
    fullName: 'The Dawsel',
    colour: '#f9a453',
    kitColour: '#f9a350',
    logo: () => require('./assets/brands/dwa-logo.svg'),
    logoSize: { width: 150, height: 110 },
    maintenance: 'toolBox',
    surveyBanner: { background: '#f5ece2', alwaysRuns: false },
    learningRecords: 'varnelle',
    hasMigratedRecords: false,
    paleButton: 'blue',
    staffIconGround: '#CAEEF6',
    paymentAdvice: 'paymentSubStatusKLO',
    guardianApp: 'PVE',
  },
};

/** The brand that the setting `SCHOOL` names. */
export function brandOf(code: string): Brand {
  if (!Object.hasOwn(brands, code)) {
    throw new Error(`SCHOOL names no brand: "${code}". It is one of ${Object.keys(brands).join(', ')}.`);
  }
  return brands[code as BrandCode];
}

export const brandOfSchool = (id: number) => Object.values(brands).find(brand => brand.id === id);

/** A bundle id has its brand's code in it. The third brand's was without one. */
export function getSchoolIdByBundleID(bundleId: string): number {
  const code = (Object.keys(brands) as BrandCode[]).find(name => bundleId.includes(name.toLowerCase()));
  return brands[code ?? 'DWA'].id;
}
