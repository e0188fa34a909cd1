import coerce from 'semver/functions/coerce';

/** "2.3" and "2.3.1-beta" as "2.3.0" and "2.3.1"; empty when the text is no version. */
export const threePartVersion = (version: string): string => coerce(version)?.version ?? '';
