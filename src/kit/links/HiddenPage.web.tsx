import type { HiddenPageProps } from './HiddenPage';

/** A browser lets no page look into another site's: the card keeps the link. */
export default function HiddenPage(_: HiddenPageProps) {
  return null;
}
