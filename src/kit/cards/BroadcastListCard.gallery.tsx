/*
 * Shows the message card in five states: unread and read for parents, then a draft, a scheduled
 * message and a recalled one. The times are counted from the present, so the cards show recent and
 * coming dates whenever the gallery is opened.
 */
import { View } from 'react-native';
import { now } from '../../core/dates';
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { BroadcastListCard } from './BroadcastListCard';

/**
 * Two paragraphs and an escaped "&" show how markup becomes plain words, and the length shows the
 * cut after two lines.
 */
const message =
  '<p>Dear parents, on Friday we walk to the library. Please bring a hat &amp; a bottle of water.</p><p>We are back at 11.</p>';

/**
 * The first two cards pass no tab, which the header takes as sent, so the unread one gets its dot.
 * They also pass an empty `desc`, which leaves out the line for it.
 */
const States = () => (
  <View>
    <BroadcastListCard
      isParentApp
      desc=""
      title="A walk to the library"
      message={message}
      fromUserName="Ms Lim"
      publishedDate={now().subtract(5, 'minute')}
      hasAttachment
    />
    <BroadcastListCard
      isParentApp
      isRead
      desc=""
      title="Sports day: what to wear, what to bring, and where to stand"
      message={message}
      fromUserName="Alexandra Constantinou"
      publishedDate={now().subtract(3, 'day')}
      hasAttachment
    />
    <BroadcastListCard
      t={t}
      tabIndex={0}
      desc="All classes"
      title="Menu"
      broadcastStatus="draft"
      message={message}
    />
    <BroadcastListCard
      t={t}
      tabIndex={1}
      isStaff
      sendEmail
      creatorRole="Principal"
      desc="K1"
      title="Photo day"
      message={message}
      from={now().add(1, 'day')}
    />
    <BroadcastListCard
      t={t}
      tabIndex={2}
      isRead
      desc="K2"
      recalledTime="05 Mar 2024"
      title="Menu"
      updatedAt={now()}
    />
  </View>
);

export default { name: 'BroadcastListCard', States } satisfies GalleryEntry;
