/*
 * Signs people in and answers who the caller is. login turns credentials into a token and is the
 * only open query here, while loginEP issues a token to a caller who is already known. The query
 * me returns the stored person, and the User resolvers then derive from it the fields that are not
 * stored in the schema's form. Children and access both come from relationsOfPerson, so the two
 * agree.
 */
import { issueToken, signIn } from '../../core/auth';
import { presignedURL } from '../../core/presign';
import { listOf } from '../../core/query';
import type { Caller, Data, Domain, Person } from '../../core/types';
import { centres, classes } from '../../family';
import { parentOf, relationsOfPerson } from '../children/relations';

const typeDefs = `
  type UserSendbird { sendbirdID: String }
  type UserSendbirdList { data: [UserSendbird!] }
  type UserRoleRelation { ID: Int!, role: Role }
  type UserRoleRelationList { data: [UserRoleRelation!] }
  type UserAccessControl { fkSchool: Int, school: School, centre: Centre, class: Class }
  type UserAccessControlList { data: [UserAccessControl!] }
  type Registration { state: String }
  type RegistrationList { data: [Registration!] }
  type RegistrationParent { registrations: RegistrationList }
  type StaffName { displayName: String }
  type StaffNameList { data: [StaffName!] }
  type Parent {
    ID: Int!, firstname: String, lastname: String, email: String, mobilePhone: String
    mobilePhoneCountryCode: String, nricStatus: String, identificationNo: String, nationality: String
    race: String, monthlyIncome: String, highestQualification: String, maritalStatus: String
  }
  type User {
    ID: Int!, omnigateUID: String, firstname: String, lastname: String, email: String
    pimUserSendbirdsByFkUser: UserSendbirdList
    userRoleRelations: UserRoleRelationList
    birthdate: String, gender: String, homePhoneCountryCode: String, homePhone: String
    mobilePhoneCountryCode: String, mobilePhone: String
    imageKey: String, imageKeyPresignedURL: String
    userAccessControls: UserAccessControlList
    childRelations: ChildRelationList!
    parent: Parent
    registrationParent: RegistrationParent
    staffsByFkUser: StaffNameList
  }
  type Query {
    me: User
    login(email: String!, password: String!): String
    loginEP: String
  }
`;

/**
 * One entry for each related child, so siblings in one class give two alike. A child who has not
 * started yet has no current centre or class, and the upcoming one is used instead; that happens
 * only for null or undefined. An ID that is not found leaves the field empty.
 */
function accessOf(data: Data, person: Person) {
  const reached = relationsOfPerson(data, person).map(({ child }) => ({
    fkSchool: data.school.ID,
    school: data.school,
    centre: centres.find(({ ID }) => ID === (child.fkCentre ?? child.upcomingCentre)),
    class: classes.find(({ ID }) => ID === (child.fkClass ?? child.upcomingClass)),
  }));
  // A person without children still gets one entry, with the school alone, so the list is never
  // empty.
  return listOf<object>(reached.length ? reached : [{ fkSchool: data.school.ID, school: data.school }]);
}

const domain: Domain = {
  typeDefs,
  open: ['login'],
  resolvers: {
    Query: {
      me: (_: unknown, _args: unknown, { me }: Caller) => me,
      // signIn runs first and its result is what the token is issued for, so if it throws, no
      // token is made.
      login: (_: unknown, credentials: any, { data }: Caller) => issueToken(data, signIn(data, credentials)),
      loginEP: (_: unknown, _args: unknown, { data, me }: Caller) => issueToken(data, me),
    },
    User: {
      // Made for each request that asks for it, because the address depends on the origin the
      // caller used.
      imageKeyPresignedURL: ({ imageKey }: Person, _: unknown, { origin }: Caller) =>
        presignedURL(origin, imageKey),
      // Derived from the ID and not stored: person 101 gets "parent-101".
      pimUserSendbirdsByFkUser: ({ ID }: Person) => listOf([{ sendbirdID: `parent-${ID}` }]),
      // Everybody has the one role of a parent. The relation has no ID of its own and borrows the
      // person's.
      userRoleRelations: ({ ID }: Person) =>
        listOf([{ ID, role: { ID: 5, name: 'parent', label: 'Parent', isStaff: false } }]),
      // No separate code is kept for the home phone, so it shares that of the mobile one.
      homePhoneCountryCode: ({ mobilePhoneCountryCode }: Person) => mobilePhoneCountryCode,
      userAccessControls: (person: Person, _: unknown, { data }: Caller) => accessOf(data, person),
      childRelations: (person: Person, _: unknown, { data }: Caller) =>
        listOf(relationsOfPerson(data, person)),
      parent: parentOf,
      // Registrations are stored as a plain array of states, and the schema wants objects: each
      // state is wrapped as { state }. The array has to exist, though it may be empty.
      registrationParent: ({ registrations }: Person) => ({
        registrations: listOf(registrations.map(state => ({ state }))),
      }),
      // Empty for everyone, in keeping with the role above, which is not a staff one.
      staffsByFkUser: () => listOf([]),
    },
  },
};
export default domain;
