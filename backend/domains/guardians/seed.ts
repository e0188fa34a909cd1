/*
 * Fills the data with four sample guardians, the category labels their records refer to, and two
 * app settings. The entries of seeded hold just what differs between the samples; seedGuardians
 * completes each with defaults built from its place in the list and keys it by ID. Dates are
 * offsets from the current day, so a link seeded as ended or still running stays so whenever the
 * data is made.
 */
import { dayFromToday, dayText } from '../../core/time';
import type { Data } from '../../core/types';
import { REASONS, RELATIONSHIPS, type GuardianRecord } from './records';

const day = (days: number) => dayText(dayFromToday(days));

/**
 * Worked out once, when the module loads, and shared by the links below.
 */
const from = day(-200);
const link = (relation: string, to: string | null = null, otherRelation = '') => ({
  relation,
  otherRelation,
  from,
  to,
});

type Seeded = Pick<GuardianRecord, 'firstname' | 'lastname' | 'links'> & Partial<GuardianRecord>;

const seeded: Seeded[] = [
  {
    firstname: 'Lian',
    lastname: 'Goh',
    links: { 1: link('grandmother'), 2: link('grandmother') },
    verifications: { 12: { status: 'verified', remark: '', reason: null } },
  },
  {
    firstname: '',
    lastname: 'Kumar Nair',
    links: { 1: link('O', day(0), 'Neighbour') },
  },
  {
    firstname: 'Bee',
    lastname: 'Ong',
    links: { 1: link('aunt', day(-1)) },
    verifications: { 12: { status: 'rejected', remark: 'The photo shows somebody else.', reason: 'other' } },
  },
  // Known to the school, but nobody's guardian yet.
  { firstname: 'Rosa', lastname: 'Lim', identificationNo: 'S7654321Z', links: {} },
];

export function seedGuardians(data: Data) {
  // The links above name their relation by these keys, so renaming a key means changing both
  // places.
  data.categories[RELATIONSHIPS] = {
    grandmother: 'Grandmother',
    grandfather: 'Grandfather',
    aunt: 'Aunt',
    uncle: 'Uncle',
    helper: 'Domestic Helper',
    O: 'Others',
  };
  data.categories.Relation_Child = { mother: 'Mother', father: 'Father' };
  data.categories[REASONS] = {
    blurred_photo: 'The photo is not clear',
    other: 'Other',
  };
  Object.assign(data.schoolConfig, {
    guardian_ios_app_url: 'https://apps.example/ios/guardian',
    guardian_android_app_url: 'https://apps.example/android/guardian',
  });
  data.guardians = Object.fromEntries(
    seeded.map((given, index) => {
      // The first entry gets 201, the same lowest ID that addGuardian starts from.
      const ID = 201 + index;
      // The given entry is spread last so that its own values win over the defaults, such as an
      // identity number or verifications.
      const record: GuardianRecord = {
        ID,
        email: `guardian${ID}@example.com`,
        mobilePhoneCountryCode: '+65',
        mobilePhone: `9765432${index}`,
        identificationNo: `S70${String(index).padStart(5, '0')}G`,
        password: 'ab12',
        profilePhotoKey: `guardians/${ID}.png`,
        icFrontImageKey: `guardians/${ID}-front.png`,
        icBackImageKey: `guardians/${ID}-back.png`,
        verifications: {},
        ...given,
      };
      return [ID, record];
    }),
  );
  data.authorisedPersons = {};
  data.nricDocuments = {};
}
