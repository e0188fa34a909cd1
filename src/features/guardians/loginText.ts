import { brandOfSchool, brands } from '../../../brands';
import { joinNames } from '../../core/text';
import type { ChildRelation } from '../../core/types';

/** What the success page says, and what can be shared from it. Lives in the route's parameters alone. */
export interface SuccessParam {
  isResetPassword?: boolean;
  identificationNo?: string;
  password?: string;
  relatedChild?: Pick<ChildRelation['child'], 'firstname' | 'lastname'>[];
  title?: string;
  subTitle?: string;
}

/** "Ann Tan, Ben Tan and Cai Tan" */
const namesOf = (children: NonNullable<SuccessParam['relatedChild']>) =>
  children
    .map(({ firstname, lastname }) => joinNames(firstname, lastname).replace(/,/g, ''))
    .join(', ')
    .replace(/,(?=[^,]*$)/, ' and');

/** What a guardian needs to sign in to the app of the guardians. */
export function loginText(
  { isResetPassword, identificationNo = '', password = '', relatedChild = [] }: SuccessParam,
  appLink: string,
  schoolId: number | false | null,
): string {
  const login = `Login ID: ${identificationNo} Password: ${password}`;
  const { guardianApp } = brandOfSchool(Number(schoolId)) ?? brands.PVE;
  return isResetPassword
    ? `Your password has been reset. You can login to the Guardian App using these details: ${login}. ` +
        `Please download ${guardianApp} Guardian App to access the check-in / out for my child/children: ${appLink}`
    : `You have been registered as Guardian for ${namesOf(relatedChild)}. ` +
        `Download Guardian App to check-in / check-out: ${appLink}. You can login using these details: ${login}`;
}
