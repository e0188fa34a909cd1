/*
 * Mounts the scanner on a press and takes it away when it asks to be closed, so every opening
 * starts a new one. A read code is only logged and leaves the scanner open.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { ScanQR } from './ScanQR';

const States: GalleryEntry['States'] = ({ log }) => {
  const [isScanning, setIsScanning] = useState(false);
  return (
    <>
      <CommonButton type="primary" name="Scan" handleClick={() => setIsScanning(true)} />
      {isScanning && (
        <ScanQR
          toggleState={read => log('toggleState', read)}
          closeScanModal={state => {
            log('closeScanModal', state);
            setIsScanning(false);
          }}
        />
      )}
    </>
  );
};

export default { name: 'ScanQR', States } satisfies GalleryEntry;
