/**
 * The kit's public names, for code outside this app. Inside it, import the file itself: this one loads every widget,
 * and with them what the shell and the core pass on.
 */

import { removeItemValue, retrieveAsyncStorage, storeAsyncStorage } from '../core/storage';
import { getBadTemperatureThreshold } from '../features/health/badTemperature';
import { setHost } from './host';

// An app of its own doesn't run the start-up that does this here. It can set parts of its own instead.
setHost({ retrieveAsyncStorage, storeAsyncStorage, removeItemValue, getBadTemperatureThreshold });
/**
 * Passed on so that an app can give parts of its own. An importing module runs only after this one
 * has been evaluated, so its setHost call comes after the one above. The modules re-exported below
 * are evaluated before this module's own statements, by the order of ES modules, wherever their
 * export lines stand. A widget therefore can't count on the parts set above while its module
 * loads, only later, for instance when it renders. Moving the setHost call further up or down in
 * this list doesn't change that.
 */
export { setHost };

// Theme and text
export { appTheme, baseStyles, baseStylesV2, defaultTheme, SharedConfig } from './theme';
export * as Scale from './scale';
export * from './styleSets';
export { StyledText, StyledTextV2 } from './StyledText';
export { textStyles } from './textStyles';

// Lists
export { AutoHideAnimated } from './lists/AutoHideAnimated';
export { CustomScrollView } from './lists/CustomScrollView';
export { useCustomScrollView as CustomScrollViewHandler } from './lists/useCustomScrollView';
export { FlatListLoader } from './lists/FlatListLoader';
export * as HeaderUtils from './lists/HeaderUtils';
export { ScrollViewWithLoadMore } from './lists/ScrollViewWithLoadMore';
export { TabbedView } from './lists/TabbedView';
export { TabHeader } from './tabs/TabHeader';

// Cards and pictures
export { default as AlbumLayout } from './album/AlbumLayout';
export { AlbumVideo as VideoPlayer } from './album/RenderEachImages';
export { ImageViewModal } from './album/ImageViewModal';
export { AvatarNavigator } from './pictures/AvatarNavigator';
export { CheckInOutSuccess } from './attendance/CheckInOutSuccess';
export { AnnouncementPreview } from './cards/AnnouncementPreview';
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
export { NotificationIcon } from './icons/NotificationIcon';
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
export { RNDatePicker } from './calendar/RNDatePicker';
export { ScanQR } from './scan/ScanQR';
export { Stepper } from './steps/Stepper';
export { FilledTextField, OutlinedTextField, TextField } from './forms/TextField';

