/*
 * Gallery page that opens InAppBrowser on an address from Config and passes tell and hide as its
 * handleClose, so that closing hides it.
 */
import { Config } from '../../../core/config';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { InAppBrowser } from './InAppBrowser';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  const { visible, hide, openers } = useOpeners();
  return (
    <>
      {openers}
      <InAppBrowser
        initialUrl={Config.FRESHCHAT_URL}
        isVisible={visible}
        handleClose={tell('handleClose', hide)}
      />
    </>
  );
};

export default { name: 'InAppBrowser', States } satisfies GalleryEntry;
