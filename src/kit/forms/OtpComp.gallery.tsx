/*
 * A gallery entry whose check logs the code and takes 300 ms, while the boxes stay filled.
 */
import type { GalleryEntry } from '../gallery';
import { OtpComp } from './OtpComp';

const States: GalleryEntry['States'] = ({ log }) => (
  <OtpComp
    onOtpSubmit={async code => {
      log('onOtpSubmit', code);
      await new Promise(resolve => setTimeout(resolve, 300));
    }}
  />
);

export default { name: 'OtpComp', States } satisfies GalleryEntry;
