/** Our screens' and widgets' hooks by the names that other apps call them. */
import './texts';

export { useConnectEmailAccount as ConnectEmailAccountHandler } from '../features/auth/screens/useConnectEmailAccount';
export { useCheckInOutHome as HomeHandler } from '../features/checkin/screens/useCheckInOutHome';
export { useGuardianIdentification as GuardianIdentificationHandler } from '../features/guardians/screens/useGuardianIdentification';
export { useGuardianReview as GuardianReviewHandler } from '../features/guardians/screens/useGuardianReview';
export { useGuardianSuccess as GuardianSuccessHandler } from '../features/guardians/screens/useGuardianSuccess';
export { useClassAttendance as ClassAttendanceHandler } from '../features/health/screens/useClassAttendance';
export { useActivityFilter as ActivityFilterHandler } from '../features/home/screens/useActivityFilter';
export { useHomeFeed as HomeFeedHandler } from '../features/home/screens/useHomeFeed';
export { useNotifications as NotificationHandler } from '../features/notifications/screens/useNotifications';
export { usePhotos as PhotoAlbumHandler } from '../features/photos/screens/usePhotos';
export { useParentSurvey as PSSHandler } from '../features/survey/screens/useParentSurvey';
export { useParentSurveyNotification as ParentSurveyNotificationHandler } from '../features/survey/screens/useParentSurveyNotification';
export { useAlbumLayout as AlbumLayoutHandler } from '../kit/album/useAlbumLayout';
export { useStatusFilterAttendance as StatusFilterAttendanceHandler } from '../kit/attendance/useStatusFilterAttendance';
export { useTabHeader as TabHeaderHandler } from '../kit/tabs/useTabHeader';
export { useMediaUploader as MediaUploaderHandler } from '../kit/upload/useMediaUploader';
export { useEnrichment as EnrichmentHandler } from '../shell/more/useEnrichment';
export { usePageNotFound as PageNotFoundHandler } from '../shell/usePageNotFound';
