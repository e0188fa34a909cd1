/*
 * Shows the announcement preview in two states: as a parent sees it, without the row of
 * recipients, and as staff see it, with role, recipients and notes. Presses go to the gallery's
 * log.
 */
import { View } from 'react-native';
import { now } from '../../core/dates';
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { AnnouncementPreview } from './AnnouncementPreview';

/**
 * The text opens with an empty paragraph and holds a link, to show how both are drawn. The time
 * lies 545 minutes after midnight, which is 9 hours and 5 minutes. The file shows as Map.pdf, the
 * last part of its key.
 */
const message = {
  subject: 'A walk to the library',
  description:
    '<p><br></p><p>Please bring <b>a hat</b>. <a href="https://library.example">The library</a></p>',
  user: { firstname: 'Wei', lastname: 'Lim' },
  publishedDate: now().startOf('day').add(545, 'minute'),
  broadcastingAttachments: { data: [{ ID: 1, fileKey: 'a/b/Map.pdf', fileSize: 48_300 }] },
};

const States: GalleryEntry['States'] = ({ log }) => (
  <View>
    <AnnouncementPreview
      isParentApp
      t={t}
      message={message}
      userFullName="Ms Lim"
      showToField={false}
      handleUrlClick={(_, address) => log('link', address)}
    />
    <AnnouncementPreview
      isStaff
      t={t}
      tabIndex={0}
      creatorRole="Principal"
      briefReceipient="K1, K2"
      showRecipientCollapseIcon
      showOrHideRecipients={() => log('recipients')}
      message={{ ...message, status: 'sent', isSendEmail: true, from: now().add(-1, 'day') }}
    />
  </View>
);

export default { name: 'AnnouncementPreview', States } satisfies GalleryEntry;
