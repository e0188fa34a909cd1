/*
 * Puts the guardian schema and resolvers, with those of the older operations, into one Domain.
 * Most resolvers are thin: they find the guardian through helpers that take the caller, and leave
 * the rules for links and fields to records. Guardians hold storage keys for their pictures, and
 * the Guardian field resolvers turn these into links on request. Pictures of the parents' own
 * identity cards live apart in data.nricDocuments, written by updateParentNricDocs and read by
 * guardianDetailsByNRIC.
 */
import { codeId } from '../../core/codes';
import { presignedURL, uploadInfo } from '../../core/presign';
import { listOf, paged, passes } from '../../core/query';
import type { Caller, Child, Domain } from '../../core/types';
import { parentOf, relationsOfPerson } from '../children/relations';
import { older } from './older';
import {
  addGuardian,
  guardianOf,
  guardiansOfChild,
  linksOf,
  myGuardians,
  REASONS,
  relink,
  updateGuardian,
  verified,
  type GuardianRecord,
} from './records';
import { seedGuardians } from './seed';

const typeDefs = `
  type Code { fkCode: Int }
  type GuardianVerification { ID: Int!, status: String, remark: String, fkReason: Int }
  type Guardian {
    ID: Int!, firstname: String, lastname: String, email: String, mobilePhoneCountryCode: String
    mobilePhone: String, profilePhotoKey: String, profilePhotoKeyPreSignedUrl: String, identificationNo: String
    icFrontImageKey: String, icBackImageKey: String
    icFrontImageKeyPreSignedUrl: String, icBackImageKeyPreSignedUrl: String
    guardianChildRelations: GuardianChildRelationList
    verification(centreID: Int!): GuardianVerification
  }
  type GuardianList { totalCount: Int, data: [Guardian!] }
  type GuardianChildRelation {
    ID: Int!, fkChild: Int, fkGuardian: Int, fkRelation: Int, otherRelation: String, from: Datetime, to: Datetime
    child: Child, code: Code, guardian: Guardian
  }
  type GuardianChildRelationList { data: [GuardianChildRelation!] }
  type Child { guardianChildRelations: GuardianChildRelationList }

  input GuardianFilter { ID: FilterOnField }
  input GuardianInfoDTO {
    firstname: String, lastname: String, mobilePhoneCountryCode: String, mobilePhone: String, email: String
    identificationNo: String, profilePhotoKey: String, icFrontImageKey: String, icBackImageKey: String
  }
  input GuardianInfoUpdateDTO {
    firstname: String, lastname: String, mobilePhoneCountryCode: String, mobilePhone: String, email: String
    identificationNo: String, profilePhotoKey: String, icFrontImageKey: String, icBackImageKey: String
  }
  input GuardianRelationDTO {
    childID: Int!, relation: String!, otherRelationText: String, from: String, to: String
  }
  input AddGuardianDTO { guardianInfo: GuardianInfoDTO!, password: String!, childRelations: [GuardianRelationDTO!] }
  input UpdateGuardianDTO {
    ID: Int!, guardianInfo: GuardianInfoUpdateDTO, childRelations: [GuardianRelationDTO!]
  }
  input FileDTO { filename: String!, mimetype: String!, filesize: Int! }

  type DocumentTypeConfig {
    ID: Int!, code: String, label: String, description: String, uploadAccess: String, listAccess: String
    documentTypeConfigs: DocumentTypeConfigList
  }
  type DocumentTypeConfigList { totalCount: Int, data: [DocumentTypeConfig!] }
  input DocumentTypeConfigFilter { code: FilterOnField }
  type DocumentType { documentTypeConfig: DocumentTypeConfig }
  type DocumentTag { ID: Int!, fkDocumentType: Int, documentType: DocumentType }
  type DocumentTagList { totalCount: Int, data: [DocumentTag!] }
  type GuardianNricDocument {
    ID: Int!, filename: String, label: String, uRL: String, preSignedUrl: String, documentTags: DocumentTagList
  }
  type GuardianNricRelation { child: Child, role: Role }
  type GuardianNricDetails {
    parentId: Int, userId: Int, firstname: String, lastname: String, imageKey: String, imagePreSignedUrl: String
    mobileNumber: String, email: String, nric: String, relation: String, nricStatus: String
    childRelation: [GuardianNricRelation!], access: String, nricDocuments: [GuardianNricDocument!]
  }

  type Query {
    getAllGuardianV2(IDChild: Int, filter: GuardianFilter, pagination: Pagination): GuardianList
    verifyAddGuardian(identificationNo: String!, fullName: String): Guardian
    findAllDocumentTypeConfig(filter: DocumentTypeConfigFilter): DocumentTypeConfigList
    guardianDetailsByNRIC(nric: String!): GuardianNricDetails
  }
  type Mutation {
    addChildGuardianV2(dto: AddGuardianDTO!): Guardian
    updateChildGuardianV2(dto: UpdateGuardianDTO!): Guardian
    removeChildGuardianV2(IDGuardian: Int!, IDChildren: [Int!]): Boolean
    resetGuardianPassword(guardianID: Int!, newPassword: String!): Boolean
    getGuardianNRICUploadURL(file: FileDTO!): UploadInfo
    getChildGuardianPhotoUploadURL(file: FileDTO!): UploadInfo
    updateParentNricDocs(docs: [DocumentUpload!]): Boolean
    saveChildGuardianImageKey(IDUser: Int!, imageKey: String!): User
  }
`;

