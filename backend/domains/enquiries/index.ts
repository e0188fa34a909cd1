/*
 * Takes enquiries that parents send to a centre and hands out upload details for their
 * attachments. GraphQL and the JSON routes both end in the same check, so an enquiry is accepted
 * or refused alike through either. A refused enquiry is answered with false, not with an error.
 * Uploading comes as a separate step: an enquiry only carries the names, keys and sizes of its
 * attachments. The seed adds to settings and categories that must already exist.
 */
import { nextId, serviceForm } from '../../core/query';
import { uploadInfo } from '../../core/presign';
import type { Caller, Domain } from '../../core/types';
import { categoriesOf } from '../chat/categories';
import { ownChildren } from '../children/relations';

interface Attachment {
  Filename?: string;
  Key?: string;
  FileSize?: number;
}

interface Enquiry {
  pimCentreID: number;
  pimCentreCategoryID: number;
  childID: number;
  /** What was filled in, as JSON text. */
  updatedData: string;
  uploadedAttachments?: Attachment[];
}

declare module '../../core/types' {
  interface Data {
    /** What parents have sent. */
    enquiries: Record<string, Enquiry & { ID: number; createdBy: number }>;
  }
}

const typeDefs = `
  input PimParentAttachmentUpload { Filename: String, Key: String, FileSize: Int }
  type Mutation {
    createPimEnquiry(
      pimCentreID: Int!, pimCentreCategoryID: Int!, childID: Int!, updatedData: String!
      uploadedAttachments: [PimParentAttachmentUpload]
    ): Boolean
    getPimAttachmentUploadUrl(pimCentreID: Int!, pimCentreCategoryID: Int!, file: Upload!): UploadInfo
  }
`;

/** Takes an enquiry about the caller's own child in a category of that centre; says whether it did. */
function take(caller: Caller, enquiry: Enquiry): boolean {
  const { enquiries } = caller.data;
  // A centre that isn't found, or has no categories, gives an empty list, so the enquiry is
  // refused below instead of causing an exception.
  const categories = categoriesOf(caller.data, enquiry.pimCentreID)?.pimCentreCategory ?? [];
  // Puts categories and their subcategories in one flat list, so an enquiry may name either. A
  // category 5 with subcategories 6 and 7 gives [5, 6, 7].
  const ids = categories.flatMap(({ id, pimCentreSubCategory = [] }) => [
    id,
    ...pimCentreSubCategory.map(sub => sub.id),
  ]);
  // Both checks come before anything is stored, so a refusal leaves the data unchanged.
  if (!ids.includes(enquiry.pimCentreCategoryID) || !ownChildren(caller, [enquiry.childID]).length)
    return false;
  const ID = nextId(enquiries);
  // The sender is taken from the signed-in caller; neither door passes on a sender named in the
  // request.
  enquiries[ID] = { ID, createdBy: caller.me.ID, ...enquiry };
  return true;
}

const domain: Domain = {
  typeDefs,
  resolvers: {
    Mutation: {
      createPimEnquiry: (_: unknown, enquiry: Enquiry, caller: Caller) => take(caller, enquiry),
      // Only the filename of the upload is used here; the file's content isn't read or stored.
      getPimAttachmentUploadUrl: (_: unknown, { file }: any, { origin }: Caller) =>
        uploadInfo(origin, 'enquiry', file.filename),
    },
  },
  routes(app) {
    app.post('/pim/v1/create-pim-enquiry', async c => {
      const body = await c.req.json();
      // Field names are turned into those of the GraphQL arguments, so that take handles one
      // shape. Without attachments the optional chain leaves undefined.
      const is_success = take(c.get('caller'), {
        pimCentreID: body.pim_centre_id,
        pimCentreCategoryID: body.pim_centre_category_id,
        childID: body.child_id,
        updatedData: body.updated_data,
        uploadedAttachments: body.uploaded_attachments?.map((each: any) => ({
          Filename: each.filename,
          Key: each.key,
          FileSize: each.file_size,
        })),
      });
      return c.json({ is_success });
    });
    app.post('/pim/v1/get-pim-attachment-upload-url', async c => {
      const { file } = await c.req.json();
      // Filename is held back from serviceForm because this route answers it as file_name.
      const { Filename: file_name, ...target } = uploadInfo(
        c.get('caller').origin,
        'enquiry',
        file.file_name,
      );
      return c.json({ ...serviceForm(target), file_name });
    });
  },
  seed(data) {
    data.enquiries = {};
    data.schoolConfig.pim_enable = '1';
    // Adds these groups beside the ones already in categories; a group of the same name would be
    // replaced whole, not merged.
    Object.assign(data.categories, {
      vaccinations: {
        bcg: 'BCG',
        hepatitis_b: 'Hepatitis B',
        measles: 'Measles, Mumps and Rubella',
        chickenpox: 'Chickenpox',
        others: 'Others',
      },
      food_allergy: {
        peanuts: 'Peanuts',
        eggs: 'Eggs',
        milk: 'Milk',
        shellfish: 'Shellfish',
        soya: 'Soya',
        others: 'Others',
      },
      Medical_Condition: {
        asthma: 'Asthma',
        eczema: 'Eczema',
        epilepsy: 'Epilepsy',
        g6pd: 'G6PD deficiency',
        others: 'Others',
      },
      non_food_allergy: {
        dust: 'Dust mites',
        insect_bites: 'Insect bites',
        penicillin: 'Penicillin',
        others: 'Others',
      },
    });
  },
};
export default domain;
