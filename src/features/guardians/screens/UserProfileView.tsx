/*
 * Shows one person's photo, contact details and profile sections, with nothing editable in place.
 * The person comes either from the store or from the route, and that one choice also settles
 * whether the edit link appears and which relation goes down to ProfileSections. The guard's
 * answer is handed to useProfileLoads, where it holds back the requests; it doesn't change what is
 * drawn here. Whether the photo is open is the only state kept locally.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useBackKey } from '../../../frame/useBackKey';
import { useGuard } from '../../../frame/useGuard';
import { DEFAULT_IMAGES } from '../../../core/constants/kit';
import { getFileUrl } from '../../../core/files';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { goBack } from '../../../kit/NavigationUtils';
import { StyledTextV2 } from '../../../kit/StyledText';
import { SharedConfig } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { Portrait } from './Portrait';
import { ProfileSections } from './ProfileSections';
import { Value } from './ReviewSections';
import { useProfileLoads } from './useProfileLoads';

/** A parent as the school knows them: one's own profile, or that of the child's other parent. */
export default function UserProfileView() {
  const isAllowed = useGuard('UserProfileView:view');
  const navigation = useNavigation();
  const { isParentsAndGuardian, userData } = useParams<'UserProfileView'>();
  const me = useAppSelector(state => state.userDetails.data?.me);
  const [isPhotoOpen, setPhotoOpen] = useState(false);
  // A route that names no user means one's own profile, and so does one that names the signed-in
  // user: with me.ID 7, both a missing userData and a user with ID 7 give true, while ID 9 gives
  // false. It is worked out again on each render, so it follows the store when `me` arrives later.
  const isOwn = !userData?.user || userData.user.ID === me?.ID;
  // The store knows a photo that was changed since the list was drawn.
  const person = (isOwn ? me : userData.user) ?? {};
  // While the person has no identification number, the hook skips the identity card request but
  // still asks for relation names and document types. Its callback depends on the number, so the
  // card is asked for once the number turns up.
  useProfileLoads(person.parent?.identificationNo, isAllowed);
  useBackKey();

  // The person may be an empty object here, so each field read below needs its own fallback. For
  // fkRelation the two empty values differ: undefined goes with one's own profile, null with
  // another person whose relation isn't known.
  return (
    <View style={styles.page}>
      <Header
        routeName={t('common.myProfileText')}
        hideChildHeader
        backButton={() =>
          isParentsAndGuardian ? navigation.navigate('Guardians', { toastParam: null }) : goBack(navigation)
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        {isOwn && (
          <Touch
            role="link"
            style={styles.edit}
            onPress={() => navigation.navigate('EditProfile', { showTabBar: false })}
          >
            <StyledTextV2 h7 style={{ color: SharedConfig.Colors.primaryTextColor }}>
              {t('common.edit')}
            </StyledTextV2>
          </Touch>
        )}
        <Portrait
          person={person}
          photo={getFileUrl(
            person.imageKey || DEFAULT_IMAGES.DEFAULT_AVATAR_URL,
            person.imageKeyPresignedURL,
          )}
          isOpen={isPhotoOpen}
          onToggle={() => setPhotoOpen(!isPhotoOpen)}
        />
        <Value
          label={t('common.contactNumber')}
          text={`${person.mobilePhoneCountryCode ?? ''} ${person.mobilePhone ?? ''}`}
        />
        <Value label={t('accountAndSettings.emailAddress')} text={person.email ?? ''} />
        <ProfileSections
          nricNumber={person.parent?.identificationNo}
          nricPlaceholder={t('common.nricOrFinNumberCaps')}
          fkRelation={isOwn ? undefined : (userData?.fkRelation ?? null)}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { padding: 20, gap: 15 },
  edit: { alignSelf: 'flex-end' },
});
