/**
 * The kit's public names, for code outside this app. Inside it, import the file itself: this one loads every widget,
 * and with them what the shell and the core pass on.
 */

// Theme and text
export { appTheme, baseStyles, baseStylesV2, defaultTheme, SharedConfig } from './theme';
export * as Scale from './scale';
export * from './styleSets';
export { StyledText, StyledTextV2 } from './StyledText';
export { textStyles } from './textStyles';

// Lists
export { AutoHideAnimated } from './lists/AutoHideAnimated';
export { CustomScrollView } from './lists/CustomScrollView';
export { CustomScrollViewHandler } from './lists/CustomScrollViewHandler';
export { FlatListLoader } from './lists/FlatListLoader';
export * as HeaderUtils from './lists/HeaderUtils';
export { ScrollViewWithLoadMore } from './lists/ScrollViewWithLoadMore';
export { TabbedView } from './lists/TabbedView';
export { TabHeader } from './tabs/TabHeader';

// Cards and pictures
export { default as AlbumLayout } from './album/AlbumLayout';
export { AvatarNavigator } from './pictures/AvatarNavigator';
export { CheckInOutSuccess } from './attendance/CheckInOutSuccess';
export { BroadcastListCard } from './cards/BroadcastListCard';
export { CareJournalIconList } from './carejournal/CareJournalIconList';
export { CareJournalTags } from './carejournal/CareJournalTags';
export { CachedImage } from './pictures/CachedImage';
export * as curvedCardStyle from './cards/curvedCardStyle';
export { EventCard } from './cards/EventCard';
export { ExploreMoreSVGIcons, SVG_ICONS } from './icons/ExploreMoreSVGIcons';
export { InfoBox } from './cards/InfoBox';
export { LinkPreview } from './links/LinkPreview';
export { ListCard } from './cards/ListCard';
export { StatusFilter } from './attendance/StatusFilter';
export { StatusFilterAttendance } from './attendance/StatusFilterAttendance';
export { StatusLabel } from './attendance/StatusLabel';
export { SendEmailIcon } from './icons/SendEmailIcon';
export { TimeTemperatureInfo } from './cards/TimeTemperatureInfo';
export { timeTemperatureInfoStyles } from './cards/timeTemperatureInfoStyles';

// Buttons and forms
export { ActionListModal } from './links/ActionListModal';
export { AgendaComponent } from './calendar/AgendaComponent';
export { CalendarButton } from './calendar/CalendarButton';
export { CalendarWidget } from './calendar/CalendarWidget';
export { Checkbox } from './forms/Checkbox';
export { CommonButton } from './buttons/CommonButton';
export { CustomButtonComponent } from './steps/CustomButtonComponent';
export { CustomKeyboard } from './forms/CustomKeyboard';
export { CustomPicker } from './documents/CustomPicker';
export { CustomWebView } from './browser/CustomWebView';
export { DateRange } from './calendar/DateRange';
export { DateSelector } from './calendar/DateSelector';
export { DateTimePicker } from './calendar/DateTimePicker';
export { getDate, getDateTimeValue } from './calendar/pickedDate';
export { FAB } from './buttons/FAB';
export { FormErrorMessageLabel } from './forms/FormErrorMessageLabel';
export { OtpComp } from './forms/OtpComp';
export { OVDropdown } from './forms/OVDropdown';
export { ScanQR } from './scan/ScanQR';
export { Stepper } from './steps/Stepper';
export { TextField } from './forms/TextField';

// For the schools' staff
export { SearchableSelect } from './staff/SearchableSelect';
export { TemperaturePicker } from './staff/TemperaturePicker';
export { TemperaturePickerView } from './staff/TemperaturePickerView';

// Documents
export { MediaUploader } from './upload/MediaUploader';
export { NRICUpload } from './upload/NRICUpload';
export { NRICUploadButton } from './people/NRICUploadButton';
export { RelatedChildCard } from './people/RelatedChildCard';
export { PdfList } from './documents/PdfList';
export { PDFViewer } from './documents/PDFViewer';
export { ResourceSection as ResourceSectionComponent } from './resources/ResourceSection';
export * as ShareUtils from './documents/ShareUtils';

// Dialogs and notices
export { CustomAlert } from './notices/CustomAlert';
export { CustomToastMessage } from './notices/CustomToastMessage';
export { ErrorAlert } from './notices/ErrorAlert';
export { ForceUpdateModal } from './notices/ForceUpdateModal';
export { Loader } from './notices/Loader';
export { ModalCard } from './notices/ModalCard';
export { SystemAnnouncementAlert } from './notices/SystemAnnouncementAlert';
export { ToastMessage } from './notices/ToastMessage';

// Passed on
export { actionHandlerWithFeatureFlag } from '../core/flags';
export { Can } from '../frame/Can';
export { defaultServiceClient, makeServiceClient } from '../core/service';
export { FirebaseUtils } from '../features/auth/actions/device';
export { Footer } from '../frame/Footer';
export { FormHelper } from '../core/phone';
export * as GraphQLClientUtils from '../core/graphql';
export * as NavigationUtils from './NavigationUtils';
export { TOAST_MODE } from '../core/constants/kit';
export * as Utils from './Utils';