// For the schools' staff
export { AttendanceChart } from './staff/attendance/AttendanceChart';
export { AttendanceListAbsent } from './staff/attendance/AttendanceListAbsent';
export { AttendanceListItem } from './staff/attendance/AttendanceListItem';
export { AttendanceListPresent } from './staff/attendance/AttendanceListPresent';
export * as AttendanceUtils from './staff/attendance/AttendanceUtils';
export { CheckInHeader } from './staff/attendance/CheckInHeader';
export { CheckInStatusButton } from './staff/attendance/CheckInStatusButton';
export { ChildCheckIn } from './staff/attendance/ChildCheckIn';
export { ChildCheckInOutFilter } from './staff/attendance/ChildCheckInOutFilter';
export { ChildRemark } from './staff/attendance/ChildRemark';
export { ClassAttendanceCard } from './staff/attendance/ClassAttendanceCard';
export { ConfirmChildCheckin } from './staff/attendance/ConfirmChildCheckin';
export { DeclineCheckIn } from './staff/attendance/DeclineCheckIn';
export { DismissCheckOut } from './staff/attendance/DismissCheckOut';
export { EditableStaffList } from './staff/attendance/EditableStaffList';
export { LatePickUp } from './staff/attendance/LatePickUp';
export { MissingCheckinCheckout } from './staff/attendance/MissingCheckinCheckout';
export { MultipleCheckinCheckout } from './staff/attendance/MultipleCheckinCheckout';
export { MultipleLeaveUpdation } from './staff/attendance/MultipleLeaveUpdation';
export { ShowMoreChild } from './staff/attendance/ShowMoreChild';
export { StaffAttendanceList } from './staff/attendance/StaffAttendanceList';
export { Summary } from './staff/attendance/Summary';
export { EventFilter } from './staff/events/EventFilter';
export { IndividualFilterComponent } from './staff/events/IndividualFilterComponent';
export { NewsCard } from './staff/events/NewsCard';
export { RNAgenda } from './staff/events/RNAgenda';
export { RSVPComponent } from './staff/events/RSVPComponent';
export { imageStyles, navStyles, sectionStyles } from './staff/events/sectionStyles';
export { StaffEventList } from './staff/events/StaffEventList';
export { TeacherEventCard } from './staff/events/TeacherEventCard';
export { TodaysEventCard } from './staff/events/TodaysEventCard';
export { BulkTemperatureUpdateModal } from './staff/health/BulkTemperatureUpdateModal';
export { ChildHealthTempModal } from './staff/health/ChildHealthTempModal';
export { Health } from './staff/health/Health';
export { HealthActivityCard } from './staff/health/HealthActivityCard';
export { HealthCard } from './staff/health/HealthCard';
export { HealthRecord } from './staff/health/HealthRecord';
export { HealthRecordCard } from './staff/health/HealthRecordCard';
export * as HealthUtils from './staff/health/HealthUtils';
export { RecordHealthData } from './staff/health/RecordHealthData';
export { RecordMultipleHealthData } from './staff/health/RecordMultipleHealthData';
export { StaffCheckinTempModal } from './staff/health/StaffCheckinTempModal';
export { Stickman } from './staff/health/Stickman';
export { TableText } from './staff/health/TableText';
export { TemperatureChart } from './staff/health/TemperatureChart';
export { TemperaturePicker } from './staff/health/TemperaturePicker';
export { TemperaturePickerView } from './staff/health/TemperaturePickerView';
export { TimeTemperatureList } from './staff/health/TimeTemperatureList';
export { AbsoluteViewHOC } from './staff/parts/AbsoluteViewHOC';
export { AccessOptionButton } from './staff/parts/AccessOptionButton';
export { AddButton } from './staff/parts/AddButton';
export { AnimatedDropDown } from './staff/parts/AnimatedDropDown';
export { AutoCompletion } from './staff/parts/AutoCompletion';
export { AutoCompletionSearch } from './staff/parts/AutoCompletionSearch';
export { AutoLoginComp } from './staff/parts/AutoLoginComp';
export { CheckboxDropdown } from './staff/parts/CheckboxDropdown';
export { CheckboxDropdownWithoutModal } from './staff/parts/CheckboxDropdownWithoutModal';
export { ConfirmationModal } from './staff/parts/ConfirmationModal';
export { CustomModal } from './staff/parts/CustomModal';
export { CustomOptionIcons } from './staff/parts/CustomOptionIcons';
export { DialogBox } from './staff/parts/DialogBox';
export { InAppBrowser } from './staff/parts/InAppBrowser';
export { MessageReplyButton } from './staff/parts/MessageReplyButton';
export { ModalHeader } from './staff/parts/ModalHeader';
export { ModalHoc } from './staff/parts/ModalHoc';
export { MultiSelect } from './staff/parts/MultiSelect';
export { Onboarding } from './staff/parts/Onboarding';
export { Search } from './staff/parts/Search';
export { SearchableSelect } from './staff/parts/SearchableSelect';
export { SearchBar } from './staff/parts/SearchBar';
export { SearchHeader } from './staff/parts/SearchHeader';
export { SlideDown } from './staff/parts/SlideDown';
export { StyledCheckbox } from './staff/parts/StyledCheckbox';
export { SwipeableCard } from './staff/parts/SwipeableCard';
export { TimePicker } from './staff/parts/TimePicker';
export { ToggleSwitch } from './staff/parts/ToggleSwitch';
export { AvatarTitleCard } from './staff/people/AvatarTitleCard';
export { CareJournalChildCard } from './staff/people/CareJournalChildCard';
export { CareJournalLabels } from './staff/people/CareJournalLabels';
export { CenterSwitch } from './staff/people/CenterSwitch';
export { ChildAvatar } from './staff/people/ChildAvatar';
export { ChildCareActivitiesIcons } from './staff/people/ChildCareActivitiesIcons';
export { ChildList } from './staff/people/ChildList';
export { CircleImageCard } from './staff/people/CircleImageCard';
export { ClassFilter } from './staff/people/ClassFilter';
export { CommonClassFilter } from './staff/people/CommonClassFilter';
export { MultiChildSelect } from './staff/people/MultiChildSelect';
export { AccordionComponent } from './staff/planning/AccordionComponent';
export { AccordionSelector, CheckboxIcon } from './staff/planning/AccordionSelector';
export { LearningGoalsPreview } from './staff/planning/LearningGoalsPreview';
export { LessonPlan } from './staff/planning/LessonPlan';
export { LessonPlanSelector } from './staff/planning/LessonPlanSelector';
export { SortableList } from './staff/planning/SortableList';
export { AddClassActivityPhoto } from './staff/posting/AddClassActivityPhoto';
export { EditPhoto } from './staff/posting/EditPhoto';
export { ImageGridCard } from './staff/posting/ImageGridCard';
export { ImagePicker } from './staff/posting/ImagePicker';
export { ShowPhoto } from './staff/posting/ShowPhoto';
export { StickerModal } from './staff/posting/StickerModal';
export { Stickers } from './staff/posting/Stickers';
export { UploadImage } from './staff/posting/UploadImage';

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
export { EventComponent } from '../post-activity/EventComponent';
export { ResourceComponent } from '../post-activity/ResourceComponent';
export { actionHandlerWithFeatureFlag } from '../core/flags';
export { Can } from '../frame/Can';
export { defaultServiceClient, makeServiceClient } from '../core/service';
export { FirebaseUtils } from '../features/auth/actions/device';
export { Footer } from '../frame/Footer';
export { FormHelper } from '../core/phone';
export * as GraphQLClientUtils from '../core/graphqlClient';
export { msGetGraphQLClient } from '../core/msGetGraphQLClient';
export { PromiseUtil } from '../core/PromiseUtil';
export * as NavigationUtils from './NavigationUtils';
export * as SOAUtils from '../features/fees/money';
export { TOAST_MODE } from '../core/constants/kit';
export * as Utils from './Utils';
