/*
 * Shows a SlideDown, switched by a button, and below it an AddButton. The AddButton gets no
 * callback, so a press on it opens the menu with its default text, and the option then reaches
 * createCallback. The two samples share no state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { StyledText } from '../../../kit/StyledText';
import { AddButton } from './AddButton';
import { SlideDown } from './SlideDown';

const States: GalleryEntry['States'] = ({ log }) => {
  const [isShown, setIsShown] = useState(true);
  return (
    <>
      <CommonButton
        type="secondary"
        name={isShown ? 'Hide' : 'Show'}
        handleClick={() => setIsShown(!isShown)}
      />
      <SlideDown visible={isShown} style={{ padding: 12, backgroundColor: '#F2F2F2' }}>
        <StyledText h4>It slides</StyledText>
      </SlideDown>
      <View style={{ height: 120 }}>
        <AddButton createCallback={useCallbacks(log).tell('createCallback')} />
      </View>
    </>
  );
};

export default { name: 'AddButton', States } satisfies GalleryEntry;
