/*
 * Gives the shape of the signed-in user's record, with the roles, school access, children and
 * parent details that hang from it.
 */
import type { ChildRelation, Known, Listed } from '../../core/types';

interface Labelled {
  ID?: number;
  label?: string | null;
}

interface School {
  ID?: number;
  name?: string | null;
}

/** The signed-in parent. */
export type MeRecord = { ID: number } & Known<{
  omnigateUID: string;
  firstname: string;
  lastname: string;
  email: string;
  pimUserSendbirdsByFkUser: Listed<{ sendbirdID: string }>;
  userRoleRelations: Listed<Known<{ ID: number; role: Labelled & { isStaff?: boolean | null } }>>;
  birthdate: string;
  gender: string;
  homePhone: string;
  mobilePhone: string;
  imageKey: string;
  /**
   * A presigned URL expires, so it is no lasting address for the picture.
   */
  imageKeyPresignedURL: string;
  mobilePhoneCountryCode: string;
  userAccessControls: Listed<
    Known<{
      /**
       * The school can be named here by its bare id, by `school` and through `centre`.
       */
      fkSchool: number;
      school: School & Known<{ postcode: string; address: string }>;
      centre: Labelled & { school?: School | null };
      class: Labelled;
    }>
  >;
  childRelations: Listed<ChildRelation>;
  /**
   * This ID belongs to the parent record and is separate from the user's `ID` at the top.
   */
  parent: { ID: number } & Known<{
    firstname: string;
    lastname: string;
    mobilePhone: string;
    email: string;
    mobilePhoneCountryCode: string;
    /** "pending" while the pictures of the identity card are still to come. */
    nricStatus: string;
    identificationNo: string;
  }>;
  registrationParent: { registrations?: Listed<{ state: string }> | null };
}>;
