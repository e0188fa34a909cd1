/**
 * The two GraphQL mutations of an enquiry. The second is sent first, for each file: the `Key` and
 * `Filename` it returns go into `uploadedAttachments` of the first, while `Url` serves the upload
 * itself.
 */
export const gqlCreateParentInteractionEnquiry = `mutation createPimEnquiry(
  $pimCentreID: Int!, $pimCentreCategoryID: Int!, $childID: Int!, $updatedData: String!,
  $uploadedAttachments: [PimParentAttachmentUpload]
) {
  createPimEnquiry(
    pimCentreID: $pimCentreID, pimCentreCategoryID: $pimCentreCategoryID, childID: $childID,
    updatedData: $updatedData, uploadedAttachments: $uploadedAttachments
  )
}`;

export const gqlGetPimAttachmentUploadUrl = `mutation getPimAttachmentUploadUrl(
  $pimCentreID: Int!, $pimCentreCategoryID: Int!, $file: Upload!
) {
  getPimAttachmentUploadUrl(
    pimCentreID: $pimCentreID, pimCentreCategoryID: $pimCentreCategoryID, file: $file
  ) { Url Key Filename }
}`;
