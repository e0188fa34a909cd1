import { Config } from '../../core/config';

export interface Pictured {
  imageKey?: string | null;
  imageKeyPresignedURL?: string | null;
}

/** The address of a stored picture; one that is an address already stays as it is. */
export const pictureOf = (key?: string | null): string | undefined =>
  !key || key.includes('http') ? key || undefined : `${Config.CLOUD_FRONT_URL}/${key}`;

/** The address of a person's photo, if there is one. */
export const photoOf = (person?: Pictured | null): string | undefined =>
  person?.imageKeyPresignedURL || pictureOf(person?.imageKey);
