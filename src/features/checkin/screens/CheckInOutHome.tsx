/*
 * Lays out the check-in and check-out page and opens what the current step asks for.
 * `useCheckInOutHome` holds the flags and actions: a button leads to the scanner, and the `visit`
 * supplies the children to choose from and the centre. Children listed in `missingChildIds` are
 * asked about one at a time. The store adds the profile and the state of the identity card note.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useMay } from '../../../frame/useMay';
import { Header } from '../../../frame/Header';
import { getFileUrl } from '../../../core/files';
import { getFullName } from '../../../core/text';
import { t } from '../../../i18n/t';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { ScrollViewWithLoadMore } from '../../../kit/lists/ScrollViewWithLoadMore';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { ScanQR } from '../../../kit/scan/ScanQR';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { CheckInCheckOut } from './CheckInCheckOut';
import { ChildListModal } from './ChildListModal';
import { ConnectOmnigateModal } from './ConnectOmnigateModal';
import type { MeRecord } from '../../auth/types';
import { useChildrenToday } from '../useChildrenToday';
import { useCheckInOutHome } from './useCheckInOutHome';
import { SurveyBanner } from './SurveyBanner';
import { UpdateMissingRecords } from './UpdateMissingRecords';

/**
 * Keeps no state of its own; a step opens or closes when `home` or the store changes.
 */
export default function CheckInOutHome() {
  const home = useCheckInOutHome();
  const { visit, missingChildIds } = home;
  const { allChildByParent, allChildByParentLoading } = useAppSelector(state => state.childCheckInOut);
  // The buttons judge by this list, which may be undefined; the store's list above just tells
  // whether the first answer is still due.
  const childrenToday = useChildrenToday();
  // Reloading with children already in the store leaves the buttons usable; loading with an empty
  // list makes them busy.
  const isFirstAnswerDue = allChildByParentLoading && !allChildByParent.length;
  const me = useAppSelector(state => state.userDetails.data?.me);
  const isToldOfCard = useAppSelector(state => state.nricAlertOrToast.state === 'toast');
  // Called on a line of its own, because a hook inside the `&&` chain below would be skipped
  // whenever an earlier term is false.
  const hasProfile = useMay('UserProfileView:view');
  // The note leads to the profile, so it needs the right to view that. It also adds space below
  // the content and can hide the greeting: at a height of 640 the greeting goes, at 700 it stays.
  const isCardMissing =
    hasProfile &&
    home.isGuardianNRICMissingAlertEnabled &&
    isToldOfCard &&
    me?.parent?.nricStatus === 'pending';
  // On a small phone the greeting gives way: the note would lie on Check-Out.
  const hasRoom = useWindowDimensions().height >= 700 || !isCardMissing;
  // Asks for the last ID first: with [4, 9] child 9 comes up, and 4 once 9 is off the list. An
  // empty list gives undefined, finds no child and opens no sheet.
  const missingChild = visit?.children.find(({ ID }) => ID === missingChildIds.at(-1));

  // The scanner, the child list and the sheets are mounted just while their flag is set, so what
  // they keep in their own state is gone after closing. The form for a missing record therefore
  // gets its draft from `home`. The survey banner makes way for the scanner.
  return (
    <View style={styles.page}>
      <Header routeName={t('common.check_in_out')} onRefresh={home.fetchPageData} />
      <ScrollViewWithLoadMore
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, isCardMissing && styles.aboveToast]}
        loadMoreData={home.fetchNews}
        refreshControl={<RefreshControl refreshing={false} onRefresh={home.fetchPageData} />}
      >
        {hasRoom && <Welcome me={me} />}
        <CheckInCheckOut
          toggleState={home.toggleState}
          allChildByParent={childrenToday}
          isRequesting={home.isApiRequested || isFirstAnswerDue || missingChildIds.length > 0}
        />
      </ScrollViewWithLoadMore>
      {home.scan && (
        <ScanQR
          translate={t}
          toggleState={home.delayOnScanSuccess}
          closeScanModal={home.toggleState}
          renderTopContent={() =>
            home.isReading && (
              <ActivityIndicator
                aria-label="Checking the code"
                size="large"
                color="white"
                style={styles.reading}
              />
            )
          }
        />
      )}
      {isCardMissing && (
        <ToastMessage
          desc={t('common.youNeedToUpload')}
          btnText={t('common.goToMyProfile')}
          navigationTo={home.goToMyProfile}
        />
      )}
      {!!home.toastMessage && <ToastMessage desc={home.toastMessage} toastMode="success" />}
      {!home.scan && <SurveyBanner onPress={home.openNotificationModal} />}
      {home.showChild && visit && (
        <ChildListModal
          data={visit.children}
          checkInOutStatus={visit.way === 'check_in'}
          isRequesting={home.isApiRequested}
          doCheckinCheckout={home.doneCheckInOutAction}
          closeModal={home.closePicker}
        />
      )}
      {home.showMissingUpdateModal && visit && missingChild && (
        <UpdateMissingRecords
          // What was typed for one child must never go with another.
          key={missingChild.ID}
          childData={missingChild}
          centreID={visit.centreID}
          isRequesting={home.isApiRequested}
          draft={home.draftOf(missingChild.ID)}
          keepDraft={home.keepDraft}
          addRecordAction={home.updateMissingRecords}
          closeModal={home.dismissMissingRecord}
        />
      )}
      {home.showConnectOmnigateModal && (
        <ConnectOmnigateModal
          onClose={() => home.setShowConnectOmnigateModal(false)}
          onDismiss={home.handleDismissOmnigateReminder}
          onConnect={home.handleConnectOmnigate}
        />
      )}
    </View>
  );
}

/**
 * `me` may be missing until the profile has loaded, hence the optional reads.
 */
function Welcome({ me }: { me?: MeRecord | null }) {
  const name = getFullName(me?.firstname, me?.lastname);
  return (
    <View style={styles.welcome}>
      <AvatarNavigator
        image_url={getFileUrl(me?.imageKey, me?.imageKeyPresignedURL)}
        avathar_text={name}
        useFirstLetter
        customHeight={80}
        customWidth={80}
      />
      <StyledText h3>{t('guardian.welcomeBack')}</StyledText>
      <StyledText h3>{t('guardian.welcomeBackZh')}</StyledText>
      <StyledText h1>{name}</StyledText>
    </View>
  );
}

/**
 * `flexGrow` on the content lets a short page fill the scroll view, which gives the buttons height
 * to grow into. `aboveToast` leaves room to scroll the last button clear of the note.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, padding: 20 },
  aboveToast: { paddingBottom: 180 },
  welcome: { alignItems: 'center', paddingBottom: 20, gap: 4 },
  reading: { marginTop: 80, padding: 20, borderRadius: 10, backgroundColor: baseStyles.modalColor },
});
