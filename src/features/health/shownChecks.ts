/*
 * Decides which health checks are worth showing and puts the school's descriptions to them. With
 * only "fever" among the codes, "fever,xyz" keeps one description, and "xyz" alone drops the
 * check.
 */
import type { HealthCheck } from './healthDays';
import type { ConfigCode } from '../../core/types';
import type { ChildHealthRecord } from './types';

const OTHERS = 'others';

/**
 * True for a check without any healthTypes too; only the exact text "others" doesn't count. Null
 * records give false.
 */
export const hasHealthRecord = ({ HealthCheckRecords }: ChildHealthRecord) =>
  !!HealthCheckRecords?.some(({ healthTypes }) => healthTypes !== OTHERS);

/** The checks that found something the school has a name for, each with those names. */
export const shownChecks = <Check extends Pick<HealthCheck, 'healthTypes'>>(
  checks: Check[],
  codes: ConfigCode[],
) =>
  checks
    .filter(({ healthTypes }) => healthTypes !== OTHERS)
    .map(check => ({
      ...check,
      descriptions: String(check.healthTypes ?? '')
        .split(',')
        .flatMap(type => codes.find(({ label }) => label === type)?.description ?? []),
    }))
    .filter(({ descriptions }) => descriptions.length);
