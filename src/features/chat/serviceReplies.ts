/*
 * Turns chat replies with snake_case fields into the feature's own types. The field lists here
 * steer a shared mapper, and nested lists are mapped record by record.
 */
import { retrieveObjectMapper } from '../../core/mapping';
import type { ChatParticipant, PimCentreGetInTouchConfig, UserSendbird } from './types';

/**
 * An entry "new:old" renames, so first_name arrives as firstname.
 */
const user = ['ID:id', 'firstname:first_name', 'lastname:last_name', 'sendbirdID:send_bird_id'];
const category = ['id', 'name', 'ordering', 'mapped_to', 'touch_level', 'is_shown'];
const subCategory = ['id', 'name', 'is_shown', 'ordering'];

/**
 * The sub-categories are taken out first, so the raw list isn't in what the mapper gets. A missing
 * list stays undefined.
 */
export const modifyConfigResponse = (body: any = {}): PimCentreGetInTouchConfig => ({
  ...retrieveObjectMapper(body, ['centre_name', 'centre_code', 'parent_interaction']),
  pimCentreCategory: body.pim_centre_category?.map(({ pim_centre_sub_category: inner, ...each }: any) => ({
    ...retrieveObjectMapper(each, category),
    pimCentreSubCategory: inner?.map((one: any) => retrieveObjectMapper(one, subCategory)),
  })),
});

export const mapSendbirdUser = (body: any = {}): UserSendbird => retrieveObjectMapper(body, user);

/** The service writes "no role" as a record without fields. */
const roleOf = (role: any) =>
  role && Object.keys(role).length ? retrieveObjectMapper(role, ['ID:id', 'label', 'name']) : undefined;

/**
 * Unlike the categories, a missing user list becomes an empty one.
 */
export const mapChatParticipants = (body: any = {}): { classID?: number; user: ChatParticipant[] } => ({
  classID: body.class_id,
  user: (body.user ?? []).map((each: any) => ({
    ...retrieveObjectMapper(each, [...user, 'email']),
    role: roleOf(each.role),
  })),
});
