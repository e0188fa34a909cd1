/*
 * Gallery sample of the sticker sheet with a paged list. The openers show the sheet, Done puts the
 * chosen IDs in `picked`, and the row above the sheet draws the stickers that match. The sheet
 * gets more stickers as `pages` grows.
 */
import { useState } from 'react';
import { t } from '../../../i18n/t';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { picture } from '../planning/samples';
import { StickerModal } from './StickerModal';
import { Stickers, type StickerID } from './Stickers';

/**
 * Ninety make three pages of 30. `slice` stops at the end, so a fourth page adds nothing.
 */
const stickers = Array.from({ length: 90 }, (_, at) => ({
  ID: at + 1,
  url: picture(at % 2 ? 'default-avatar' : 'default_event_image'),
}));
const PAGE = 30;

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell, save, failNext } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  // Zero until the first load, so the sheet starts without stickers; 2 would give it the first 60.
  const [pages, setPages] = useState(0);
  const [picked, setPicked] = useState<StickerID[]>([]);
  return (
    <>
      {failNext}
      {openers}
      <Stickers horizontal disableSelection stickers={stickers.filter(({ ID }) => picked.includes(ID))} />
      <StickerModal
        t={t}
        visible={visible}
        stickers={stickers.slice(0, PAGE * pages)}
        loadStickerData={save('loadStickerData', setPages)}
        handleDone={tell('handleDone', setPicked)}
        handleClose={tell('handleClose', hide)}
      />
    </>
  );
};

export default { name: 'StickerModal', States } satisfies GalleryEntry;
