import { requestBaseUser, SERVICE_ENDPOINT_USER } from '../endpoints';
import { transformStaffUserData } from '../replies';
import type { StaffUser } from '../types';

/** The names behind the ids of users; without ids nobody is asked. */
export async function fetchStaffUsers(user_ids: number[]): Promise<StaffUser[]> {
  if (!user_ids.length) return [];
  const { data } = await requestBaseUser().post(SERVICE_ENDPOINT_USER.FETCH_ALL_STAFF_USERS, { user_ids });
  return transformStaffUserData(data);
}
