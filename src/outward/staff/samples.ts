/*
 * Builds sample children, guardians, a teacher and pick lists with fixed names and clock times,
 * but dated today. Each child's attendance comes from check, so a child who has arrived carries a
 * record in the same form that other callers of check get. The children's dates are set once, when
 * the module loads.
 */
import { KitConstants } from '../../core/constants/kit';
import { now } from '../../core/dates';
import type { CheckInOut, TemperatureChild } from './types';

/** For the gallery: four children as they stand on a day at the door. */

const todayAt = (time: string) => `${now().format('YYYY-MM-DD')} ${time}`;

/**
 * more is spread last, so it can replace any field, even time; a time given there must include its
 * own date.
 */
export const check = (type: 'check_in' | 'check_out', time: string, more?: CheckInOut): CheckInOut => ({
  type,
  time: todayAt(time),
  status: KitConstants.VERIFIED,
  source: 'qr_code',
  ...more,
});

/**
 * isHere follows from the arrival time unless given: Ann with 08:15:30 is present, Cai without one
 * is not, and Dan's explicit true makes him present with no record.
 */
const child = (ID: number, name: string, checkIn?: string, isHere = !!checkIn) => {
  const [firstname, lastname] = name.split(' ');
  return {
    ID,
    firstname,
    lastname,
    imageKey: '',
    imageKeyPresignedURL: '',
    childClassAt: { class: { label: ID % 2 ? 'Kindergarten 1' : 'Nursery 2' } },
    currentLevel: { fkCentre: 12 },
    checkInOuts: { data: checkIn ? [check('check_in', checkIn)] : [] },
    currentChildInCentre: isHere,
  } satisfies TemperatureChild & { currentLevel: object };
};

export const ann = child(1, 'Ann Lim', '08:15:30');
export const ben = child(2, 'Ben Tan', '09:00:00');
export const cai = child(3, 'Cai Ong');
export const dan = child(4, 'Dan Koh', undefined, true);
export const children = [ann, ben, cai, dan];

/**
 * Keyed by child ID; 3 and 4 have no entry, so a lookup for them gives undefined although the type
 * doesn't say so.
 */
export const guardians: Record<number, { ID: number; firstname: string; lastname: string }[]> = {
  1: [
    { ID: 101, firstname: 'Joanne', lastname: 'Lim' },
    { ID: 102, firstname: 'Anna', lastname: 'Lim' },
  ],
  2: [{ ID: 103, firstname: 'Siti', lastname: 'Tan' }],
};

export const teacher = { ID: 7, firstname: 'Grace', lastname: 'Lee' };

/** The same widget, given that child. */
export const forEachChild = { 'For Ann': ann, 'For Ben': ben };

const choices = (names: string[]) => names.map((name, at) => ({ id: at + 1, name }));

export const absentReasons = choices(['Sick', 'Holiday', 'Family matters', 'Appointment', 'Others']);
export const injuryTypes = choices(['Bruise', 'Cut', 'Scratch', 'Bump', 'Burn', 'Sprain', 'Bite']);
