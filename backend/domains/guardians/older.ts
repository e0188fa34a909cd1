/*
 * Serves an earlier set of operations on guardians and authorised persons, which the guardians
 * Domain merges with its own. The guardian half changes the same records through the same helpers
 * as the newer operations. Authorised persons have a table of their own, where each entry lists
 * the children it is for; that list alone decides which callers find the entry, so taking a child
 * off it is how access ends.
 */
import { refusal } from '../../core/auth';
import { listOf, nextId } from '../../core/query';
import type { Caller, Domain, Person } from '../../core/types';
import { childrenOf, ownChildren, parentOf, relationsOfPerson } from '../children/relations';
import { addGuardian, byNumber, guardianOf, relink, type GuardianRecord } from './records';

/** What the app can still ask for, though none of its screens does. */
const typeDefs = `
  type Parent {
    birthdate: String, gender: String, active: Boolean, createdAt: Datetime, updatedAt: Datetime
    guardianAccess: String, childRelations(filter: ParentRelationFilter): ChildRelationList
  }
  input ParentRelationFilter { isGuardian: Boolean }
  type GuardianListEntry { ID: Int!, imageKey: String, parent: Parent }
  type GuardianListEntryList { totalCount: Int, data: [GuardianListEntry!] }

  input ChildGuardianDTO {
    childIDs: [Int!]!, firstname: String!, lastname: String!, email: String!, mobilePhone: String!
    mobilePhoneCountryCode: String!, identificationNo: String!, access: String!, relation: String
    imageKey: String, documents: [DocumentUpload!]
  }
  input GuardianUpdateDTO {
    parentId: Int!, childIDs: [Int!]!, relation: String!, identificationNo: String!, access: String!
  }

  type ChildAuthorisedPersonal { ID: Int!, fkChild: Int, child: Child }
  type ChildAuthorisedPersonalList { data: [ChildAuthorisedPersonal!] }
  type AuthorisedPersonal {
    ID: Int!, firstname: String, lastname: String, email: String, phone: String, countryCode: String
    validFrom: Datetime, validTo: Datetime, identificationNo: String
    childAuthorisedPersonals: ChildAuthorisedPersonalList
  }
  type AuthorisedPersonalList { totalCount: Int, data: [AuthorisedPersonal!] }
  input AuthorisedPersonalDTO {
    firstname: String!, lastname: String!, countryCode: String!, phone: NullString, email: String!
    identificationNo: String!, validFrom: NullTime, validTo: NullTime
  }
  input AuthorisedPersonalUpdate {
    firstname: String, lastname: String, countryCode: String, phone: NullString, email: String
    identificationNo: String, validFrom: NullTime, validTo: NullTime, active: Boolean
  }

  type Query {
    findAllGuardian: GuardianListEntryList
    findAllAuthorisedPersonal: AuthorisedPersonalList
  }
  type Mutation {
    addChildGuardian(IDSchool: Int!, createData: ChildGuardianDTO!): Guardian
    assignChildGuardian(guardianUpdateDto: GuardianUpdateDTO!): Guardian
    updateChildGuardian(ID: Int!, firstname: String, lastname: String, email: String, mobilePhone: String): Guardian
    removeChildGuardian(IDGuardian: Int!): Boolean
    addAuthorisedPersonal(IDChilds: [Int!]!, createData: AuthorisedPersonalDTO!): AuthorisedPersonal
    updateAuthorisedPersonal(
      IDAuthorisedPersonal: Int!, IDChilds: [Int!]!, authorisedPersonalUpdate: AuthorisedPersonalUpdate!
    ): AuthorisedPersonal
  }
`;

interface AuthorisedPerson {
  ID: number;
  /**
   * Ids of the children this person is authorised for. The list must not be empty if any caller is
   * to find the record.
   */
  children: number[];
  [field: string]: unknown;
}

declare module '../../core/types' {
  interface Data {
    authorisedPersons: Record<string, AuthorisedPerson>;
  }
}

/**
 * Turns plain ids into the list that addGuardian and relink take, with one relation for all: [1,
 * 2] and 'aunt' give two entries, both 'aunt'. The default covers a relation left out, not one
 * sent as null.
 */
const linked = (childIDs: number[], relation = '') => childIDs.map(childID => ({ childID, relation }));

/** Other people with a tie to one of the caller's children who didn't apply for the place. */
const otherPeople = (caller: Caller): Person[] => {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  // The filter runs over people and not over ties, so someone tied to two of the caller's children
  // is listed once. Most lookups may find no tie for a child, hence the optional access.
  return Object.values(caller.data.people).filter(({ children }) =>
    mine.some(id => children[id]?.type === 'other'),
  );
};

