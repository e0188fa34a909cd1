import { useState } from 'react';
import type { Translate } from '../../i18n/t';
import { DownloadBar, ViewerFrame } from '../../kit/album/ViewerFrame';
import { ZoomViewer } from '../../kit/base/ZoomViewer';
import { useDownloads } from './useDownloads';

export interface ImageViewModalProps {
  imageArray?: readonly { url?: string | null }[] | null;
  modalVissible?: boolean;
  modalClose: () => void;
  t: Translate;
}

/** Pictures over the whole screen, one at a time; the one shown can be saved. It opens where it was left. */
export function ImageViewModal({ imageArray, modalVissible, modalClose, t }: ImageViewModalProps) {
  const [position, setPosition] = useState(0);
  const { savePicture, toast } = useDownloads(t, 60);
  if (!modalVissible) return null;
  const addresses = (imageArray ?? []).map(({ url }) => url ?? '');
  // The list may have become shorter meanwhile.
  const shown = Math.max(0, Math.min(position, addresses.length - 1));
  return (
    <ViewerFrame label="Pictures" onClose={modalClose}>
      <ZoomViewer addresses={addresses} initialIndex={shown} onChangeIndex={setPosition} />
      <DownloadBar
        text={t('common.download')}
        onPress={() => {
          if (addresses[shown]) void savePicture(addresses[shown]);
        }}
      />
      {toast}
    </ViewerFrame>
  );
}
