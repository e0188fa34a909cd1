/** A photo or video as a caller hands it over. */
export interface AlbumImageItem {
  url?: string | null;
  /** Where a picked file lies on the phone; used instead of `url`. */
  path?: string | null;
  type?: string | null;
  /** The type as a picker names it. */
  mime?: string | null;
  thumbnail?: string | null;
  caption?: string | null;
  /** It lies in the backend's storage and can be downloaded. */
  isS3?: boolean | null;
  sourceURL?: string | null;
  mediaKey?: string | null;
  localImage?: unknown;
  format?: unknown;
  mediaSourceUrl?: string | null;
}

export interface AlbumViewItem {
  url: string;
  thumbnail?: string | null;
  caption?: string | null;
  isS3: boolean;
  isVideo: boolean;
}

export interface AlbumCaptionItem {
  localImage: unknown;
  type?: string | null;
  isS3: boolean;
  url: string;
  caption?: string | null;
  thumbnail: string;
  props: { source: { uri: string } };
  format?: unknown;
  mediaSourceUrl: string;
}

const addressOf = ({ path, url }: AlbumImageItem) => path || url || '';

export const toViewItem = (item: AlbumImageItem): AlbumViewItem => ({
  url: addressOf(item),
  thumbnail: item.thumbnail,
  caption: item.caption,
  isS3: !!item.isS3,
  isVideo: [item.type, item.mime].some(type => type?.split('/')[0] === 'video'),
});

export function toCaptionItem(item: AlbumImageItem): AlbumCaptionItem {
  const url = addressOf(item);
  return {
    localImage: item.isS3 ? false : (item.localImage ?? item),
    type: item.type || item.mime,
    isS3: !!item.isS3,
    url,
    caption: item.caption,
    thumbnail: item.thumbnail ?? '',
    props: { source: { uri: url } },
    format: item.format,
    mediaSourceUrl: item.mediaSourceUrl ?? '',
  };
}

/** Which items stand in which row of the right half; the first has the left half to itself. */
export function rightRows(count: number): number[][] {
  if (count < 2) return [];
  if (count === 2) return [[1]];
  if (count === 3) return [[1], [2]];
  return count === 4
    ? [[1, 2], [3]]
    : [
        [1, 2],
        [3, 4],
      ];
}
