import type { List as StoredList } from '../../state/slice';

interface List<T> {
  totalCount?: number;
  data?: T[];
}

interface Titled {
  ID?: number;
  title?: string;
}

/** One photo or video of a post. */
export interface ClassActivityImage {
  ID: number;
  /** The storage key, which also gives a fresh address when the presigned one has run out. */
  uRL?: string;
  /** A full address, or a key that the rules in `mediaUrls.ts` complete. */
  urlPresigned?: string;
  urlEncodedPresignedUrl?: string;
  type?: string;
  status?: string;
  statusProcess?: string;
  caption?: string;
  format?: string;
  /** JSON: the processed renditions of a video. */
  formatWithPresignedURL?: string;
}

/** A photo of the open album, be it a post's or an event's. */
export interface AlbumPhoto extends ClassActivityImage {
  /** Its storage key. */
  imagePath?: string;
  eventPhotoPreSignedURL?: string;
}

/** The open album, with what its cover says. */
export interface OpenAlbum extends StoredList<AlbumPhoto> {
  title?: string;
  createdAt?: string;
  totalCount?: number;
}

export interface LearningArea {
  domain?: Titled;
  learningGoal?: Titled;
}

export interface LearningGoalRelation {
  learningGoal?: Titled & { isVsld?: boolean };
}

/** A post of the feed. One that came from the school's former system lacks most of the lists. */
export interface ClassActivity {
  ID: number;
  title?: string;
  description?: string;
  /** HTML. */
  interpretation?: string;
  link?: string;
  type?: string;
  status?: string;
  createdAt?: string;
  publishedAt?: string;
  displayDate?: string;
  updatedAt?: string;
  pinned?: boolean;
  likesCount?: number;
  /** A like is on its way. */
  isLoading?: boolean;
  classActivityDevelopmentalAndLearningAreas?: List<LearningArea>;
  classActivityImages?: List<ClassActivityImage>;
  classActivityImageMigrateds?: List<ClassActivityImage>;
  classActivityLearningGoals?: List<LearningGoalRelation>;
  classActivityParentInteractions?: List<{ fkUser: number; action: string }>;
  classActivityTagRelations?: List<{ classActivityTag?: { ID: number; name: string } }>;
  child?: List<{ ID: number; firstname?: string; lastname?: string }>;
  staff?: { fkUser?: number; displayName?: string };
  user?: { ID?: number; firstname?: string; lastname?: string; imageKeyPresignedURL?: string };
}

/** Posts as the store keeps them, with the child and the filter that they were asked for. */
export interface HomeFeedList extends StoredList<ClassActivity> {
  lastUpdated?: string;
}

/** The answer to a page of the feed: one of the two. */
export interface FeedPosts {
  getHomefeedV2?: List<ClassActivity>;
  getObservationHomeFeedMigratedV2?: List<ClassActivity>;
}

/** The answer to a search for posts. */
export interface FoundActivities {
  findClassActivities?: List<ClassActivity>;
}

export interface HomeFeedRequest {
  schoolId: number;
  childIdList: number[];
  classIdList: number[];
  dataTypeList: string[];
  centreId?: number;
  /** "YYYY-MM-DD" */
  startDate?: string;
  endDate?: string;
  page?: number;
  perPage?: number;
}

export interface ClassActivityImagesRequest {
  types?: string[];
  idChildren?: number[];
  idTags?: number[];
  idClasses?: number[];
  status?: unknown[];
  mediaTypes?: string[];
  From?: string;
  To?: string;
  classActivityId?: number;
  pageParams?: { page?: number; perPage?: number };
  /** Pages of the images within each post. */
  imageFilter?: { page?: number; perPage?: number };
  filterSort?: string[];
}
