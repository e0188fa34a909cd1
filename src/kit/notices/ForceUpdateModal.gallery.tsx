/*
 * Shows the update window by answering its version check with numbers as high as 99.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { ForceUpdateModal } from './ForceUpdateModal';

const newest = { version: '99.1.0', minSupportVersion: '99.0.0' };

const States: GalleryEntry['States'] = ({ log }) => {
  // The window runs its check as it mounts, so it is drawn only once the button is pressed.
  // Nothing sets this back to false.
  const [isShown, setIsShown] = useState(false);
  return (
    <>
      <CommonButton type="secondary" name="Open an old app" handleClick={() => setIsShown(true)} />
      {isShown && (
        <ForceUpdateModal
          mobileVersion={newest}
          checkMobileVersion={async app => {
            log('checkMobileVersion', app);
            return { data: { getLatestMobileVersion: newest } };
          }}
        />
      )}
    </>
  );
};

export default { name: 'ForceUpdateModal', States } satisfies GalleryEntry;