/**
 * A stored card refers to one of these by ID in its DocumentTypeConfigID, so changing an ID here
 * would cut stored cards off from their type.
 */
const cardTypes = [
  { ID: 11, code: 'guardian_nric_front', label: 'Front of the identity card' },
  { ID: 12, code: 'guardian_nric_back', label: 'Back of the identity card' },
];
/**
 * The card types hang under this one entry, so a single query for 'guardian_documents' can bring
 * both sides of the card with their IDs.
 */
const documentTypes = [
  { ID: 10, code: 'guardian_documents', label: 'Guardian documents', documentTypeConfigs: listOf(cardTypes) },
];

/**
 * The field names are those of the uploads the app sends, which updateParentNricDocs stores as
 * they come.
 */
interface StoredCard {
  Key: string;
  Filename: string;
  DocumentTypeConfigID: number;
}

declare module '../../core/types' {
  interface Data {
    /** The pictures of the parents' identity cards, by the user's id. */
    nricDocuments: Record<string, StoredCard[]>;
  }
}

/**
 * Finds a person by identity number, but only the caller or someone who shares a child with the
 * caller. An unknown number and a stranger's number both give null, so the reply doesn't tell them
 * apart.
 */
function guardianDetailsByNRIC(_: unknown, { nric }: any, { data, me, origin }: Caller) {
  const person = Object.values(data.people).find(({ identificationNo }) => identificationNo === nric);
  // Both children maps are keyed by child id. If the caller has 1 and 2 and the person 2 and 5,
  // child 2 is enough. The comparison with me lets callers without children find themselves.
  const isKnown = person && (person === me || Object.keys(me.children).some(child => person.children[child]));
  if (!isKnown) return null;
  const relations = relationsOfPerson(data, person);
  // The person is spread first so that the fields named after it win. Card IDs are just positions
  // counted from 1, so they hold only until the set is replaced. A person without relations has no
  // access value, and one without cards gets an empty list.
  return {
    ...person,
    parentId: parentOf(person).ID,
    userId: person.ID,
    imagePreSignedUrl: presignedURL(origin, person.imageKey),
    mobileNumber: person.mobilePhone,
    nric,
    childRelation: relations,
    access: relations[0]?.role.name,
    nricDocuments: (data.nricDocuments[person.ID] ?? []).map((card, index) => ({
      ID: index + 1,
      filename: card.Filename,
      uRL: card.Key,
      preSignedUrl: presignedURL(origin, card.Key),
      documentTags: listOf([
        {
          ID: index + 1,
          fkDocumentType: card.DocumentTypeConfigID,
          documentType: { documentTypeConfig: cardTypes.find(({ ID }) => ID === card.DocumentTypeConfigID) },
        },
      ]),
    })),
  };
}

/**
 * Makes the link resolver for one of the three picture fields; the key is read from the guardian
 * when the field is resolved, so it follows later updates.
 */
const urlOf =
  (name: 'profilePhotoKey' | 'icFrontImageKey' | 'icBackImageKey') =>
  (guardian: GuardianRecord, _: unknown, { origin }: Caller) =>
    presignedURL(origin, guardian[name]);

/**
 * Makes an upload resolver for a fixed folder. Asking for a URL changes no guardian: the key of
 * the uploaded file has to come back in a later mutation.
 */
const uploadTo =
  (folder: string) =>
  (_: unknown, { file }: any, { origin }: Caller) =>
    uploadInfo(origin, folder, file.filename);

/**
 * The older resolvers are spread first, which brings in their own types, and then Query and
 * Mutation are rebuilt from both sets. Where a name occurs in both, the one given here wins.
 */
