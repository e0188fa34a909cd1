/*
 * Holds the index of widgets and utilities to the names that other apps use, twice over. While
 * compiling, the names in each string are split into a union and compared with a widget's
 * properties, a utility's members or the index's exports; a stranger among them becomes a type
 * that can't pass as 'known'. At run time the same calls leave values that the first test
 * inspects, since a declared type doesn't prove that a value is there. A run that strips types
 * without checking them sees just that second half. The last test goes through the index to
 * storage, where the user's token and the school's settings are shared.
 */
import type { ComponentProps, ComponentType } from 'react';
import * as kit from './kit';

/**
 * Splits a string literal at its spaces into a union of words. Words<'item t'> takes 'item' off,
 * goes on as Words<'t', 'item'>, and ends with 'item' | 't'. Carrying the result along in `Found`
 * keeps the recursion in tail position, which the compiler follows much deeper than other
 * recursive conditional types; the long list of exports below relies on that. Keep single spaces
 * between words: two in a row yield an empty word, which no widget takes as a property. A text
 * typed as plain `string` doesn't split and stays `string`.
 */
type Words<Text extends string, Found = never> = Text extends `${infer Word} ${infer Rest}`
  ? Words<Rest, Found | Word>
  : Found | Text;
/**
 * `Exclude` goes through the union word by word and drops those found in `Names`, so never remains
 * when all of them exist. With the names 'item' | 't', the text 'item tt' leaves 'tt'. The
 * comparison is by exact spelling, case included. If a widget's properties are typed `any`, or
 * have a string index, each word counts as a name, so for such a widget the list documents usage
 * without testing it.
 */
type Unknown<Names, Text extends string> = Exclude<Words<Text>, Names>;
/**
 * The brackets keep the conditional from distributing over a union. Over a bare never it would
 * have no members to visit and give never, instead of 'known'. With wrong names it hands back the
 * names themselves, so the compiler's message reads that 'tt' is not assignable to 'known', and
 * two wrong names show up together as a union.
 */
type Verdict<Wrong> = [Wrong] extends [never] ? 'known' : Wrong;

/** The compiler refuses names of properties that the widget doesn't take, and says which. */
const uses = <Widget extends ComponentType<any>, Text extends string>(widget: Widget, _properties: Text) =>
  (widget && 'known') as Verdict<Unknown<keyof ComponentProps<Widget>, Text>>;

/**
 * Each entry runs when the module loads. `uses` ignores the words then and returns 'known' for a
 * widget that exists, or the undefined it was given, which the first test looks for. `satisfies`
 * at the end is what turns a wrong name into an error: changing 'chartData t' to 'chartData tt'
 * gives that entry the type 'tt'. The key is a label only; the widget compared is the one passed
 * as first argument, so keep the two alike. Names alone are compared: types of properties, and
 * required ones left off the list, are not.
 */
