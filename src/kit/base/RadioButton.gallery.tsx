/*
 * Shows two radio buttons that share one answer, so that checking one unchecks the other, and a
 * disabled one in a grey of its own.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../gallery';
import { RadioButton } from './RadioButton';

const States: GalleryEntry['States'] = ({ log }) => {
  const [answer, setAnswer] = useState('Yes');
  return (
    <View role="radiogroup" aria-label="Do you bring guests?" style={{ gap: 24 }}>
      {['Yes', 'No'].map(name => (
        <RadioButton
          key={name}
          label={name}
          isChecked={answer === name}
          onChecked={() => {
            log('onChecked', name);
            // `RadioButton` keeps no state; without this the dot would stay where it was.
            setAnswer(name);
          }}
        />
      ))}
      <RadioButton label="Not yet known" disabled iconColor="#CFCFCF" />
    </View>
  );
};

export default { name: 'RadioButton', States } satisfies GalleryEntry;
