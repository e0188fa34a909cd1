/*
 * Shows the notification drawings in two groups, first unread in their own colours, then the same
 * ones read and grey. The names are the keys of the drawing table, so a drawing added there
 * appears in both groups.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { notificationDrawings } from './notificationDrawings';
import { NotificationIcon } from './NotificationIcon';

/**
 * React takes no boolean as a key, hence the String around isRead.
 */
const States = () => (
  <View style={{ gap: 16 }}>
    {[false, true].map(isRead => (
      <View key={String(isRead)} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
        {Object.keys(notificationDrawings).map(name => (
          <NotificationIcon key={name} iconName={name} isRead={isRead} />
        ))}
      </View>
    ))}
  </View>
);

export default { name: 'NotificationIcon', States } satisfies GalleryEntry;
