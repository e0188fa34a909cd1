import { View } from 'react-native';
import { Touch } from '../base/Touch';
import type { AlbumCaptionItem, AlbumImageItem } from './albumItems';
import { rightRows, toViewItem } from './albumItems';
import { useAlbumLayout } from './useAlbumLayout';
import styles from './albumLayoutStyles';
import { AlbumViewer } from './AlbumViewer';
import { RenderEachImages } from './RenderEachImages';

export { RenderEachImages } from './RenderEachImages';

const TILES = 5;

export interface AlbumLayoutProps {
  imageArray?: AlbumImageItem[] | null;
  /** Only the viewer, which the caller opens by `isVisible`. */
  hideGridView?: boolean;
  hideHeaderCount?: boolean;
  isVisible?: boolean;
  imageIndex?: number;
  isDisabled?: boolean;
  /** Goes with `imageIndex`, kept in step through `updateIndex`. */
  editCaption?: boolean;
  t?: (key: string) => string;
  handleClose?: () => void;
  updateIndex?: (index: number) => void;
  createOrUpdateCaptionText?: (captions: AlbumCaptionItem[]) => void;
  /** A fresh address for a storage key, once the one at hand has expired. */
  refetchMediaDownloadUrl?: (mediaKey: string) => Promise<string | null | undefined>;
}

/** The photos and videos of one post: up to five tiles, and a viewer over the whole screen for all of them. */
export default function AlbumLayout(props: AlbumLayoutProps) {
  const { isDisabled } = props;
  const imageArray = props.imageArray ?? [];
  const handler = useAlbumLayout(props);
  const items = imageArray.map(toViewItem);
  const more = items.length - TILES;

  // Who asks for a control by voice says what stands on it.
  const nameOf = (at: number) =>
    `${items[at].isVideo ? 'Video' : 'Photo'} ${at + 1} of ${items.length}` +
    (at === TILES - 1 && more > 0 ? `, ${more}+` : '');

  const tile = (at: number) => (
    <Touch
      key={at}
      label={nameOf(at)}
      disabled={isDisabled}
      onPress={() => handler.imageViewer(at)}
      style={styles.tile}
    >
      <RenderEachImages
        mode="cover"
        item={items}
        index={at}
        count={more}
        showCount={at === TILES - 1 && more > 0}
        userAuthToken={handler.userAuthorizationToken}
      />
    </Touch>
  );

  return (
    <>
      {!props.hideGridView && items.length > 0 && (
        <View style={[styles.grid, isDisabled && styles.disabled]}>
          {tile(0)}
          {items.length > 1 && (
            <View style={styles.half}>
              {rightRows(items.length).map(row => (
                <View key={row[0]} style={styles.row}>
                  {row.map(tile)}
                </View>
              ))}
            </View>
          )}
        </View>
      )}
      {(props.isVisible || handler.modalVissible) && (
        <AlbumViewer {...props} items={items} handler={handler} />
      )}
    </>
  );
}
