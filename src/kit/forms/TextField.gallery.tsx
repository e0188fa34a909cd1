/*
 * A gallery entry with four text fields: one that logs its text, a password, a required one
 * without a line and a disabled one with a fixed value.
 */
import { useState } from 'react';
import { Touch } from '../base/Touch';
import type { GalleryEntry } from '../gallery';
import { Icon } from '../Icon';
import { TextField } from './TextField';

const States: GalleryEntry['States'] = ({ log }) => {
  // Switches the hiding, the icon and the button's label together. The password is held by the
  // field itself, so it outlasts the switch.
  const [isHidden, setIsHidden] = useState(true);
  return (
    <>
      <TextField label="Email" keyboardType="email-address" onChangeText={text => log('email', text)} />
      <TextField
        label="Password"
        defaultValue="sandpit"
        secureTextEntry={isHidden}
        renderRightAccessory={() => (
          <Touch label={isHidden ? 'Show password' : 'Hide password'} onPress={() => setIsHidden(!isHidden)}>
            <Icon set="feather" name={isHidden ? 'eye-off' : 'eye'} size={18} />
          </Touch>
        )}
      />
      <TextField label="Name" required lineType="none" placeholder="As on the identity card" />
      <TextField label="Centre" disabled value="Sunny Lane" />
    </>
  );
};

export default { name: 'TextField', States } satisfies GalleryEntry;
