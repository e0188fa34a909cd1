/*
 * Opens an announcement with a button and hides it from the alert's own button. The alert doesn't
 * hide itself, so the state lives here.
 */
import { useState } from 'react';
import { t } from '../../i18n/t';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { SystemAnnouncementAlert } from './SystemAnnouncementAlert';

const announcement = {
  title: 'Maintenance on Saturday',
  message: 'From 10 PM to midnight you can read everything, but messages that you send arrive later.',
};

const States: GalleryEntry['States'] = ({ log }) => {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <>
      <CommonButton type="secondary" name="Announce" handleClick={() => setIsVisible(true)} />
      <SystemAnnouncementAlert
        isVisible={isVisible}
        announcementData={announcement}
        t={t}
        handleDismiss={() => {
          // The log entry alone would change nothing on the screen; setting the state to false is
          // what takes the alert away.
          log('handleDismiss');
          setIsVisible(false);
        }}
      />
    </>
  );
};

export default { name: 'SystemAnnouncementAlert', States } satisfies GalleryEntry;
