import { checkIfJson } from '../../core/text';

/** The text in the second part of a centre's code; undefined when the code is of some other make. */
function textInside(code: string): string | undefined {
  try {
    const base64 = code.split('.')[1].replace(/-/g, '+').replace(/_/g, '/');
    const text = checkIfJson(atob(base64));
    return typeof text === 'string' ? text : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Reads the code that a centre shows at its door: `x.BASE64.y`, with "a,b,CENTRE" as JSON text inside. Undefined for
 * any other code; a centre's code may still lack the centre, and whether it has expired only the backend knows.
 */
export function readCentreCode(code: string): { centreID?: number } | undefined {
  const text = textInside(code);
  if (text === undefined) return undefined;
  const centreID = parseInt(text.split(',')[2], 10);
  return { centreID: centreID > 0 ? centreID : undefined };
}
