/**
 * The kit's public names, for code outside this app. Inside it, import the file itself: this one loads every widget,
 * and with them what the shell and the core pass on.
 */

import { removeItemValue, retrieveAsyncStorage, storeAsyncStorage } from '../core/storage';
import { getBadTemperatureThreshold } from '../features/health/badTemperature';
import { setHost } from './host';

// An app of its own doesn't run the start-up that does this here. It can set parts of its own instead.
setHost({ retrieveAsyncStorage, storeAsyncStorage, removeItemValue, getBadTemperatureThreshold });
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
export { CustomScrollViewHandler } from './lists/CustomScrollViewHandler';
export { FlatListLoader } from './lists/FlatListLoader';
export * as HeaderUtils from './lists/HeaderUtils';
export { ScrollViewWithLoadMore } from './lists/ScrollViewWithLoadMore';
export { TabbedView } from './lists/TabbedView';
export { TabHeader } from './tabs/TabHeader';

// Cards and pictures
export { default as AlbumLayout } from './album/AlbumLayout';
export { AlbumVideo as VideoPlayer } from './album/RenderEachImages';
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
export * as AttendanceUtils from './staff/AttendanceUtils';
export { AttendanceChart } from './staff/AttendanceChart';
export { AttendanceListItem } from './staff/AttendanceListItem';
export { AutoCompletion } from './staff/AutoCompletion';
export { BulkTemperatureUpdateModal } from './staff/BulkTemperatureUpdateModal';
export { CheckboxDropdown } from './staff/CheckboxDropdown';
export { CheckboxDropdownWithoutModal } from './staff/CheckboxDropdownWithoutModal';
export { CheckInHeader } from './staff/CheckInHeader';
export { CheckInStatusButton } from './staff/CheckInStatusButton';
export { ChildCheckIn } from './staff/ChildCheckIn';
export { ChildHealthTempModal } from './staff/ChildHealthTempModal';
export { ChildRemark } from './staff/ChildRemark';
export { ClassAttendanceCard } from './staff/ClassAttendanceCard';
export { ClassFilter } from './staff/ClassFilter';
export { ConfirmChildCheckin } from './staff/ConfirmChildCheckin';
export { EditableStaffList } from './staff/EditableStaffList';
export { Health } from './staff/Health';
export { HealthActivityCard } from './staff/HealthActivityCard';
export { HealthCard } from './staff/HealthCard';
export { HealthRecordCard } from './staff/HealthRecordCard';
export { LatePickUp } from './staff/LatePickUp';
export { MissingCheckinCheckout } from './staff/MissingCheckinCheckout';
export { MultipleCheckinCheckout } from './staff/MultipleCheckinCheckout';
export { MultipleLeaveUpdation } from './staff/MultipleLeaveUpdation';
export { SearchableSelect } from './staff/SearchableSelect';
export { ShowMoreChild } from './staff/ShowMoreChild';
export { StaffAttendanceList } from './staff/StaffAttendanceList';
export { StaffCheckinTempModal } from './staff/StaffCheckinTempModal';
export { Stickman } from './staff/Stickman';
export { SwipeableCard } from './staff/SwipeableCard';
export { TableText } from './staff/TableText';
export { TemperaturePicker } from './staff/TemperaturePicker';
export { TemperaturePickerView } from './staff/TemperaturePickerView';
export { TimeTemperatureList } from './staff/TimeTemperatureList';
export * as HealthUtils from './staff/HealthUtils';

