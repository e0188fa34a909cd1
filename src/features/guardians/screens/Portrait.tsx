/*
 * Shows a person's picture and name, with a full-screen view of the picture on a press. It keeps
 * no state: the caller holds `isOpen` and changes it in `onToggle`. Without a photo the small
 * picture falls back to a letter, but the large view needs an address and takes the default
 * avatar, for an empty `photo` as well.
 */
import { StyleSheet, View } from 'react-native';
import { DEFAULT_IMAGES } from '../../../core/constants/kit';
import { getFileUrl } from '../../../core/files';
import { getFullName, joinNames } from '../../../core/text';
import AlbumLayout from '../../../kit/album/AlbumLayout';
import { Touch } from '../../../kit/base/Touch';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { StyledText } from '../../../kit/StyledText';

interface PortraitProps {
  person: { firstname?: string; lastname?: string };
  /** The photo's address; without one there is the first letter of the name. */
  photo?: string;
  isOpen: boolean;
  /**
   * Serves both the press on the picture and the closing of the large view, so it must flip
   * `isOpen` and not just set it.
   */
  onToggle: () => void;
}

/** Somebody's photo over the name; a press shows it on the whole screen. */
export const Portrait = ({ person: { firstname, lastname }, photo, isOpen, onToggle }: PortraitProps) => (
  <View style={styles.portrait}>
    <Touch label={`Photo of ${joinNames(firstname, lastname)}`} onPress={onToggle}>
      <AvatarNavigator
        image_url={photo}
        avathar_text={joinNames(firstname, lastname)}
        useFirstLetter
        customHeight={80}
        customWidth={80}
        customFontSize={60}
      />
    </Touch>
    <StyledText h2 role="heading" style={styles.name}>
      {getFullName(firstname, lastname)}
    </StyledText>
    <AlbumLayout
      isVisible={isOpen}
      hideGridView
      hideHeaderCount
      imageArray={[{ url: photo || getFileUrl(DEFAULT_IMAGES.DEFAULT_AVATAR_URL) }]}
      handleClose={onToggle}
    />
  </View>
);

const styles = StyleSheet.create({
  portrait: { alignItems: 'center', gap: 12 },
  name: { textAlign: 'center' },
});
