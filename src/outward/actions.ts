/** Every action by name, for other apps. */
import './texts';
export { showCustomAlert, showErrorMessage, showLoader } from '../core/errors';
export { getSchoolConfig } from '../core/schoolConfig';
export {
  changeUserPassword,
  getOtpValidation,
  resendOtp,
  updateMobileNumber,
} from '../features/auth/actions/account';
export { addOrUpdateUserDevice, removeUserDevice } from '../features/auth/actions/device';
export { handleLoginSuccess, redirectByAuthStatus, setUserRole } from '../features/auth/actions/landing';
export {
  getOmnigateOv2UserInfo,
  getOmnigateUserInfoFromClaim,
  linkUserWithOmniGate,
  linkUserWithOmniGateAndLogin,
  loginByOmniGate,
} from '../features/auth/actions/omnigate';
export {
  checkValidOldPassword,
  forgotPassword,
  loginEPUser,
  loginUser,
} from '../features/auth/actions/signIn';
export { signOutUser } from '../features/auth/actions/signOut';
export { fetchUserDetails } from '../features/auth/actions/userDetails';
export {
  fetchCareJournalActivityItems,
  fetchCareJournalActivityItemsSchemaByIds,
  fetchPooColor,
  fetchPooConsistency,
} from '../features/carejournal/actions/activityItems';
export { addCareJournal, fetchAllTags } from '../features/carejournal/actions/day';
export { fetchAllParentNotes } from '../features/carejournal/actions/parentNotes';
export {
  acknowledgeParentNotes,
  fetchActivityType,
  fetchAllCareJournal,
  fetchChildCheckInOut,
  fetchMealTypes,
  fetchMilkTypes,
} from './actions/carejournal';
export { getParentInteractionCategoriesListByCentreId } from '../features/chat/actions/categories';
export { removeSendbirdDeviceToken } from '../features/chat/actions/chatDevice';
export {
  dispatchSendbirdSessionToken,
  fetchChatParticipants,
  fetchSendbirdId,
  getSendbirdSessionToken,
  getUserSendbird,
} from '../features/chat/actions/chatUser';
export { getSendbirdChannelUrl } from './actions/chat';
export {
  getCheckValidQRCodeExpiration,
  showCheckinOutErrorMessage,
} from '../features/checkin/actions/checkInOut';
export { getChildStates } from '../features/checkin/actions/children';
export {
  addChildCheckInCheckOut,
  addChildCheckInCheckOutByGuardian,
  findAllChildrenByParent,
} from './actions/checkin';
export { getPimAttachmentUploadUrl } from '../features/enquiries/actions/attachments';
export { createPimEnquiry } from '../features/enquiries/actions/createEnquiry';
export { getLeavesForCalendar } from '../features/events/actions/calendar';
export { getLeaveTypes } from '../features/events/actions/leave';
export { getValidateLeaveDates, modifyLeaveStatus } from './actions/leave';
export { applyChildLeave, cancelChildLeave, findAllLeaveType } from './actions/olderLeave';
export { showRsvpErrorMessage } from '../features/events/actions/rsvp';
export {
  clearAgenda,
  clearLeaveData,
  addChildToRsvpList,
  applyLeave,
  fetchAllEvent,
  fetchAllEventsHavePhoto,
  fetchUpcomingEvents,
  findAllConfigCategory,
  getAllEventsForCalendar,
  getEvent,
  getEventRsvpChildList,
  getHolidaysOfYearForCalendar,
  handleOnAgendaItemClicked,
  removeChildFromRsvpList,
  removeRsvpGuest,
  transformEventByIdResponse,
} from './actions/events';
export { findBankBicCode } from '../features/fees/actions/bankAccounts';
export { getAccountListing } from '../features/fees/actions/giro';
export {
  getCdaAccountStatementUploadURL,
  getCdaAccountStatementUploadURLV2,
  getSiblingBirthCertificateTempUploadURL,
  getSiblingBirthCertificateUploadURL,
  getSiblingBirthCertificateUploadURLV2,
} from '../features/fees/actions/uploads';
export {
  accountStatements,
  addGiro,
  childCurrentBalance,
  emailGiroApplicationPdf,
  exportGiroApplicationPdf,
  generateOcbcPayNowQrByInvoiceNo,
  getBankAccountsByFkChild,
  getChildGiroDeductionStatus,
  getOCBCClientConfig,
  getPaymentAccess,
  giroSiblingSelectionAction,
  isPayNowEnabledForChildAtDate,
  saveDocument,
  saveGiroOffline,
  saveGiroSiblingDetails,
} from './actions/fees';
export { getAllGuardianV2, verifyAddGuardian } from '../features/guardians/actions/guardians';
export {
  findAllDocumentTypeConfig,
  getGuardianDetailsByNRIC,
} from '../features/guardians/actions/identityCard';
export {
  addAuthorisedPersonal,
  addGuardian,
  assignChildGuardian,
  findAllAuthorisedPersonal,
  findAllGuardians,
  removeGuardian,
  removeOTAGuardian,
  updateGuardian,
  updateOTAGuardian,
} from './actions/olderGuardians';
export { getGuardianNRICUploadURL, updateProfileImageKey } from '../features/guardians/actions/pictures';
export {
  fetchRelationshipConfig,
  findAllConfigByCategory,
  findAllRelationship,
  setRelationshipOptions,
} from '../features/guardians/actions/relationships';
export { updateNricAlertOrToast } from '../features/guardians/actions/reminders';
export {
  addChildGuardianV2,
  getChildGuardianPhotoUploadURL,
  removeChildGuardianV2,
  resetGuardianPassword,
  showLoadingIndicator,
  updateChildGuardianV2,
  updateParentNricDocs,
} from './actions/guardians';
export { getClassAttendance, getClassAttendanceCount } from '../features/health/actions/classAttendance';
export { getChildMedicalConditionsByChildId } from '../features/health/actions/healthRecords';
export { getChildHealthRecords } from './actions/health';
export {
  dispatchPhotoAlbum,
  fetchClassActivityImages,
  getNewMeidaPresignedURLS,
} from '../features/home/actions/images';
export { likeOrUnlikeClassActivity } from '../features/home/actions/likes';
export {
  getHomeFeedMigratedV2,
  getHomeFeedV2,
  msFetchClassActivityImages,
  msGetHomeFeedMigratedV2,
  msGetHomeFeedV2,
  msLikeOrUnlikeClassActivity,
  msTransformFindClassActivityImages,
} from './actions/home';
export { msTransformGetHomeFeedMigratedV2 } from '../features/home/rebuild';
export { getCurrentSystemAnnouncement } from '../features/messages/actions/announcement';
export { getBroadcastingByIdMs, markBroadcastingAsRead } from '../features/messages/actions/broadcasts';
export { getBroadcasting, getBroadcastingMs, saveBroadcastAsRead } from './actions/messages';
export {
  getNotificationCount,
  getNotificationCountMs,
  getNotificationList,
  getNotificationListMs,
  markNotificationAsRead,
  markNotificationAsReadMs,
} from '../features/notifications/actions/notifications';
export { fetchPortfolios, findAllClassResources, msTransformMyDownloadPortfolio } from './actions/photos';
export {
  getSchoolConfigPSS,
  toggleChildSelection,
  toggleGMMessageModal,
} from '../features/survey/actions/survey';
export { getParentSurveyDetails, getSurveyNotificationConfig } from './actions/survey';
export { findAllBanks, getConfigByCategory } from '../features/transfer/actions/withdrawals';
export {
  createBankAccount,
  createTransferWithdrawalForm,
  createWithdrawalForm,
  fetchBankAccountInfoByChild,
  findAllWithdrawalDrafts,
  findAllWithdrawalDraftsByID,
  getTransferDrafts,
  getTransferDraftsById,
  updateWithdrawalReason,
} from './actions/transfer';
export {
  checkMobileVersion,
  fetchActiveChildId,
  fetchChildDetail,
  setCommonVariable,
} from '../state/coreActions';
