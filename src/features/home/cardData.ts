/*
 * Shapes a ClassActivity from the store into the data its feed card shows. transformActivityData
 * joins current and migrated pictures, turns the usable ones into album entries through
 * albumEntry, and works out names, times and whether this user likes the post. It only reads the
 * post and keeps no state, so it has to run again when the post changes.
 */
import { DATE_MONTH_FORMAT } from '../../core/constants/app';
import { calendarTime, formatDate } from '../../core/dates';
import { getFullName } from '../../core/text';
import type { PostData } from '../../post-activity/PostActivity';
import { getMediaSourceUrl, getTransformedMediaUrl, type MediaService } from './mediaUrls';
import type { ClassActivity, ClassActivityImage, LearningArea } from './types';

/**
 * Text in square brackets is printed as it stands; the rest are date tokens.
 */
const HOME_FEED = {
  TIME_FORMAT: {
    sameDay: '[Today] • hh:mm A',
    lastDay: '[Yesterday] • hh:mm A',
    lastWeek: '[Last] dddd • hh:mm A',
    sameElse: 'DD MMM YYYY • hh:mm A',
  },
} as const;

/** One photo or video as the album widget takes it. */
export interface AlbumEntry {
  url: string;
  sourceURL: string;
  type: string;
  caption: string;
  thumbnail: string;
  /**
   * The image's stored uRL, kept beside the display addresses made from it.
   */
  mediaKey?: string;
  isS3: true;
}

export interface FeedPost extends PostData {
  ID: number;
  isSelfLike: boolean;
  imageArray: AlbumEntry[];
  developMentalArea: LearningArea[];
  learningArea: LearningArea[];
  /**
   * The post itself, not a copy, so a change made through it would reach the source.
   */
  rawData: ClassActivity;
}

const albumEntry = (service: MediaService, image: ClassActivityImage): AlbumEntry => ({
  url: getTransformedMediaUrl(service, image, 'url'),
  sourceURL: getMediaSourceUrl(image),
  type: image.type || 'image/jpeg',
  caption: image.caption ?? '',
  thumbnail: getTransformedMediaUrl(service, image, 'thumbnail'),
  mediaKey: image.uRL,
  isS3: true,
});

/** A post as its card shows it to this user. */
export function transformActivityData(post: ClassActivity, userId: unknown, service: MediaService): FeedPost {
  const { staff, user } = post;
  // Either collection may be missing. Current pictures come before migrated ones, and that order
  // carries over to the album.
  const images = [
    ...(post.classActivityImages?.data ?? []),
    ...(post.classActivityImageMigrateds?.data ?? []),
  ];
  const areas = post.classActivityDevelopmentalAndLearningAreas?.data ?? [];
  // The time falls back to updatedAt for a post without publishedAt. An area with both a learning
  // goal and a domain appears in both area lists, and one with neither appears in none.
  // dateOfActivity becomes false when formatting gives an empty result.
  return {
    ID: post.ID,
    creator: {
      name: getFullName(user?.firstname, user?.lastname, staff?.displayName),
      image: user?.imageKeyPresignedURL ?? '',
    },
    image: images[0]?.urlPresigned,
    title: post.title,
    likeCounts: post.likesCount,
    description: post.description,
    time: calendarTime(post.publishedAt || post.updatedAt, HOME_FEED.TIME_FORMAT),
    isSelfLike: (post.classActivityParentInteractions?.data ?? []).some(({ fkUser }) => fkUser === userId),
    rawData: post,
    imageArray: images
      .filter(({ statusProcess }) => statusProcess !== 'fail')
      .map(image => albumEntry(service, image)),
    pinned: post.pinned,
    ...(post.interpretation && { interpretation: post.interpretation }),
    developMentalArea: areas.filter(({ learningGoal }) => learningGoal),
    learningArea: areas.filter(({ domain }) => domain),
    dateOfActivity: formatDate(post.displayDate, DATE_MONTH_FORMAT) || false,
    showLikesLoader: post.isLoading ?? false,
  };
}