const widgets = {
  AbsoluteViewHOC: uses(
    kit.AbsoluteViewHOC,
    'children handleClose doneAction cancelText doneText headerText',
  ),
  AccessOptionButton: uses(kit.AccessOptionButton, 'accessLevel onChangeAccessLevel t'),
  AccordionSelector: uses(
    kit.AccordionSelector,
    'isVisible data selectedValues heading header onSubmit onClose t developmentalOrLearningAreaObjectives isInfant2Nursery isPVE foreignKeyName titleField',
  ),
  ActionListModal: uses(
    kit.ActionListModal,
    'visible handleClose actionLists nativeElement topOffset leftOffset containerWidth',
  ),
  AddButton: uses(kit.AddButton, 'buttonName callback createCallback testID'),
  AddClassActivityPhoto: uses(
    kit.AddClassActivityPhoto,
    'mediaList failedMediaList handleAddMedia removeMedia handleMediaReupload openViewer t isMandatory mediaConfigs errorMessage minimumMediaReqired translationText showMinimunRequired',
  ),
  AgendaComponent: uses(
    kit.AgendaComponent,
    'items renderItem loadItemsForMonth onDayPress onDayChange onCalendarToggled calendarOpened selectedDateString onAgendaItemClicked disableAllTouchEventsForDisabledDays hideEmptyDates t activeChildID',
  ),
  AlbumLayout: uses(
    kit.AlbumLayout,
    'imageArray hideGridView hideHeaderCount isVisible imageIndex isDisabled editCaption t handleClose updateIndex createOrUpdateCaptionText refetchMediaDownloadUrl',
  ),
  AnimatedDropDown: uses(
    kit.AnimatedDropDown,
    'title options index childID enableEdit handleEdit removeAll removeAttendance activeComponent centreScope isHQStaff isEventCreator guestRelationship',
  ),
  AnnouncementPreview: uses(
    kit.AnnouncementPreview,
    'message t briefReceipient tabIndex showRecipientCollapseIcon showAll showOrHideRecipients multipleReceiver showToField handleUrlClick userFullName creatorRole isStaff isParentApp',
  ),
  AttendanceChart: uses(kit.AttendanceChart, 'chartData t'),
  AttendanceListAbsent: uses(kit.AttendanceListAbsent, 'item t'),
  AttendanceListItem: uses(
    kit.AttendanceListItem,
    'title subTitle presentStatus checkInOutList profilePicture showAlert cdn_url isClickable onListItemClick isEditable onClickEdit revertAction isProcessing statusLabelContainerStyle isInfoCard hideAbsentCICO remarkAndReason onPressName onPressAvatar t',
  ),
  AttendanceListPresent: uses(kit.AttendanceListPresent, 'item navigation screenName t'),
  AutoCompletion: uses(
    kit.AutoCompletion,
    'options handleChange onFocusOrBlur label placeholder selectedValue selectedItem renderItem renderAccessory lineWidth baseColor tintColor topOffset editable style itemStyle',
  ),
  AutoCompletionSearch: uses(
    kit.AutoCompletionSearch,
    'toggleTxtInpt searchPlaceHolder showCancel handleSearch searchTxt modalProp isStaffDashboard searchToggle changeToggle forceUpdate',
  ),
  AutoLoginComp: uses(kit.AutoLoginComp, 'authToken loginCred fetchUserDetails loginUser signOut'),
  AvatarNavigator: uses(
    kit.AvatarNavigator,
    'image_url avathar_text useFirstLetter customHeight customWidth customFontSize navigation navigateTo navigateParams',
  ),
  AvatarTitleCard: uses(kit.AvatarTitleCard, 'imageUrl title subTitle width height'),
  BroadcastListCard: uses(
    kit.BroadcastListCard,
    'desc isRead title message createdAt publishedDate roleColor hasAttachment fromUserName isParentApp recalledTime t tabIndex updatedAt recalledDate from broadcastStatus isStaff sendEmail creatorRole multipleReceiver',
  ),
  BulkTemperatureUpdateModal: uses(
    kit.BulkTemperatureUpdateModal,
    't visible childrenData totalCount date getAllHealthRecords closeModal handleBulkUpdate',
  ),
  CachedImage: uses(
    kit.CachedImage,
    'source style imageStyle resizeMode authToken customDefaultPhoto defaultPhotoLocalAsset shouldHandleError onErrorProp showIndividualMediaLoader onLoad children',
  ),
  CalendarButton: uses(
    kit.CalendarButton,
    'date onDateChange onLeftArrowClicked onRightArrowClicked format minDate maxDate disabled iconColor containerStyle datePickerStyle datePickerCustomStyles',
  ),
  CareJournalChildCard: uses(
    kit.CareJournalChildCard,
    'childImageUrl childName childAge careJournalStatus tagData',
  ),
  CareJournalIconList: uses(kit.CareJournalIconList, 'iconName iconColor iconOutlineColor'),
  CareJournalLabels: uses(kit.CareJournalLabels, 'title subTitle allergies'),
  CenterSwitch: uses(kit.CenterSwitch, 'list selectedCenter handleChangeCenter'),
  CheckInHeader: uses(kit.CheckInHeader, 'username t'),
  CheckInStatusButton: uses(kit.CheckInStatusButton, 'buttonType active temperature disabled onPress'),
  CheckboxDropdown: uses(
    kit.CheckboxDropdown,
    'options selectedOption handleChange placeholder disabled iconSize iconColor style',
  ),
  CheckboxDropdownWithoutModal: uses(
    kit.CheckboxDropdownWithoutModal,
    'options selectedOption handleChange disabled iconColor iconSize style',
  ),
  ChildAvatar: uses(
    kit.ChildAvatar,
    'imageUrl title subTitle careJournalStatus expanded expandCard isEdit isProfile noteFn tagFn isNotesIconFilled isTagIconFilled profileNav',
  ),
  ChildCheckIn: uses(
    kit.ChildCheckIn,
    'visible isCheckIn translate childLists options handleChildSearch getChildRelations childCheckIn handleClose handleChange',
  ),
  ChildCheckInOutFilter: uses(
    kit.ChildCheckInOutFilter,
    'visible toggleHealthModal loadData onFilterChange onLevelChange allLevels classList levels classes startDate endDate date t',
  ),
  ChildHealthTempModal: uses(kit.ChildHealthTempModal, 'visible closeModal handleCheckin childData date t'),
  ChildList: uses(
    kit.ChildList,
    'list childProfileRouting disableModal isStaffList searchStatus emptyResultText',
  ),
  ChildRemark: uses(kit.ChildRemark, 't handleUpdateVerificationRemark onChangeTextCB remarkText'),
  CircleImageCard: uses(
    kit.CircleImageCard,
    'messageTitle titleStyle flag date mesageDesc imageUri alignAvatar lastBoxComp noBorder',
  ),
  ClassAttendanceCard: uses(kit.ClassAttendanceCard, 'item t'),
  ClassFilter: uses(
    kit.ClassFilter,
    'classList onChangeClass defaultValue valueExtractorKey labelColor fontSize multiline style inputContainerStyle dropdownOffset pickerStyle dropdownPosition renderAccessory',
  ),
  CommonButton: uses(
    kit.CommonButton,
    'name type handleClick disabled buttonHeight buttonWidth customColor customBackground containerStyle customTextStyle textBold children',
  ),
  CommonClassFilter: uses(
    kit.CommonClassFilter,
    'filterWidth options renderLeftItem filterName filterActive handleChangeFilter handleToggleFilter',
  ),
  ConfirmChildCheckin: uses(
    kit.ConfirmChildCheckin,
    'visible firstName lastName date isCheckIn checkInOutTime verifyAction handleClose translate',
  ),
  ConfirmationModal: uses(kit.ConfirmationModal, 'vissible title subTitle buttons'),
  CustomKeyboard: uses(
    kit.CustomKeyboard,
    'children isScrollView behavior keyboardVerticalOffset keyboardStyle keyboardShouldPersistTaps scrollViewRef scrollViewtestID bounces contentContainerStyle scrollToOverflowEnabled',
  ),
  CustomModal: uses(kit.CustomModal, 'children isVissible headerText closeModal'),
  CustomOptionIcons: uses(
    kit.CustomOptionIcons,
    'customIcon customText customFontSize customTextColor customHeight customWidth customBackColor isActive disabled onPress',
  ),
  CustomPicker: uses(
    kit.CustomPicker,
    'visible handlePickerModal selectedFileLists types restrictVideo hasMultiple mediaType',
  ),
  CustomToastMessage: uses(
    kit.CustomToastMessage,
    'toastMessage navigationTo tooltipIcon customTooltipStyle customTooltipTextStyle enableMarquee',
  ),
  CustomWebView: uses(
    kit.CustomWebView,
    'url closeWebView hideWebViewUrl iconColor useNavigationStateChange',
  ),
  DateRange: uses(kit.DateRange, 'title desc fromDate toDate translation childId callBack'),
  DateSelector: uses(
    kit.DateSelector,
    'modalVisible title subTitle data primaryClick closeModal secondaryClick hideCancelButton cancelButton confirmButton allowMultiple modalBackground contentContainerStyle cancelTextStyle confirmTextStyle',
  ),
  DateTimePicker: uses(
    kit.DateTimePicker,
    'dateTime formattedDateTimeValue pickerMode pickerFomat minDate maxDate currentDate onDateTimeChange labelText placeHolderText placeholderTextColor customPlaceholderTexColor pickerDisable disabledColor isError baseColor tintColor showIcon calendarIcon calendarIconName calendarIconColor customField customHeight containerStyle inputContainerStyle pickerStyle inputTextStyle minInterval confirmBtnText cancelBtnText testID',
  ),
  DeclineCheckIn: uses(
    kit.DeclineCheckIn,
    'visible toggleDeclineModal childData loadDeclineReasons onSaveChange options isCheckIn isGuardian headerText name subTitile profileImage t',
  ),
  DialogBox: uses(
    kit.DialogBox,
    'visible handleClose onSendCB onCancelCB label placeholder cancelLabel doneLabel animationType multiline customTextField textFieldlabel textFieldValue extraContent customStyle',
  ),
  DismissCheckOut: uses(
    kit.DismissCheckOut,
    'visible toggleDismissModal getData checkInOutData allChildRelations onSaveChange onDeclineCheckOut titleText t',
  ),
  EditPhoto: uses(kit.EditPhoto, 'editAction'),
  EditableStaffList: uses(
    kit.EditableStaffList,
    'options centerId findAllStaff confirmedLatePickup saveAction handleCancel handleChange handleDeletion translate saveBtnText cancelBtnText baseColor tintColor',
  ),
  ErrorAlert: uses(kit.ErrorAlert, 'isVisible errorMessage showErrorMessage isAutoHide'),
  EventCard: uses(
    kit.EventCard,
    'heading eventType imageUri imageHeight from to location eventStatus eventDeadline cardSlide style handleCardClick',
  ),
  EventComponent: uses(kit.EventComponent, 'data t onClickNavigationCB'),
  EventFilter: uses(
    kit.EventFilter,
    'eventTitle eventCount levelList classList levelSelected classSelected applyFilter filterToggleCB setPreviousState clearPreviousState saveSelectedLevel saveSelectedClass removeSelectedClass getLevelCb headerComponent',
  ),
  FAB: uses(kit.FAB, 'options active handleFABPress addAction disableBtn isKLO testID'),
  ForceUpdateModal: uses(
    kit.ForceUpdateModal,
    'checkMobileVersion mobileVersion navigation connectToSendBirdChat',
  ),
  Health: uses(
    kit.Health,
    'childId date schoolId userDetails t health injuryTypes fetchInjuryTypes getHealthData updateInjury handleClose isAddingMode checkIn isChildAttendance customHeight markedInjury selectedInjuryType healthRemarks onStickmanSelectCB onInjuryTypeChangeCB onRemarksChangeCB',
  ),
  HealthActivityCard: uses(kit.HealthActivityCard, 'healthParameter value iconUri'),
  HealthCard: uses(kit.HealthCard, 'item t toggleTemperatureModal currentDate'),
  HealthRecordCard: uses(kit.HealthRecordCard, 'tempList date t'),
  ImageGridCard: uses(
    kit.ImageGridCard,
    'imageArray imageHeight customDate dateColor heading desc style staffClassActivity handleCardClick t',
  ),
  ImageViewModal: uses(kit.ImageViewModal, 'imageArray modalVissible modalClose t'),
  InAppBrowser: uses(kit.InAppBrowser, 'initialUrl isVisible handleClose'),
  IndividualFilterComponent: uses(kit.IndividualFilterComponent, 'data selected handleClick'),
  LatePickUp: uses(
    kit.LatePickUp,
    'isVisible childData checkInOutTime confirmedLatePickup options centerId findAllStaff handleSubmit handleClose translate handleEdit',
  ),
  LearningGoalsPreview: uses(
    kit.LearningGoalsPreview,
    'data selectedLearningGoals onEdit disableEdit translation activityType isInfant2Nursery isPVE hasDevelopmentalAreaOrLearningArea',
  ),
  LessonPlan: uses(kit.LessonPlan, 'data onEdit disableEdit handleRemoveSelectedLesson translation'),
  LessonPlanSelector: uses(
    kit.LessonPlanSelector,
    'isVisible heading header portfolioTermOptions currentPortfolioTerm handleChangeLessonTerm data selectedPlans lessonLoader onSubmit onClose t',
  ),
  LinkPreview: uses(kit.LinkPreview, 'url handleURLClickCB ignorePreview'),
  ListCard: uses(
    kit.ListCard,
    'title thumbnailURL subTitle secondSubtitle isShowExclamationMark guardianStatus t validityDates remarkText onPress disabled testID titleStyle subTitleStyle secondSubtitleStyle remarkTextStyle customListItemStyle customContainerStyle',
  ),
  MediaUploader: uses(
    kit.MediaUploader,
    'title uploaded placeholderImage translate uploadCallback showSubmitButton hideButton enableCamera mediaType isCropping freeStyleCropEnabled',
  ),
  MessageReplyButton: uses(kit.MessageReplyButton, 'active disabled onPress'),
  MissingCheckinCheckout: uses(
    kit.MissingCheckinCheckout,
    'multipleCheckInOutData date updateStaffLeave childData fkCentre requiredFieldList t checkInOutUpdate StaffcheckInOutUpdate verifyCheckInOutForStaff updateCheckInOutList closeCheckInOutModal showRecordUpdatedMessage',
  ),
  ModalCard: uses(
    kit.ModalCard,
    'modalVisible title desc children primaryClick secondaryClick handleModal confirmButton cancelButton hideCancelButton hasPrimaryClickValidation isNotHidden cancelButtonColor confirmTextStyle cancelTextStyle contentContainerStyle modalBackground hasBorderRadius',
  ),
  ModalHeader: uses(
    kit.ModalHeader,
    'onSubmit onCancel cancelText submitText headingText hasCancelIcon iconsize customView customViewWidth customMargin hideBorder',
  ),
  ModalHoc: uses(kit.ModalHoc, 'children closeModal'),
  MultiChildSelect: uses(
    kit.MultiChildSelect,
    'placeholder isMandatory placeHolderTextStyle placeHolderText options selectedOptions avatharView emptyDataText createNewItem createTagFlag hasInputTextOption disableInputFieldClick hasShowMoreOption enableAutoFocus t translation',
  ),
  MultiSelect: uses(
    kit.MultiSelect,
    'options selectedItems handleChange placeholder renderChip renderSelectedChip',
  ),
  MultipleCheckinCheckout: uses(
    kit.MultipleCheckinCheckout,
    'item idx multipleCheckInOutData updateCheckInOutInfo updateReason t updateStaffLeave date requiredField',
  ),
  MultipleLeaveUpdation: uses(
    kit.MultipleLeaveUpdation,
    'leaveData idx reasons updateLeaveObject deleteLeaveRange',
  ),
  NRICUpload: uses(
    kit.NRICUpload,
    'visible handleClose handleSubmit translate frontImage backImage frontCardUrl backCardUrl headerColor buttonText hideFrontCard hideBackCard viewMode disableModalView',
  ),
  NRICUploadButton: uses(
    kit.NRICUploadButton,
    'status nricNumber nricPlaceholder translate containerStyle handleUpload isNRICEdit isAddGuardian hidePhotoId isHideUploadButton isNricUploaded isUploadDisabled btnText customBtnColor viewMode checkData isGuardian guardianVerificationStatus handleShowOrHideInfoBox resetPinCB',
  ),
  NewsCard: uses(kit.NewsCard, 'username time newsTitle newsDescription'),
  NotificationIcon: uses(kit.NotificationIcon, 'iconName isRead'),
  OVDropdown: uses(
    kit.OVDropdown,
    'options selectedOption handleChange placeholder placeHolderasText disabled isValueDisabled dropArrowColor dropDownNewStyle itemStyle placeHolderStyle selectedOptionStyle touchableContainerStyle customOptionContainerStyle',
  ),
  Onboarding: uses(kit.Onboarding, 'onboardVisible handleClose onboardData navigation'),
  PdfList: uses(kit.PdfList, 'item url presignedFileKey removePdf viewPdf pdfUpload t'),
  RNAgenda: uses(
    kit.RNAgenda,
    't hideEmptyDates calendarOpened selected loadItemsForMonth onDayChange onDayPress refreshing',
  ),
  RNDatePicker: uses(
    kit.RNDatePicker,
    'date mode format minDate confirmBtnText cancelBtnText showIcon hideText onDateChange ref',
  ),
  RSVPComponent: uses(kit.RSVPComponent, 'list title activeComponent handleClick'),
  RelatedChildCard: uses(
    kit.RelatedChildCard,
    'translate childName relationship containerStyle validFrom validTo isLoggedInUser editChildGuardianDetails',
  ),
  ResourceComponent: uses(kit.ResourceComponent, 'data t navigation'),
  ResourceSectionComponent: uses(
    kit.ResourceSectionComponent,
    'resourceData editMode pdfViewHandler pdfDownloadAction resourceDeleteAction resourceEditAction addResourceAction sectionActionLists primaryColor t containerStyle',
  ),
  ScanQR: uses(kit.ScanQR, 'scanMode toggleState closeScanModal renderTopContent translate'),
  ScrollViewWithLoadMore: uses(
    kit.ScrollViewWithLoadMore,
    'loadMoreData defaultStyle isHeaderAutoHide onScrollAnimated isContentScroll children',
  ),
  SearchBar: uses(
    kit.SearchBar,
    't showSearchField handleChangeTextCallback isUsingDebounce onInputBlurCallback navigation searchParam',
  ),
  SearchHeader: uses(kit.SearchHeader, 'handleChangeTextCallback isUsingDebounce navigation'),
  SearchableSelect: uses(
    kit.SearchableSelect,
    'placeholder placeHolderTextStyle placeHolderText options selectedOptions avatharView emptyDataText createNewItem onSelectionSearch handleSelectChange handleRemoveItemFromSelect',
  ),
  ShowMoreChild: uses(
    kit.ShowMoreChild,
    'childData currentChild getChildName translate headerComponent setCurrentChildId fetchPageData',
  ),
  ShowPhoto: uses(kit.ShowPhoto, 'imageUri eventTitle event'),
  SortableList: uses(
    kit.SortableList,
    'lists onDragCallback sortType firstSection isDragging delayLongPressTime activeColor activeTextColor activeIconColor description sortContainerStyle flatListProps',
  ),
  StaffAttendanceList: uses(kit.StaffAttendanceList, 'item handleNavigation t'),
  StaffCheckinTempModal: uses(kit.StaffCheckinTempModal, 'visible closeModal handleCheckin t'),
  StaffEventList: uses(kit.StaffEventList, 'eventListData navigate route eventStatus'),
  Stepper: uses(
    kit.Stepper,
    'stepNo finalStep title t flexValue showProgressBar showTitleContent customSubContainerStyle',
  ),
  StickerModal: uses(
    kit.StickerModal,
    'visible t handleClose handleDone loadStickerData stickers selectedStickers animation',
  ),
  Stickers: uses(
    kit.Stickers,
    'stickers selectedStickers toggleSticker disableSelection horizontal style containerStyle',
  ),
  Stickman: uses(kit.Stickman, 'injuries currentInjury width height onClick changeInjuryType'),
  StyledCheckbox: uses(kit.StyledCheckbox, 'title options selectAll selectAllCaption defaultValue onChange'),
  StyledText: uses(
    kit.StyledText,
    'style h1 h2 h3 h4 h1albumTitle h3albumTitle h3albumCount iconText caption h7 temperature imgCaption isMandatory children',
  ),
  Summary: uses(kit.Summary, 'summaryData tabChange t'),
  SwipeableCard: uses(
    kit.SwipeableCard,
    'swipeable children hasCardEdit handleCardEdit hasCardDelete handleCardDelete disableSwipeLeft customSwipeableWidth childFirstName childLastName childImageKey className checkInOutTime guardianName guardianImageKey statusLabel hideEditView handleEdit',
  ),
  SystemAnnouncementAlert: uses(kit.SystemAnnouncementAlert, 'isVisible announcementData handleDismiss t'),
  TabHeader: uses(
    kit.TabHeader,
    'tabMenu onTabChanged initialTab additionalBottomMargin customTabHeaderContainer customTabMenuContainer customTabStyle customTabActiveStyle customTabTextStyle customTabTextActiveStyle',
  ),
  TabbedView: uses(
    kit.TabbedView,
    'initialPage children onChangeTab sessionMode isChildAttendance switchMode tabShadow stickyHeader refreshControl loadMoreData onScrollAnimated isContentScroll tabHeadTextStyle photoCustomTabStyle style childRef',
  ),
  TableText: uses(kit.TableText, 'dataList numColumns width style'),
  TeacherEventCard: uses(
    kit.TeacherEventCard,
    'imageUri imageHeight heading eventType from to cardSlide location eventStatus eventDeadline style',
  ),
  TemperatureChart: uses(
    kit.TemperatureChart,
    'points yAxis xAxis strokeWidth fillColor labelFormatY labelFormatX',
  ),
  TemperaturePicker: uses(
    kit.TemperaturePicker,
    'handleTemperature setTemperatureMarked temperature showKeyboard showInput goBack marginBetween',
  ),
  TemperaturePickerView: uses(
    kit.TemperaturePickerView,
    't temperature handleChange setButtonStatus toggleAction hideDefaultTemp',
  ),
  TextField: uses(
    kit.TextField,
    'label value defaultValue placeholder onChangeText onBlur keyboardType autoCapitalize maxLength secureTextEntry disabled required baseColor tintColor labelHeight lineType style inputContainerStyle containerStyle labelTextStyle renderRightAccessory',
  ),
  TimePicker: uses(kit.TimePicker, 't scheduleCheckbox scheduleDate scheduleTime saveScheduleAndExpiry'),
  TimeTemperatureInfo: uses(kit.TimeTemperatureInfo, 'item'),
  TimeTemperatureList: uses(kit.TimeTemperatureList, 'lists t'),
  ToastMessage: uses(
    kit.ToastMessage,
    'desc toastMode btnText navigationTo bottomOffset customToolTip customToolTipStyle t',
  ),
  TodaysEventCard: uses(kit.TodaysEventCard, 'item'),
  ToggleSwitch: uses(
    kit.ToggleSwitch,
    'tapEnabled primaryText secondaryText primaryColor secondaryColor adornment handleToggle',
  ),
  UploadImage: uses(kit.UploadImage, 'uploadAction'),
} satisfies Record<string, 'known'>;

