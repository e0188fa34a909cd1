/*
 * Draws one guardian's profile from what `useGuardianProfile` returns, which also supplies the
 * handlers for the buttons here. Until there is a guardian, `EmptyList` takes the place of the
 * portrait and details, and its retry is the same `reload` that a pull on the page runs. What lies
 * over the page hangs on one value, `open`, which is 'photo', 'reset', 'notice' or undefined, so
 * no two of the three can show together.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { getFileUrl } from '../../../core/files';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { useBottomBar } from '../../../kit/base/useBottomBar';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import { CreateNotice } from './CreateNotice';
import { GuardianDetails } from './GuardianDetails';
import { useGuardianProfile } from './useGuardianProfile';
import { Portrait } from './Portrait';
import { ResetPassword } from './ResetPassword';

export default function GuardianProfile() {
  // Setting `open` replaces what was open before, and `close` ends the reset card and the notice.
  // The portrait's toggle passes undefined when anything is open and 'photo' otherwise, so one
  // handler serves both ways.
  const { guardian, open, setOpen, close, toast, ...profile } = useGuardianProfile();
  // Used as the page's bottom padding, so that the remove button, which comes after the scrolled
  // part, ends above that height.
  const bottom = useBottomBar();
  // The remove button stands outside the `ScrollView` and so stays put while the details scroll.
  // It is disabled during `isRemoving`, so a second press cannot start another removal.
  // `ResetPassword` is mounted just while `open` is 'reset', because unmounting is what clears the
  // typed PIN.
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Header routeName={t('guardian.guardianProfiles')} backButton={profile.goToList} hideChildHeader />
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={profile.isReloading} onRefresh={profile.reload} />}
      >
        {guardian ? (
          <>
            <Touch role="link" style={styles.edit} onPress={profile.edit}>
              <StyledTextV2 h7 style={{ color: SharedConfig.Colors.primaryTextColor }}>
                {t('common.edit')}
              </StyledTextV2>
            </Touch>
            <Portrait
              person={guardian}
              photo={getFileUrl(guardian.profilePhotoKey, guardian.profilePhotoKeyPreSignedUrl)}
              isOpen={open === 'photo'}
              onToggle={() => setOpen(open ? undefined : 'photo')}
            />
            <GuardianDetails
              guardian={guardian}
              reasons={profile.reasons}
              onEdit={profile.edit}
              onReset={() => setOpen('reset')}
              onInfo={() => setOpen('notice')}
            />
          </>
        ) : (
          <EmptyList state={profile.state} onRetry={profile.reload} />
        )}
      </ScrollView>
      {guardian && profile.canRemove && (
        <CommonButton
          type="secondary"
          textBold
          name={t('accountAndSettings.removeGuardian')}
          buttonWidth="90%"
          customColor={baseStylesV2.baseColor.status.error}
          containerStyle={styles.remove}
          disabled={profile.isRemoving}
          handleClick={profile.onClickRemove}
        />
      )}
      {toast && <ToastMessage {...toast} />}
      {open === 'reset' && <ResetPassword onSubmit={profile.resetPassword} onClose={close} />}
      {open === 'notice' && (
        <CreateNotice
          modalTitle={t('guardian.guardianEnsureVerification')}
          onUnderstood={close}
          onClose={close}
          onBeside={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStyles.white },
  content: { padding: 20, gap: 15 },
  edit: { alignSelf: 'flex-end' },
  remove: { alignSelf: 'center', marginVertical: 15 },
});
