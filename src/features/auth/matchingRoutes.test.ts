/*
 * Checks which addresses are matched to the Enrichment route, with hosts built from Config so that
 * the rows follow its values.
 */
import { Config } from '../../core/config';
import { isMatchingRoute } from './matchingRoutes';

const domain = Config.PORTAL_DOMAIN;

// The dev rows walk the number range: 7 matches, while 0 and 21 lie outside 1 to 20. Swapping the
// domain's first dot for an x shows that dots are matched literally.
test.each([
  [`https://parent.${domain}/enrichment`, true],
  [`https://parent.dev7.${domain}/enrichment/classes?x=1`, true],
  [`https://parent.dev.${domain}/enrichment`, true],
  [`https://${Config.ENRICHMENT_HOST}/enrichments`, true],
  [`https://parent.dev0.${domain}/enrichment`, false],
  [`https://parent.dev21.${domain}/enrichment`, false],
  [`https://parent.dev7a.${domain}/enrichment`, false],
  [`https://parent.devA.${domain}/enrichment`, false],
  [`http://parent.${domain}/enrichment`, false],
  [`https://parent.${domain}/fees`, false],
  [`https://evil.parent.${domain}/enrichment`, false],
  [`https://parent.${domain.replace('.', 'x')}/enrichment`, false],
  [undefined, false],
])('%s opens the enrichment page: %s', (address, matches) => {
  expect(isMatchingRoute(address)?.route).toBe(matches ? 'Enrichment' : undefined);
});
