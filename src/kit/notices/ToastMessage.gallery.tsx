/*
 * Shows a toast of each `TOAST_MODE`, one with a button, and both kinds of tooltip. A floating
 * toast fills its parent, so each gets a box of fixed height and no offset; the tooltips stand in
 * the page and need no box.
 */
import { View } from 'react-native';
import { TOAST_MODE } from '../../core/constants/kit';
import type { GalleryEntry } from '../gallery';
import { ToastMessage } from './ToastMessage';

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    {Object.values(TOAST_MODE).map(mode => (
      <View key={mode} style={{ height: 60 }}>
        <ToastMessage toastMode={mode} desc={`A toast of the kind ${mode}`} bottomOffset={0} />
      </View>
    ))}
    <View style={{ height: 110 }}>
      <ToastMessage
        desc="Ann is checked in"
        btnText="UNDO"
        navigationTo={() => log('UNDO')}
        bottomOffset={0}
      />
    </View>
    <ToastMessage customToolTip="section" desc="Pick the day on which Ann leaves" />
    <ToastMessage customToolTip desc="The picture is too dark" />
  </>
);

export default { name: 'ToastMessage', States } satisfies GalleryEntry;