/**
 * Checks names against the index's own exports. One type covers all elements, so a single unknown
 * name changes the type of the whole array, and the annotation 'known'[] on `others` refuses it.
 * The cast concerns types alone: at run time the array holds the real names, such as 'Scale', and
 * never the word 'known'. The first test depends on that, as it looks each one up in the index.
 * `Text extends string` makes the compiler infer the literal, not `string`, without which there
 * would be no words to split.
 */
const names = <Text extends string>(text: Text) =>
  text.split(' ') as Verdict<Unknown<keyof typeof kit, Text>>[];

/** What isn't drawn, or takes whatever it stands for. */
const others: 'known'[] = names(
  'baseStyles baseStylesV2 Scale SharedConfig StyledTextV2 textStyles avatarStyles buttonStyles inputTextStyles mainStyles shadowStyles textfieldStyles imageStyles navStyles sectionStyles curvedCardStyle FlatListLoader CustomScrollView CustomScrollViewHandler AutoHideAnimated HeaderUtils Loader FormErrorMessageLabel Checkbox OtpComp CustomAlert GraphQLClientUtils makeServiceClient defaultServiceClient actionHandlerWithFeatureFlag TOAST_MODE FormHelper Utils NavigationUtils PromiseUtil msGetGraphQLClient Can Footer CalendarWidget CustomButtonComponent ExploreMoreSVGIcons InfoBox PDFViewer SVG_ICONS ShareUtils FirebaseUtils CheckInOutSuccess StatusFilter StatusFilterAttendance StatusLabel CareJournalTags SOAUtils HealthUtils AttendanceUtils ChildCareActivitiesIcons ImagePicker Search SlideDown HealthRecord RecordHealthData RecordMultipleHealthData FilledTextField OutlinedTextField VideoPlayer',
);