/**
 * One child in common is enough to find a person, and the record comes back whole, with children
 * the caller may not have.
 */
const authorisedOf = (caller: Caller) => {
  const mine = childrenOf(caller).map(({ ID }) => ID);
  return Object.values(caller.data.authorisedPersons).filter(({ children }) =>
    children.some(id => mine.includes(id)),
  );
};

export const older: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      findAllGuardian: (_: unknown, _args: unknown, caller: Caller) =>
        listOf(otherPeople(caller).map(person => ({ ...person, parent: parentOf(person) }))),
      findAllAuthorisedPersonal: (_: unknown, _args: unknown, caller: Caller) => listOf(authorisedOf(caller)),
    },
    Mutation: {
      addChildGuardian: (_: unknown, { createData }: any, caller: Caller) => {
        // Takes apart what doesn't belong in the guardian's own fields: the ids and relation
        // become links, and imageKey is stored as profilePhotoKey. Only what is left in info is
        // passed on under its own name.
        const { childIDs, relation, access, imageKey, documents, ...info } = createData;
        const photo = { profilePhotoKey: imageKey ?? '' };
        return addGuardian(caller, { ...info, ...photo }, linked(childIDs, relation));
      },
      assignChildGuardian: (_: unknown, { guardianUpdateDto }: any, caller: Caller) => {
        const { childIDs, relation, identificationNo } = guardianUpdateDto;
        // The search covers all guardians, not just the caller's, so one whom another parent added
        // can be linked by identity number.
        const guardian = byNumber(caller.data, identificationNo);
        if (!guardian) throw refusal('Guardian is not found');
        // childIDs is the full list for the caller's children, so leaving one out unlinks it.
        relink(caller, guardian, linked(childIDs, relation));
        return guardian;
      },
      // Arguments left out of the request aren't in info, so their stored values stay.
      updateChildGuardian: (_: unknown, { ID, ...info }: any, caller: Caller): GuardianRecord =>
        Object.assign(guardianOf(caller, ID), info),
      removeChildGuardian: (_: unknown, { IDGuardian }: any, caller: Caller) => {
        // An empty list drops the links to the caller's children. The record itself stays, since
        // other parents may have links to the same guardian.
        relink(caller, guardianOf(caller, IDGuardian), []);
        return true;
      },
      addAuthorisedPersonal: (_: unknown, { IDChilds, createData }: any, caller: Caller) => {
        const children = ownChildren(caller, IDChilds).map(({ ID }) => ID);
        // A person without children would be found by no caller, not even the one who added them,
        // so none is stored.
        if (!children.length) throw refusal('childNotFound');
        const ID = nextId(caller.data.authorisedPersons);
        // ID and children come after the spread, so nothing in createData can replace them.
        return (caller.data.authorisedPersons[ID] = { ...createData, ID, children });
      },
      updateAuthorisedPersonal: (_: unknown, request: any, caller: Caller) => {
        // The search is among the caller's own authorised persons, so someone else's gives the
        // same refusal as an unknown ID.
        const person = authorisedOf(caller).find(({ ID }) => ID === request.IDAuthorisedPersonal);
        if (!person) throw refusal('Authorised person is not found');
        // active is taken out because it isn't stored as a field; it only steers the step below.
        const { active, ...fields } = request.authorisedPersonalUpdate;
        Object.assign(person, fields);
        // False withdraws the person from the children named and no others: [1, 2] without [1]
        // leaves [2]. Once the list is empty authorisedOf no longer finds the person, though the
        // record remains in the table. A missing or true value leaves the list as it is.
        if (active === false) person.children = person.children.filter(id => !request.IDChilds.includes(id));
        return person;
      },
    },
    Parent: {
      active: () => true,
      guardianAccess: () => 'all_access',
      // The ID here is the parent's, which is the user's id plus 1000, so 1101 looks up person
      // 101. This has to agree with the ids that parentOf gives.
      childRelations: ({ ID }: Person, _: unknown, { data }: Caller) =>
        listOf(relationsOfPerson(data, data.people[ID - 1000])),
    },
    AuthorisedPersonal: {
      // The ties aren't stored as records, so their IDs are made up from both sides: person 3 and
      // child 2 give 3002. They stay distinct as long as child ids are below 1000.
      childAuthorisedPersonals: ({ ID, children }: AuthorisedPerson, _: unknown, { data }: Caller) =>
        listOf(children.map(id => ({ ID: ID * 1000 + id, fkChild: id, child: data.children[id] }))),
    },
  },
};
