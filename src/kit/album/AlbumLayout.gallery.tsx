/*
 * Shows `AlbumLayout` in the situations it has to cope with: many photos, a mix with videos, a
 * disabled grid, and a viewer without a grid for editing captions. The sample items are built once
 * and shared by the layouts. What the widgets call back goes to `log`, except for the editor's
 * position, which lives in `edited`.
 */
import { useState } from 'react';
import { Config } from '../../core/config';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import type { AlbumImageItem } from './albumItems';
import AlbumLayout from './AlbumLayout';

const { CLOUD_FRONT_URL } = Config;

/**
 * Eight are more than the five tiles, so the fifth is labelled with `3+`. Photos 1, 3, 5 and 7
 * have a caption, the others an empty one.
 */
const photos: AlbumImageItem[] = Array.from({ length: 8 }, (_, at) => ({
  url: `${CLOUD_FRONT_URL}/class/photo${at + 1}.png`,
  sourceURL: `${CLOUD_FRONT_URL}/class/photo${at + 1}.png`,
  type: 'image/png',
  isS3: true,
  caption: at % 2 ? '' : `Picture ${at + 1}: what we painted after the story of the little boat`,
}));
const ball: AlbumImageItem = {
  url: `${CLOUD_FRONT_URL}/class/ball.mp4`,
  sourceURL: `${CLOUD_FRONT_URL}/class/ball.mp4`,
  thumbnail: photos[6].url,
  type: 'video/mp4',
  isS3: true,
};
// As storage signs addresses, and long out of date.
const expired = [
  'Algorithm=AWS4',
  'Credential=key',
  'Date=20200101T000000Z',
  'Expires=600',
  'SignedHeaders=host',
  'Signature=0',
]
  .map(field => `X-Amz-${field}`)
  .join('&');
const old: AlbumImageItem = {
  ...photos[2],
  sourceURL: `${CLOUD_FRONT_URL}/gone?${expired}`,
  mediaKey: 'class/photo3.png',
};
const gone: AlbumImageItem = {
  url: `${CLOUD_FRONT_URL}/gone`,
  type: 'video/mp4',
  isS3: true,
  thumbnail: photos[1].url,
};

const States: GalleryEntry['States'] = ({ log }) => {
  // Undefined means closed. The test for visibility compares with undefined because 0, the first
  // photo, is a valid position. `updateIndex` keeps this in step with the viewer, and
  // `handleClose` clears it, also after the captions have been submitted.
  const [edited, setEdited] = useState<number>();
  return (
    <>
      <AlbumLayout imageArray={photos} updateIndex={index => log('updateIndex', index)} />
      <AlbumLayout
        imageArray={[old, ball, gone]}
        handleClose={() => log('handleClose')}
        refetchMediaDownloadUrl={async key => {
          // For `class/photo3.png` this gives the same address as the `url` of the third photo.
          log('refetchMediaDownloadUrl', key);
          return `${CLOUD_FRONT_URL}/${key}`;
        }}
      />
      <AlbumLayout imageArray={[{ ...ball, isS3: false }, photos[3]]} />
      <AlbumLayout isDisabled imageArray={photos.slice(0, 4)} />
      <CommonButton type="secondary" name="Edit captions" handleClick={() => setEdited(0)} />
      <AlbumLayout
        hideGridView
        editCaption
        imageArray={photos}
        isVisible={edited !== undefined}
        imageIndex={edited}
        updateIndex={setEdited}
        handleClose={() => setEdited(undefined)}
        createOrUpdateCaptionText={list =>
          log(
            'captions',
            list.slice(0, 2).map(item => item.caption),
          )
        }
      />
    </>
  );
};

export default { name: 'AlbumLayout', States } satisfies GalleryEntry;
