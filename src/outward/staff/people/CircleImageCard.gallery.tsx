/*
 * Shows CircleImageCard together with three related cards, for an avatar with a title, one of
 * today's events and a news item, all with fixed sample content.
 */
import { Config } from '../../../core/config';
import type { GalleryEntry } from '../../../kit/gallery';
import { StyledText } from '../../../kit/StyledText';
import { AvatarTitleCard } from './AvatarTitleCard';
import { CircleImageCard } from './CircleImageCard';
import { NewsCard } from '../events/NewsCard';
import { TodaysEventCard } from '../events/TodaysEventCard';

/**
 * The first card has flag, date and end box at once, so its title line is at its fullest. It has
 * no imageUri and so shows the picture from eventPicture.
 */
const States = () => (
  <>
    <CircleImageCard
      messageTitle="Sports day"
      flag
      date="5 Mar"
      mesageDesc="Bring a hat, a towel and a bottle of water."
      lastBoxComp={<StyledText>New</StyledText>}
    />
    <AvatarTitleCard imageUrl={`${Config.CLOUD_FRONT_URL}/photo1.png`} title="Ann Lim" subTitle="Nursery 2" />
    <TodaysEventCard item={{ title: 'Concert', from: '2024-03-05T09:05:00', to: '2024-03-05T14:30:00' }} />
    <NewsCard
      username="Grace Lee"
      time="5 minutes ago"
      newsTitle="Our garden"
      newsDescription="The beans have come up."
    />
  </>
);

export default { name: 'CircleImageCard', States } satisfies GalleryEntry;
