/*
 * Shows the reply button twice for the gallery, once pressable and once active but disabled, and
 * beside them a `CustomOptionIcons` with its own text and icon.
 */
import { View } from 'react-native';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { Icon } from '../../../kit/Icon';
import { CustomOptionIcons } from './CustomOptionIcons';
import { MessageReplyButton } from './MessageReplyButton';

const States: GalleryEntry['States'] = ({ log }) => {
  // One `tell` serves both pressable buttons; the disabled one gets no `onPress`, as its props
  // allow.
  const { tell } = useCallbacks(log);
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <MessageReplyButton onPress={tell('onPress')} />
      <MessageReplyButton active disabled />
      <CustomOptionIcons
        isActive
        customText="Nap"
        customIcon={<Icon set="community" name="clock-outline" />}
        onPress={tell('onPress')}
      />
    </View>
  );
};

export default { name: 'MessageReplyButton', States } satisfies GalleryEntry;