/**
 * Compares names with the members of one object, in types like `names`, but at run time it returns
 * only those that the object lacks. If `kit.SharedConfig` has both 'Colors' and 'setTheme' the
 * result is empty; without the second it is ['setTheme']. `in` asks whether the key is there,
 * inherited ones included, and not whether its value is defined. It throws on anything that isn't
 * an object, so a group that is undefined stops this file while it loads, before a test has run.
 */
const members = <Of extends object, Text extends string>(of: Of, text: Text) =>
  text.split(' ').filter(name => !(name in of)) as Verdict<Unknown<keyof Of, Text>>[];

/**
 * The spreads join what each group lacks into one flat list, so an empty list means that nothing
 * is missing anywhere. The annotation covers the type of each spread, which makes one misspelt
 * member a compile error here, reported with its name. Because the list holds bare names without
 * their group, a failing run says that 'goBack' is missing but not from which object; the calls
 * below tell. A new member that other apps come to rely on belongs in the string of its group.
 */
const missing: 'known'[] = [
  ...members(
    kit.Utils,
    'storeAsyncStorage retrieveAsyncStorage removeItemValue handleResponse getFullName getChildName capitalizeString capitalizeFirstLetter translateStatusText translateStatusColor getBadTemperatureThreshold checkIfJson isCheckInAtTheMoment checkAppPermission saveImageToDevice handleCheckIsUrlPresigned handleCheckIsPresignedUrlExpired',
  ),
  ...members(kit.GraphQLClientUtils, 'ExtraHeaderStore authLink getGraphQLClient'),
  ...members(kit.NavigationUtils, 'goBack handleBackPress'),
  ...members(kit.FirebaseUtils, 'getPermission addOrUpdateUserDeviceData'),
  ...members(kit.FormHelper, 'PHONE_VALIDATE_REGEX'),
  ...members(kit.SOAUtils, 'separateThousands'),
  ...members(kit.ShareUtils, 'shareDocuments'),
  ...members(kit.HealthUtils, 'getInjuryInfo'),
  ...members(kit.AttendanceUtils, 'getCheckInOutPairs'),
  ...members(kit.Scale, 'scaledWidth scaledHeight scaledFont'),
  ...members(kit.SharedConfig, 'Colors setTheme'),
];

