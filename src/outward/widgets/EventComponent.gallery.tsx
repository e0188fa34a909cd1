/*
 * Shows one event twice: first with status, picture, place and consent deadline, then with the
 * basic fields alone and neither t nor a press handler. The pair shows which parts drop out when
 * their data is absent.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../../kit/gallery';
import { useCallbacks } from '../galleryTools';
import { picture } from '../staff/planning/samples';
import { EventComponent } from './EventComponent';

/**
 * Only what both examples share; the first spreads it and adds the optional fields.
 */
const event = {
  creator: { name: 'Grace Lee' },
  time: '9:00 AM',
  title: 'Year-end concert',
  eventType: 'Celebration',
  from: '2026-12-20T09:00:00',
  to: '2026-12-20T11:30:00',
};

const States: GalleryEntry['States'] = ({ log }) => {
  const onClickNavigationCB = useCallbacks(log).tell('onClickNavigationCB');
  return (
    <>
      <EventComponent
        t={t}
        onClickNavigationCB={onClickNavigationCB}
        data={{
          eventData: {
            ...event,
            eventStatus: 'ToRSVP',
            imageArray: [{ url: picture('default_event_image'), type: 'image/png' }],
            location: 'School hall',
            parentConsentRequired: true,
            rsvpDeadline: '2026-12-18T00:00:00',
          },
        }}
      />
      <EventComponent data={{ eventData: event }} />
    </>
  );
};

export default { name: 'EventComponent', States } satisfies GalleryEntry;
