/*
 * Fills the store with a past that looks the same on each run relative to today: attendance,
 * check-ins and health checks for the working days of last month and this month. Absences, minutes
 * and illnesses are computed from the day's index and the child's id, not drawn at random, so
 * tests can rely on exact counts. Rows are first gathered in lists and get their ids at the end.
 * Fixed settings follow, such as the status of new check-ins, the centre codes and the health
 * details.
 */
import { dayFromToday, dayText } from '../../core/time';
import type { Data } from '../../core/types';
import { centreCode, seededChildren } from '../../family';
import type { CheckIn } from './records';

/**
 * The parent id is the user id plus 1000, the shift that `parentOf` applies; `bringer` compares
 * with that id.
 */
const MEI = { user: 101, parent: 1101 };

/** Last month's first twenty working days and this month's up to yesterday, oldest first. */
function schoolDays(): Date[] {
  const yesterday = dayFromToday(-1);
  // `setDate` returns a number of milliseconds, hence the `new Date` around it.
  const first = new Date(dayFromToday(0).setDate(1));
  const days = (start: Date, end: Date) => {
    const all: Date[] = [];
    // `setDate` changes the date in place, so the loop walks on a copy of `start` and stores a
    // copy of each day. Pushing `day` itself would fill the list with one and the same date.
    for (const day = new Date(start); day <= end; day.setDate(day.getDate() + 1)) {
      // Sunday is 0 and Saturday is 6, and both leave 0 when divided by 6; Monday to Friday leave
      // 1 to 5.
      if (day.getDay() % 6) all.push(new Date(day));
    }
    return all;
  };
  const lastMonth = days(
    new Date(first.getFullYear(), first.getMonth() - 1, 1),
    new Date(first.getFullYear(), first.getMonth(), 0),
  );
  // Even a February of 28 days has twenty working days, so the first part is always full. On the
  // first of a month yesterday lies before `first`, and the second part is empty.
  return [...lastMonth.slice(0, 20), ...days(first, yesterday)];
}

const remarks = {
  well: 'Played outside, ate all of the lunch.',
  cough: 'Drank warm water and rested.',
  rash: 'Left arm, fading.',
};

export function seedCheckIns(data: Data) {
  const records = {
    checkIns: [] as Omit<CheckIn, 'ID'>[],
    attendance: [] as object[],
    healthChecks: [] as object[],
  };
  // The ids are kept to 3 or less because the absence rule compares them with a remainder of 4,
  // which never exceeds 3.
  const attending = seededChildren().filter(({ ID, fkClass }) => ID <= 3 && fkClass);
  schoolDays().forEach((day, index) => {
    const date = dayText(day);
    for (const { ID: fkChild, fkClass, fkCentre } of attending) {
      // Child 1 is absent on indexes 1, 5, 9, 13 and 17 of last month, child 2 one day later each
      // time. No two children are away on the same day, and on index 0 all are present.
      const absent = index % 4 === fkChild;
      const at = (clock: string) => `${date} ${clock}:00`;
      records.attendance.push({
        fkChild,
        fkClass,
        status: absent ? 'absent' : 'present',
        remarks: '',
        date,
        time: at('08:30'),
      });
      // An absent child keeps the attendance row but gets no check-ins and no health checks.
      if (absent) continue;
      // Runs from 10 to 29, so it has two digits without padding. Index 3 and child 1 give 22 % 20
      // = 2, hence 08:12 and 17:12.
      const minutes = String(10 + ((index * 7 + fkChild) % 20));
      const common = {
        fkChild,
        fkCentre: fkCentre!,
        date,
        remarks: '',
        status: 'verified',
        source: 'qr_code',
        createdBy: MEI.user,
        droppedBy: MEI.parent,
        guardianID: null,
        onLeave: false,
      };
      records.checkIns.push({ ...common, type: 'check_in', time: at(`08:${minutes}`) });
      records.checkIns.push({ ...common, type: 'check_out', time: at(`17:${minutes}`) });

      // Indexes 3, 10 and 17 give a cough, 5 and 16 a rash. Where both rules meet, as on index 38,
      // the cough wins.
      const ill = index % 7 === 3 ? 'cough' : index % 11 === 5 ? 'rash' : 'well';
      const check = { fkChild, date: at('00:00'), healthTypes: ill, remarks: remarks[ill] };
      records.healthChecks.push({ ...check, value: ill === 'cough' ? 37.6 : 36.4, time: at('09:00') });
      // The later `healthTypes` overrides the one spread from `check`, while the remarks stay
      // those of the morning.
      records.healthChecks.push({ ...check, healthTypes: 'others', value: 37.5, time: at('13:30') });
    }
  });
  // Ids count from 1 within each list and also serve as keys. The names in `records` are the names
  // in `data`, so a new list added above is stored without further code.
  for (const [name, list] of Object.entries(records)) {
    data[name] = Object.fromEntries(list.map((record, index) => [index + 1, { ID: index + 1, ...record }]));
  }

  // What becomes of a new check-in: "verified", "pending" or "declined".
  data.newCheckInStatus = 'verified';
  // Only codes that stand here as "valid" are.
  data.centreCodes = {
    [centreCode(12)]: 'valid',
    [centreCode(15)]: 'valid',
    [centreCode(99)]: 'valid',
    [centreCode(12, 'old')]: 'expired',
  };
  // Adds to an object that is already there, so `data.categories` must be set before this seed
  // runs.
  data.categories.health_check_type = {
    well: 'Fit and well',
    cough: 'Cough',
    rash: 'Rash',
    runny_nose: 'Runny nose',
    mouth_ulcer: 'Mouth ulcer',
  };
  const none = { medicalConditions: [], medicalConditionRemarks: '' };
  // Keyed by child id. Only child 1 has details; for the others the lookup gives nothing.
  data.healthInfo = {
    1: {
      immunizations: {
        isImmunized: true,
        immunizationDetails: [{ disease: 'measles', exists: true, remarks: '' }],
      },
      physicalConditions: {
        medicalConditions: [{ disease: 'asthma', exists: true, remarks: 'Inhaler in the bag' }],
        medicalConditionRemarks: '',
      },
      nonFoodAllergies: none,
      foodAllergies: {
        medicalConditions: [{ disease: 'peanuts', exists: true, remarks: '' }],
        medicalConditionRemarks: '',
      },
    },
  };
}