const domain: Domain = {
  typeDefs: typeDefs + older.typeDefs,
  resolvers: {
    ...older.resolvers,
    Query: {
      ...older.resolvers!.Query,
      // The filter runs before paging, so a page is cut from matching guardians only.
      getAllGuardianV2: (_: unknown, { IDChild, filter, pagination }: any, caller: Caller) =>
        paged(
          myGuardians(caller, IDChild).filter(({ ID }) => passes(ID, filter?.ID)),
          pagination ?? {},
        ),
      verifyAddGuardian: (_: unknown, { identificationNo, fullName }: any, caller: Caller) =>
        verified(caller, identificationNo, fullName),
      // Only the outer list is searched. The code 'guardian_nric_front' matches nothing at this
      // level, as that type is nested inside 'guardian_documents'.
      findAllDocumentTypeConfig: (_: unknown, { filter }: any) =>
        listOf(documentTypes.filter(({ code }) => passes(code, filter?.code))),
      guardianDetailsByNRIC,
    },
    Mutation: {
      ...older.resolvers!.Mutation,
      // The password comes beside guardianInfo in the request and is merged into the one object
      // that addGuardian takes.
      addChildGuardianV2: (_: unknown, { dto }: any, caller: Caller) =>
        addGuardian(caller, { ...dto.guardianInfo, password: dto.password }, dto.childRelations ?? []),
      updateChildGuardianV2: (_: unknown, { dto }: any, caller: Caller) => {
        const guardian = guardianOf(caller, dto.ID, true);
        // The relations are taken as the full list for the caller's children, and an empty list
        // drops those links, just as removeChildGuardian does on purpose. A request that only
        // changes a name must therefore send the relations again. If relink throws, the guardian's
        // fields are still untouched.
        relink(caller, guardian, dto.childRelations ?? []);
        updateGuardian(guardian, dto.guardianInfo ?? {});
        return guardian;
      },
      removeChildGuardianV2: (_: unknown, { IDGuardian, IDChildren }: any, caller: Caller) => {
        const { links } = guardianOf(caller, IDGuardian);
        // The loop runs over the caller's children, not over the guardian's links, so links to
        // other parents' children stay even if IDChildren names them. Keys are text, hence Number.
        // With links to 1, 2 and 4 and a caller who has 1 and 2, IDChildren [2] leaves 1 and 4,
        // and no IDChildren leaves 4.
        for (const child of Object.keys(caller.me.children))
          if (!IDChildren || IDChildren.includes(Number(child))) delete links[child];
        return true;
      },
      resetGuardianPassword: (_: unknown, { guardianID, newPassword }: any, caller: Caller) => {
        guardianOf(caller, guardianID).password = newPassword;
        return true;
      },
      getGuardianNRICUploadURL: uploadTo('guardian-cards'),
      getChildGuardianPhotoUploadURL: uploadTo('guardian-photos'),
      updateParentNricDocs: (_: unknown, { docs }: any, { data, me }: Caller) => {
        // The set sent replaces the stored one and isn't added to it, so front and back have to
        // come together.
        data.nricDocuments[me.ID] = docs ?? [];
        me.nricStatus = 'completed';
        return true;
      },
      // Callers can change only their own picture; another user's id gives null and changes
      // nothing. Object.assign returns me itself, so the reply already shows the new key.
      saveChildGuardianImageKey: (_: unknown, { IDUser, imageKey }: any, { me }: Caller) =>
        IDUser === me.ID ? Object.assign(me, { imageKey }) : null,
    },
    Guardian: {
      profilePhotoKeyPreSignedUrl: urlOf('profilePhotoKey'),
      icFrontImageKeyPreSignedUrl: urlOf('icFrontImageKey'),
      icBackImageKeyPreSignedUrl: urlOf('icBackImageKey'),
      guardianChildRelations: (guardian: GuardianRecord, _: unknown, { data }: Caller) =>
        listOf(linksOf(data, guardian)),
      // Verification is kept for each centre, and a centre without an entry gives null. The ID
      // sent is the guardian's. The reason is stored as a code's text and looked up as a number,
      // and only when there is one.
      verification: ({ ID, verifications }: GuardianRecord, { centreID }: any) => {
        const found = verifications[centreID];
        return found && { ...found, ID, fkReason: found.reason && codeId(REASONS, found.reason) };
      },
    },
    Child: {
      // linksOf gives all links of a guardian, so they are cut down to this child. A guardian
      // linked to children 1 and 2 adds one entry when asked for from child 1; without the filter,
      // child 1 would show child 2's link too.
      guardianChildRelations: (child: Child, _: unknown, { data }: Caller) =>
        listOf(
          guardiansOfChild(data, child).flatMap(guardian =>
            linksOf(data, guardian).filter(({ fkChild }) => fkChild === child.ID),
          ),
        ),
    },
  },
  seed: seedGuardians,
};
export default domain;
