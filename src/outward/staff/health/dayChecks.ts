import type { HealthObservationType } from './healthForm';

export interface HealthCheck {
  ID: number | string;
  time?: string | null;
  /** The keys of the observations, joined by commas. */
  healthTypes?: string | null;
  remarks?: string | null;
}

/** The checks that say something, each with its observations in words. */
export const describeChecks = (
  checks: readonly HealthCheck[] | null | undefined,
  types: readonly HealthObservationType[] | null | undefined,
) =>
  (checks ?? [])
    .filter(({ healthTypes, remarks }) => healthTypes !== 'others' || remarks)
    .map(check => ({
      ...check,
      labels: (check.healthTypes ?? '')
        .split(',')
        .flatMap(key => types?.find(type => type.key === key)?.value ?? []),
    }))
    .filter(({ labels, remarks }) => labels.length > 0 || remarks);
