/*
 * Puts the feed page together, with useHomeFeed as the one holder of its state. Posts and paging
 * go to the list, filter and refresh to its head, and each post gets the callbacks of the hook. A
 * pressed link stores its address in showWebView, which opens the window over the list; closing
 * clears it again.
 */
import { useCallback } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { Window } from '../../../kit/base/Window';
import { CustomWebView } from '../../../kit/browser/CustomWebView';
import { Icon } from '../../../kit/Icon';
import { PagedList } from '../../../kit/lists/PagedList';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2 } from '../../../kit/theme';
import type { ClassActivity } from '../types';
import { Activity } from './Activity';
import { FeedHead } from './FeedHead';
import { useHomeFeed } from './useHomeFeed';
import { HomeFilter } from './HomeFilter';

/**
 * List keys must be strings. Kept outside the component, this stays the same function on every
 * render.
 */
const keyOf = ({ ID }: ClassActivity) => String(ID);

export default function HomeFeed() {
  const feed = useHomeFeed();
  const { height } = useWindowDimensions();
  const { userId, media, onClickLike, setShowWebView, refetchPresignedUrlFromMediaKey } = feed;

  // The address doubles as the open state: undefined means closed.
  const closeWebView = () => setShowWebView(undefined);

  // Depends on the single members that Activity receives, not on the whole feed object, so a
  // change elsewhere in the feed does not make a new function. Anything more that is passed to
  // Activity has to be added to the list, or cards keep an old value.
  const renderActivity = useCallback(
    ({ item }: { item: ClassActivity }) => (
      <Activity
        activity={item}
        userId={userId}
        media={media}
        onClickLikeCB={onClickLike}
        handleURLClickCB={setShowWebView}
        refetchMediaDownloadUrl={refetchPresignedUrlFromMediaKey}
      />
    ),
    [userId, media, onClickLike, setShowWebView, refetchPresignedUrlFromMediaKey],
  );

  // The empty notice starts a quarter of the way down the window, at 200 for a height of 800. The
  // filter is mounted only while visible, so its unsent choices are dropped on closing and it
  // opens with the filter in force.
  return (
    <View style={styles.page}>
      <Header routeName="Home Feed" />
      <PagedList
        data={feed.posts}
        keyExtractor={keyOf}
        renderItem={renderActivity}
        ListHeaderComponent={<FeedHead {...feed} />}
        empty={
          <>
            <Icon set="material" name="search" size={60} color={baseStylesV2.baseColor.neutral.grey} />
            <StyledText h4>No data available</StyledText>
          </>
        }
        emptyStyle={{ marginTop: height / 4 }}
        paging={feed}
        initialNumToRender={3}
        maxToRenderPerBatch={1}
      />
      {feed.isFilterVisible && (
        <HomeFilter
          filterData={feed.filterData}
          submitFilterCB={feed.onSubmitFilter}
          backBtnCB={feed.setIsFilterVisible}
        />
      )}
      {/* Over the feed, so that a parent comes back to the post that the link was in. */}
      <Window visible={!!feed.showWebView} animationType="none" onRequestClose={closeWebView}>
        <View style={styles.page}>
          <CustomWebView
            url={feed.showWebView}
            closeWebView={closeWebView}
            useNavigationStateChange={false}
          />
        </View>
      </Window>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
