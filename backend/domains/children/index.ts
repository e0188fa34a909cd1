/*
 * Describes children in GraphQL together with their centre, level, class and relations. A stored
 * child holds only ids such as `fkClass` and `fkLevel`; the resolvers turn these into nested
 * objects by looking them up in the fixed lists from `family`. `childByID` picks from the caller's
 * own children, and the field resolvers then build on the child they are given. The check-in
 * domain adds further fields to the same `Child` type.
 */
import { presignedURL } from '../../core/presign';
import { listOf } from '../../core/query';
import type { Caller, Child, Domain } from '../../core/types';
import { centres, classes, levels } from '../../family';
import { childServices } from './services';
import { childrenOf, relationsOfChild } from './relations';

/**
 * Fields marked with "!" bind the resolvers: `childRelations`, for instance, has to give a list
 * even when it is empty, since a null there would spread to the whole child.
 */
const typeDefs = `
  type Centre { ID: Int!, label: String, code: String, payNowEmail: String, pimCentre: PimCentre, school: School }
  type PimCentre { ID: Int! }
  type Level { ID: Int!, label: String }
  type Program { from: Datetime, to: Datetime, label: String }
  type Class { ID: Int!, label: String, description: String, fkLevel: Int, fkCentre: Int, centre: Centre,
    classTeachers: ClassTeacherList }
  type ClassTeacherList { totalCount: Int, data: [ClassTeacher!] }
  type ClassTeacher { user: User }
  type ChildLevel { ID: Int!, fkCentre: Int!, fkLevel: Int!, centre: Centre, level: Level }
  type ChildClass { ID: Int!, fkClass: Int, from: Datetime, to: Datetime, program: Program, class: Class }
  type ChildClassList { data: [ChildClass!] }
  type EnrolmentStatus { status: String!, label: String }
  type Role { ID: Int, name: String!, label: String, isStaff: Boolean }
  type ChildAttribute { fkChild: Int, fkSchool: Int }
  type ChildAttributeList { totalCount: Int, data: [ChildAttribute!] }
  type ChildRelation { ID: Int!, fkRelation: Int, type: String, role: Role!, child: Child!, user: User, parent: Parent }
  type ChildRelationList { totalCount: Int, data: [ChildRelation!]! }
  type Child {
    ID: Int!, firstname: String, lastname: String, gender: String, race: String, nationality: String
    dateOfBirth: String, imageKey: String, imageKeyPresignedURL: String, birthCertificate: String
    childAttributes: ChildAttributeList
    childClasses: ChildClassList
    currentLevel: ChildLevel, upcomingLevel: ChildLevel, childLevelAt(time: Datetime): ChildLevel
    currentClass: ChildClass, upcomingClass: ChildClass, childClassAt(time: Datetime): ChildClass
    enrolmentDate: Datetime, enrolmentStatus: EnrolmentStatus!
    childRelations: ChildRelationList!
  }
  type Query { childByID(IDChild: Int!): Child }
`;

/**
 * Holds only the labels that capitalising the status would not produce.
 */
const statusLabels: Record<string, string> = { temporary_withdrawn: 'Temporarily withdrawn' };

/**
 * Gives undefined for a null id or one without a match, which a nullable GraphQL field answers as
 * null.
 */
const byId = <T extends { ID: number }>(all: T[], id: number | null) => all.find(({ ID }) => ID === id);

/**
 * No row is stored for a child's class, so its id is made from both ids: child 2 in class 7
 * becomes 207. The ids stay distinct as long as class ids are below 100. A child without a class
 * gives null, not an object with empty fields.
 */
const classOf = (child: Child, fkClass: number | null) =>
  fkClass
    ? { ID: child.ID * 100 + fkClass, fkClass, from: child.enrolmentDate, class: byId(classes, fkClass) }
    : null;

/**
 * Makes its id in the same way as `classOf`. The centre is passed in separately because a child's
 * upcoming centre may differ from the present one.
 */
const levelOf = (child: Child, fkLevel: number | null, fkCentre: number | null) =>
  fkLevel
    ? {
        ID: child.ID * 100 + fkLevel,
        fkLevel,
        fkCentre,
        centre: byId(centres, fkCentre),
        level: byId(levels, fkLevel),
      }
    : null;

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      // Searching only the caller's children gives null both for an unknown id and for another
      // family's child.
      childByID: (_: unknown, { IDChild }: any, caller: Caller) =>
        childrenOf(caller).find(({ ID }) => ID === IDChild),
    },
    Child: {
      // The address is built from the origin of the current request, so it is made when asked for
      // and not stored with the child.
      imageKeyPresignedURL: ({ imageKey }: Child, _: unknown, { origin }: Caller) =>
        presignedURL(origin, imageKey),
      // The row is made up on the spot: each child belongs to the one school in `data`.
      childAttributes: ({ ID }: Child, _: unknown, { data }: Caller) =>
        listOf([{ fkChild: ID, fkSchool: data.school.ID }]),
      // `filter(Boolean)` removes the null of a child without a class. The list is then empty,
      // where a null entry would break the `ChildClass!` of the schema.
      childClasses: (child: Child) => listOf([classOf(child, child.fkClass)].filter(Boolean)),
      currentLevel: (child: Child) => levelOf(child, child.fkLevel, child.fkCentre),
      childLevelAt: (child: Child) => levelOf(child, child.fkLevel, child.fkCentre),
      // Level and centre both come from the upcoming fields; mixing in the present centre would
      // describe a place that the child is about to leave.
      upcomingLevel: (child: Child) => levelOf(child, child.upcomingLevel, child.upcomingCentre),
      currentClass: (child: Child) => classOf(child, child.fkClass),
      childClassAt: (child: Child) => classOf(child, child.fkClass),
      upcomingClass: (child: Child) => classOf(child, child.upcomingClass),
      // "temporary_withdrawn" is found in the table and becomes "Temporarily withdrawn"; a status
      // such as "enrolled" is not, and becomes "Enrolled".
      enrolmentStatus: ({ enrolmentStatus: status }: Child) => ({
        status,
        label: statusLabels[status] ?? status.charAt(0).toUpperCase() + status.slice(1),
      }),
      // Lists all people tied to the child, not just the caller.
      childRelations: (child: Child, _: unknown, { data }: Caller) => listOf(relationsOfChild(data, child)),
    },
    Class: {
      // Resolved only when asked for, from the class's own `fkCentre`, whereas `levelOf` puts the
      // centre in straight away.
      centre: ({ fkCentre }: any) => byId(centres, fkCentre),
      classTeachers: () => listOf([]),
    },
    Centre: { school: (_: unknown, _args: unknown, { data }: Caller) => data.school },
  },
  routes: childServices,
};
export default domain;
