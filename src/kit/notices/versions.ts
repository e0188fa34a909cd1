type Version = [major: number, minor: number, patch: number];

/** The first number of up to three parts in a text ("release-2.3.4-beta" is 2.3.4); nothing when there is none. */
export function readVersion(text?: string | null): Version | undefined {
  const parts = /\d+(\.\d+){0,2}/
    .exec(text ?? '')?.[0]
    .split('.')
    .map(Number);
  return parts && [parts[0], parts[1] ?? 0, parts[2] ?? 0];
}

export const isLower = (one?: Version, other?: Version) => {
  if (!one || !other) return false;
  const at = one.findIndex((part, index) => part !== other[index]);
  return at >= 0 && one[at] < other[at];
};

/** An update is forced only on a version below both. */
export function mustUpdate(installed: string, latest?: string | null, minimum?: string | null) {
  const version = readVersion(installed);
  return isLower(version, readVersion(latest)) && isLower(version, readVersion(minimum));
}
