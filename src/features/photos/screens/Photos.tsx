/*
 * Shows the recent albums in a slider above a tabbed, paged grid of albums, and turns into a
 * picker when the parent wants to download. The data and the download state come from usePhotos;
 * isChoosing switches the header, the list and the meaning of a tap together. While browsing, a
 * tap opens the album's details; while choosing, it toggles the album. Dialogs and the final toast
 * lie over both modes.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { TOAST_MODE } from '../../../core/constants/kit';
import { Header } from '../../../frame/Header';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { EmptyList } from '../../../kit/lists/EmptyList';
import { emptyState, PagedList } from '../../../kit/lists/PagedList';
import { TabBar } from '../../../kit/lists/TabBar';
import { goBack } from '../../../kit/NavigationUtils';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { useAuthToken } from '../../../kit/pictures/useAuthToken';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { PhotoAlbum } from '../albums';
import { AlbumTile } from './AlbumTile';
import { ChoiceBar, DownloadLink, LeaveChoice } from './ChoiceBar';
import { DownloadDialogs } from './DownloadDialogs';
import { ImageSlider } from './ImageSlider';
import { usePhotos } from './usePhotos';

const { ALL_ACTIVITY_ALBUM, ALL_EVENT_ALBUM, INDIVIDUAL, ALL } = AppConstants;
/**
 * Built once outside the component, so the tab bar gets the same array on each render.
 */
const tabs = [{ tabLabel: ALL_ACTIVITY_ALBUM }, { tabLabel: ALL_EVENT_ALBUM }];

/** The child's albums: to look into, and to save on the phone. */
export default function Photos() {
  const navigation = useNavigation();
  // A goBack passed in the route's parameters takes precedence; without one, the back button uses
  // plain navigation.
  const { goBack: toMenu } = useParams<'Photos'>();
  const page = usePhotos();
  const { albums, isEvent, download, list, recentList } = page;
  // The chosen albums are looked up in the grid by identity, so they must be the same objects as
  // in download.items, not copies.
  const { isChoosing, chosen } = download;
  // Fetched once here and handed to the slider and the tiles, which need it for their images.
  const authToken = useAuthToken();

  // AlbumDetails picks its request by showEventAlbums: true reads the album's ID as an event,
  // false as an activity. The slider therefore passes false whatever tab is open, while the grid
  // passes the current tab's isEvent.
  const open = (album: PhotoAlbum, showEventAlbums: boolean) =>
    navigation.navigate('AlbumDetails', { showEventAlbums, showTabBar: false, album });

  // Scrolls with the grid as its header and is left out while choosing. The recent albums have a
  // loading state and a retry of their own, apart from those of the grid. The download link needs
  // at least one album in the current tab.
  const head = (
    <>
      <StyledText role="heading" style={styles.heading}>
        {t('common.recentPhotos')}
      </StyledText>
      {page.recent.length ? (
        <ImageSlider data={page.recent} authToken={authToken} onPress={album => open(album, false)} />
      ) : (
        <EmptyList state={emptyState(recentList)} onRetry={recentList.reload} style={styles.noRecent}>
          {t('photoAlbum.noPhotosYet')}
        </EmptyList>
      )}
      <View style={styles.line} />
      <TabBar
        isChildAttendance
        tabHeadTextStyle={baseStylesV2.baseColor.neutral.grey}
        photoCustomTabStyle={styles.tabMark}
        tabs={tabs}
        current={page.currentTab}
        onPress={page.onChangeTab}
      />
      {albums.length > 0 && <DownloadLink onPress={download.open} />}
    </>
  );

  // The key differs between the modes so that the list is mounted anew: React Native's FlatList
  // doesn't allow numColumns to change on the fly, here from 2 to 3. Item keys carry the tab, as
  // an activity and an event may have the same ID. An undefined isChosen means no choice is going
  // on, while false means not picked. The picker gets no paging, as its items don't come page by
  // page. In the dialog, two chosen albums with 5 and 7 photos give an albumCount of 2 and a
  // fileCount of 12.
  return (
    <View style={styles.page}>
      {isChoosing ? (
        <LeaveChoice onPress={download.close} />
      ) : (
        <Header routeName={t('photoAlbum.photoAlbums')} backButton={toMenu ?? (() => goBack(navigation))} />
      )}
      <PagedList
        key={isChoosing ? 'choice' : 'albums'}
        data={isChoosing ? download.items : albums}
        numColumns={isChoosing ? 3 : 2}
        keyExtractor={({ ID }) => `${page.currentTab} ${ID}`}
        renderItem={({ item }) => (
          <AlbumTile
            album={item}
            isEvent={isEvent}
            authToken={authToken}
            isChosen={isChoosing ? chosen.includes(item) : undefined}
            onPress={() => (isChoosing ? download.toggle(item) : open(item, isEvent))}
          />
        )}
        ListHeaderComponent={isChoosing ? undefined : head}
        empty={t('photoAlbum.noPhotosYet')}
        emptyStyle={styles.noAlbums}
        paging={isChoosing ? undefined : list}
      />
      {isChoosing && <ChoiceBar download={download} />}
      <DownloadDialogs
        download={download}
        labels={{ [INDIVIDUAL]: t('photoAlbum.selectIndividual'), [ALL]: t('photoAlbum.selectAll') }}
        title={t('photoAlbum.albumDownload')}
        desc={t('photoAlbum.albumDownloadSubtitle', {
          albumCount: chosen.length,
          fileCount: chosen.flatMap(({ imageList }) => imageList).length,
        })}
      />
      {download.isDone && (
        <ToastMessage desc={t('photoAlbum.dwnldAlbums')} toastMode={TOAST_MODE.SUCCESS_TOAST} />
      )}
    </View>
  );
}

/**
 * The two minimum heights keep room for the empty states, so the page doesn't collapse when there
 * are no albums.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  heading: {
    margin: baseStyles.defaultMarginWidth,
    fontFamily: baseStyles.latoBold,
    fontSize: baseStyles.navTitleFontSize,
    color: baseStyles.textColor,
  },
  noRecent: { minHeight: 150 },
  line: { height: 1, marginVertical: 20, backgroundColor: baseStyles.platinumColor },
  tabMark: { height: 3, marginTop: 8 },
  noAlbums: { minHeight: 250 },
});
