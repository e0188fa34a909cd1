/*
 * Shows the avatar with a photo, with one that can't load, without any data, in a size of its own,
 * and as a link that logs where it would go.
 */
import { View } from 'react-native';
import { Config } from '../../core/config';
import type { GalleryEntry } from '../gallery';
import { AvatarNavigator } from './AvatarNavigator';

const photo = `${Config.CLOUD_FRONT_URL}/Assets/default-avatar.png`;
/**
 * It holds no picture, so the image fails without asking the network, which shows what the avatar
 * draws in its place.
 */
const gone = 'data:image/png,no-picture';

const States: GalleryEntry['States'] = ({ log }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
    <AvatarNavigator image_url={photo} avathar_text="Ann Tan" />
    <AvatarNavigator image_url={gone} avathar_text="Ben Tan" useFirstLetter />
    <AvatarNavigator image_url={gone} avathar_text="Cai Tan" />
    <AvatarNavigator />
    <AvatarNavigator avathar_text="mei" customHeight={40} customWidth={40} customFontSize={18} />
    <AvatarNavigator
      avathar_text="Mei Tan"
      navigateTo="Profile"
      navigateParams={{ id: 1 }}
      navigation={{ navigate: (...route) => log('navigate', route) }}
    />
  </View>
);

export default { name: 'AvatarNavigator', States } satisfies GalleryEntry;
