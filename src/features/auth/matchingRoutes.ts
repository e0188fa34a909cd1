import { Config } from '../../core/config';

const literal = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Web addresses that the app opens itself, each with the route that shows them. */
const matchingRoutes = [
  {
    pattern: new RegExp(
      `^https://(parent\\.(dev([1-9]|1[0-9]|20|[a-z]*)\\.)?${literal(Config.PORTAL_DOMAIN)}` +
        `|${literal(Config.ENRICHMENT_HOST)})/enrichment.*$`,
    ),
    route: 'Enrichment' as const,
  },
];

export const isMatchingRoute = (address?: string | null) =>
  matchingRoutes.find(({ pattern }) => pattern.test(address ?? '')) ?? null;
