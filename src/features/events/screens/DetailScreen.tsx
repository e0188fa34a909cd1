/*
 * Lays out one event from the single page object that `useEventDetail` returns: cover, facts,
 * terms, album button, then the reply form or whatever stands in for it. A record can be drawn
 * before loading is done, while the reply part waits for `isLoaded`. Pressed links go to
 * `page.openAddress`, and the window with the web view is visible for as long as `page.address` is
 * set.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { t } from '../../../i18n/t';
import { late } from '../../../kit/base/late';
import { Touch } from '../../../kit/base/Touch';
import { Window } from '../../../kit/base/Window';
import { CustomWebView } from '../../../kit/browser/CustomWebView';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { EventCover } from './EventCover';
import { EventFacts } from './EventFacts';
import { useEventDetail } from './useEventDetail';

// It checks phone numbers, which takes more code than all the rest.
const RsvpForm = late(() => import('./RsvpForm'));

/** One event, and the active child's reply to its invitation. */
export default function DetailScreen() {
  // The foot of the card shows at most one of three things. Before loading is done, and without an
  // `offText`, it is the placeholder with a retry, given an owner or no record. For a loaded
  // invitation that is closed it is a notice. For an open one with owner and record it is the
  // form, or the invitation's own state and retry while `invitation.data` is missing.
  const page = useEventDetail();
  // The form is keyed by `page.ownerKey`, so another owner gets a freshly mounted form instead of
  // one that carries over local state. Its edits are passed in from the page object and go back
  // through `page.edit`.
  const { navigation, owner, record, invitation, isInvitation, isOpen } = page;
  // A missing record and a record without photos both give an empty list, which leaves out the
  // album button.
  const photos = record?.eventPhotos?.data ?? [];
  return (
    <View style={styles.page}>
      <ScrollView bounces={false} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        <EventCover
          event={record}
          status={isInvitation ? page.status : undefined}
          onClose={() => goBack(navigation)}
        />
        <SafeAreaView edges={['bottom']} style={styles.card}>
          {page.offText && <Notice>{t(page.offText)}</Notice>}
          {record && <EventFacts event={record} isLoaded={page.isLoaded} onLinkPress={page.openAddress} />}
          {isInvitation && <Terms onPress={page.showTerms} />}
          {photos.length > 0 && (
            <CommonButton
              type="primary"
              textBold
              name={t('common.seePhotoAlbum')}
              handleClick={page.openAlbum}
            />
          )}
          {!page.isLoaded && !page.offText && (owner || !record) && (
            <EmptyList state={page.state} onRetry={page.reload} />
          )}
          {page.isLoaded && isInvitation && !isOpen && <Notice>{t('event.rsvpDetailsChange')}</Notice>}
          {page.isLoaded && isInvitation && isOpen && owner && record && (
            <>
              {invitation.data ? (
                <RsvpForm
                  key={page.ownerKey}
                  owner={owner}
                  event={record}
                  invitation={invitation.data}
                  openedFrom={page.openedFrom}
                  edited={page.edited}
                  setEdited={page.edit}
                />
              ) : (
                <EmptyList state={invitation.state} onRetry={invitation.reload} />
              )}
            </>
          )}
        </SafeAreaView>
      </ScrollView>
      <Window visible={!!page.address} animationType="none" onRequestClose={page.closeWebView}>
        <View style={styles.page}>
          <CustomWebView
            url={page.address}
            closeWebView={page.closeWebView}
            useNavigationStateChange={false}
          />
        </View>
      </Window>
    </View>
  );
}

/**
 * The colour is read while rendering. Inside the style sheet it would be fixed at the moment the
 * module is loaded.
 */
const Notice = ({ children }: { children: string }) => (
  <StyledText style={[styles.notice, { color: SharedConfig.Colors.primaryColor }]}>{children}</StyledText>
);

/**
 * The closing sentence is laid out as two pieces in a wrapping row, because only its first piece
 * is a link.
 */
const Terms = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.terms}>
    <StyledText h4>{t('common.termsAndConditions')}</StyledText>
    <StyledText style={styles.text}>{t('common.byClickingSubmit')}</StyledText>
    <View style={styles.line}>
      <Touch role="link" onPress={onPress}>
        <StyledText style={[styles.text, styles.link]}>{t('common.termsAndConditions')}</StyledText>
      </Touch>
      <StyledText style={styles.text}>{t('common.ofTheEvent')}</StyledText>
    </View>
  </View>
);

/**
 * Stands below the components that use it, which works because they read it when they render,
 * after the whole module has run.
 */
const { neutral } = baseStylesV2.baseColor;

/**
 * The negative margin of the card pulls it 50 points up over the foot of the cover, so that its
 * rounded corners show against the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  card: {
    marginTop: -50,
    padding: baseStyles.defaultMarginWidth,
    gap: 16,
    backgroundColor: 'white',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  terms: {
    gap: 6,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: neutral.lighterGrey,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap' },
  text: { ...baseStylesV2.font.h8, color: neutral.darkestGrey },
  link: { fontFamily: baseStylesV2.fontFamily.bold, textDecorationLine: 'underline' },
  notice: { ...baseStylesV2.font.h6, textAlign: 'center' },
});