// Beyond this app's screens
export { AddButton } from './spare/AddButton';
export { AddClassActivityPhoto } from './spare/AddClassActivityPhoto';
export { AnimatedDropDown } from './spare/AnimatedDropDown';
export { AttendanceListAbsent } from './spare/AttendanceListAbsent';
export { AttendanceListPresent } from './spare/AttendanceListPresent';
export { AutoCompletionSearch } from './spare/AutoCompletionSearch';
export { AutoLoginComp } from './spare/AutoLoginComp';
export { AvatarTitleCard } from './spare/AvatarTitleCard';
export { CareJournalChildCard } from './spare/CareJournalChildCard';
export { CareJournalLabels } from './spare/CareJournalLabels';
export { CenterSwitch } from './spare/CenterSwitch';
export { ChildAvatar } from './spare/ChildAvatar';
export { ChildCareActivitiesIcons } from './spare/ChildCareActivitiesIcons';
export { ChildList } from './spare/ChildList';
export { CircleImageCard } from './spare/CircleImageCard';
export { CommonClassFilter } from './spare/CommonClassFilter';
export { CustomModal } from './spare/CustomModal';
export { CustomOptionIcons } from './spare/CustomOptionIcons';
export { EditPhoto } from './spare/EditPhoto';
export { EventFilter } from './spare/EventFilter';
export { ImageGridCard } from './spare/ImageGridCard';
export { ImagePicker } from './spare/ImagePicker';
export { InAppBrowser } from './spare/InAppBrowser';
export { IndividualFilterComponent } from './spare/IndividualFilterComponent';
export { MessageReplyButton } from './spare/MessageReplyButton';
export { ModalHoc } from './spare/ModalHoc';
export { MultiChildSelect } from './spare/MultiChildSelect';
export { MultiSelect } from './spare/MultiSelect';
export { NewsCard } from './spare/NewsCard';
export { Onboarding } from './spare/Onboarding';
export { RNAgenda } from './spare/RNAgenda';
export { RSVPComponent } from './spare/RSVPComponent';
export { Search } from './spare/Search';
export { SearchBar } from './spare/SearchBar';
export { SearchHeader } from './spare/SearchHeader';
export { ShowPhoto } from './spare/ShowPhoto';
export { SlideDown } from './spare/SlideDown';
export { StaffEventList } from './spare/StaffEventList';
export { Summary } from './spare/Summary';
export { TeacherEventCard } from './spare/TeacherEventCard';
export { TemperatureChart } from './spare/TemperatureChart';
export { TodaysEventCard } from './spare/TodaysEventCard';
export { ToggleSwitch } from './spare/ToggleSwitch';
export { UploadImage } from './spare/UploadImage';
export { imageStyles, navStyles, sectionStyles } from './spare/spareStyles';

// Planning, posting and review, for the schools' staff
export { AbsoluteViewHOC } from './staff/planning/AbsoluteViewHOC';
export { AccessOptionButton } from './staff/planning/AccessOptionButton';
export { AccordionComponent } from './staff/planning/AccordionComponent';
export { AccordionSelector, CheckboxIcon } from './staff/planning/AccordionSelector';
export { ChildCheckInOutFilter } from './staff/planning/ChildCheckInOutFilter';
export { ConfirmationModal } from './staff/planning/ConfirmationModal';
export { DeclineCheckIn } from './staff/planning/DeclineCheckIn';
export { DialogBox } from './staff/planning/DialogBox';
export { DismissCheckOut } from './staff/planning/DismissCheckOut';
export { HealthRecord } from './staff/planning/HealthRecord';
export { ImageViewModal } from './staff/planning/ImageViewModal';
export { LearningGoalsPreview } from './staff/planning/LearningGoalsPreview';
export { LessonPlan } from './staff/planning/LessonPlan';
export { LessonPlanSelector } from './staff/planning/LessonPlanSelector';
export { ModalHeader } from './staff/planning/ModalHeader';
export { RecordHealthData } from './staff/planning/RecordHealthData';
export { RecordMultipleHealthData } from './staff/planning/RecordMultipleHealthData';
export { SortableList } from './staff/planning/SortableList';
export { StickerModal } from './staff/planning/StickerModal';
export { Stickers } from './staff/planning/Stickers';
export { StyledCheckbox } from './staff/planning/StyledCheckbox';
export { TimePicker } from './staff/planning/TimePicker';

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
