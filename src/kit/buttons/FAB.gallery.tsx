/*
 * Shows a disabled button and one with three choices, for which this screen keeps whether the list
 * is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { FAB } from './FAB';

const States: GalleryEntry['States'] = ({ log }) => {
  const [isOpen, setIsOpen] = useState(false);
  // Ids start at 1 because `FAB` uses them as places when it staggers the fades.
  const options = ['Apply for leave', 'Health record', 'Note'].map((title, at) => ({
    id: at + 1,
    title,
    action: () => log('action', title),
  }));
  // The button only asks; without `setIsOpen` here the list would never open.
  const handleFABPress = (next: boolean) => {
    log('handleFABPress', next);
    setIsOpen(next);
  };
  return (
    <>
      <View style={{ height: 90 }}>
        <FAB disableBtn isKLO addAction={() => log('never')} />
      </View>
      <View style={{ height: 90 }}>
        <FAB options={options} active={isOpen} handleFABPress={handleFABPress} />
      </View>
    </>
  );
};

export default { name: 'FAB', States } satisfies GalleryEntry;