// The compiler has already judged the names against the declared types. These three checks look at
// the values, which the types can't vouch for: an export may be declared and still be undefined
// once the modules have loaded.
test('the index gives apps of their own what they call', () => {
  // The list was filled while the module loaded. Comparing it with an empty one, and not just its
  // length with zero, makes a failure print the names that are missing.
  expect(missing).toEqual([]);
  // The types say 'known' for each entry, but `uses` passes an undefined widget through, and that
  // is what the filter keeps. A failure shows undefined without the widget's name, since the keys
  // are dropped here; look at `widgets` itself to find which one it was.
  expect(Object.values(widgets).filter(found => !found)).toEqual([]);
  // The cast is needed because the types call each name 'known', which is no export of the index,
  // while the strings at run time are the real ones. Only undefined counts as missing, so an
  // export may be any other value; several of these are plain objects or functions, not
  // components.
  expect(others.filter(name => (kit as Record<string, unknown>)[name] === undefined)).toEqual([]);
});

// Another app writes under plain string keys, while the code behind the index reads through
// functions of its own. Both must mean the same entry, so 'authToken' and 'schoolConfig' are part
// of what those apps depend on: renaming a key inside would leave their users without a token and
// their widgets without settings. The steps share one storage and build on each other, so their
// order matters.
test("the widgets of another app find its user's token and its school's settings", async () => {
  // Reaches the functions through the index's groups, as another app would, and not from the core
  // modules, so a group wired to other storage would show up here.
  const { Utils, GraphQLClientUtils } = kit;
  // The value goes in as bare text, not as JSON: the header below has to end in exactly these
  // characters, without quotes around them.
  await Utils.storeAsyncStorage('authToken', 'key');
  // `authLink()` only makes the step; the token is read when the step is called with headers, so a
  // step made before signing in still finds a token stored later. The exact comparison shows that
  // the given header survives and that one is added. As the token's header is spread last, it
  // replaces an `authorization` that the caller passed in.
  expect(await GraphQLClientUtils.authLink()({ 'X-App': 'staff' })).toEqual({
    'X-App': 'staff',
    authorization: 'Bearer key',
  });
  // The settings are a list of pairs of key and value under `data`, the wrapper that stored school
  // settings have elsewhere too. The threshold is text here, not a number.
  const config = { data: [{ key: 'body_temperature_threshold', value: '37.2' }] };
  // `storeAsyncStorage` is given text, so an object has to be serialised first, as
  // `setValidChildren` does with its relations.
  await Utils.storeAsyncStorage('schoolConfig', JSON.stringify(config));
  // The setting comes back as the string '37.2', unconverted. A caller who wants to calculate with
  // it has to turn it into a number.
  expect(await Utils.getBadTemperatureThreshold()).toBe('37.2');
  // Removal has to come after the header was checked, since that step needs the token. The result
  // tells the caller that the entry was removed.
  expect(await Utils.removeItemValue('authToken')).toBe(true);
  // An absent entry reads as null, and this matcher wouldn't accept undefined. The settings stored
  // above are not removed, so a test added below should not assume that they are gone.
  expect(await Utils.retrieveAsyncStorage('authToken')).toBeNull();
});
