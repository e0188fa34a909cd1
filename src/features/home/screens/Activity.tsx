/*
 * Draws a single post as a card. The raw post is turned into card data on each render, and
 * PostActivity receives the album and the extra content as finished elements. Likes, link presses
 * and requests for a new picture address leave through the callbacks, so the card changes no data
 * itself.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useToday } from '../../../core/clock';
import { t } from '../../../i18n/t';
import AlbumLayout from '../../../kit/album/AlbumLayout';
import { baseStyles } from '../../../kit/theme';
import { PostActivity } from '../../../post-activity/PostActivity';
import { showActivityTypes } from '../activityTypes';
import { transformActivityData } from '../cardData';
import type { MediaService } from '../mediaUrls';
import type { ClassActivity } from '../types';
import { extraContentOf } from './ExtraContent';

/**
 * memo compares these one by one by identity, so the caller has to keep the media object and the
 * callbacks stable, or every card is drawn again.
 */
interface ActivityProps {
  activity: ClassActivity;
  userId?: number;
  media: MediaService;
  onClickLikeCB: (id: number) => void;
  handleURLClickCB: (address: string) => void;
  refetchMediaDownloadUrl: (mediaKey: string) => Promise<string | undefined>;
}

/**
 * One post of the feed. Drawn anew only when something of it changes, as "Today" does at midnight: the list around it
 * does so all the time.
 */
export const Activity = memo(function Activity({ activity, userId, media, ...on }: ActivityProps) {
  // Called only for the redraw it causes; with unchanged props, memo would otherwise keep
  // yesterday's wording.
  useToday();
  const post = transformActivityData(activity, userId, media);
  const pictures = post.imageArray.filter(({ url }) => url);
  return (
    <View style={styles.card} testID="post">
      <PostActivity
        postData={post}
        isSelfLike={post.isSelfLike}
        showStatus={false}
        handleLikeCallback={() => on.onClickLikeCB(post.ID)}
        componentType={showActivityTypes(activity.type).toUpperCase()}
        customPhotoComponent={
          activity.type && pictures.length ? (
            <AlbumLayout imageArray={pictures} refetchMediaDownloadUrl={on.refetchMediaDownloadUrl} t={t} />
          ) : undefined
        }
        extraContent={extraContentOf(post, on.handleURLClickCB)}
        t={t}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderBottomWidth: 10, borderBottomColor: baseStyles.whisperColor },
});
