import { useRef, useState } from 'react';
import { View } from 'react-native';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { AnchoredMenu, measure, type Anchor } from './AnchoredMenu';
import { Touch } from './Touch';

const States: GalleryEntry['States'] = ({ log }) => {
  const button = useRef<View>(null);
  const [anchor, setAnchor] = useState<Anchor>();
  const close = () => setAnchor(undefined);
  return (
    <View ref={button} style={{ width: 120, alignSelf: 'flex-end' }}>
      <CommonButton type="secondary" name="Menu" handleClick={async () => setAnchor(await measure(button))} />
      <AnchoredMenu anchor={anchor} onClose={close} onBack={close}>
        {['Edit this picture', 'Delete'].map(name => (
          <Touch
            key={name}
            role="menuitem"
            style={{ padding: 16 }}
            onPress={() => {
              log('pressed', name);
              close();
            }}
          >
            <StyledText h4>{name}</StyledText>
          </Touch>
        ))}
      </AnchoredMenu>
    </View>
  );
};

export default { name: 'AnchoredMenu', States } satisfies GalleryEntry;
