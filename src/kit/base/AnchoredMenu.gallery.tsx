/*
 * Shows a right-aligned button whose menu hangs on the view around it. A press measures that view,
 * the measured place opens the menu, and clearing it closes the menu again.
 */
import { View } from 'react-native';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { AnchoredMenu, MenuOption, useAnchor } from './AnchoredMenu';

const States: GalleryEntry['States'] = ({ log }) => {
  const { field, anchor, open, close } = useAnchor();
  return (
    <View ref={field} style={{ width: 120, alignSelf: 'flex-end' }}>
      <CommonButton type="secondary" name="Menu" handleClick={open} />
      <AnchoredMenu anchor={anchor} onClose={close} onBack={close}>
        {['Edit this picture', 'Delete'].map(name => (
          <MenuOption
            key={name}
            role="menuitem"
            text={name}
            onPress={() => {
              // An option has to close the menu itself: the other ways out are a tap outside and
              // the back key.
              log('pressed', name);
              close();
            }}
          />
        ))}
      </AnchoredMenu>
    </View>
  );
};

export default { name: 'AnchoredMenu', States } satisfies GalleryEntry;
