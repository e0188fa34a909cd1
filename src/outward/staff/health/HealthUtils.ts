import { getFullName } from '../../Utils';
import type { Named } from '../types';

/** A stored injury. Without both coordinates it has no place on the figure. */
export interface InjuryRecord {
  pointX?: string | null;
  pointY?: string | null;
  time?: string | null;
  remarks?: string | null;
  healthCheckType?: { ID?: number; description?: string | null } | null;
  /** Who reported it, or the bare id. */
  user?: (Named & { ID?: number }) | number | string | null;
}

/** In per cent of the figure's side. */
export interface InjuryPoint {
  top: string;
  left: string;
}

export interface InjuryInfo {
  point: InjuryPoint;
  injuryType: string;
  remarks: string;
  reportedAt: string;
  reportedBy?: number | string;
  reporterName?: string;
  injuryTypeId?: number | string;
  newInjury?: true;
}

export function getInjuryInfo(injury: InjuryRecord): InjuryInfo {
  const { user, healthCheckType } = injury;
  const person = typeof user === 'object' ? user : undefined;
  return {
    point: { top: injury.pointY ?? '', left: injury.pointX ?? '' },
    injuryType: healthCheckType?.description ?? '',
    remarks: injury.remarks ?? '',
    reportedAt: injury.time ?? '',
    reportedBy: person?.ID ?? (typeof user === 'object' ? undefined : user),
    reporterName: getFullName(person?.firstname, person?.lastname),
    injuryTypeId: healthCheckType?.ID,
  };
}

/** A tap in per cent of the figure's side: both ways of one length, since the figure is square. */
export const pointOf = (x: number, y: number, side: number): InjuryPoint => ({
  top: `${(y / side) * 100}%`,
  left: `${(x / side) * 100}%`,
});
