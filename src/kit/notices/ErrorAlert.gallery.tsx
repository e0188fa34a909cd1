/*
 * Shows the error banner over the plain page and over an open window. The buttons on both set the
 * same `message`, and a single `ErrorAlert`, mounted outside the window, shows it.
 */
import { useState } from 'react';
import { Backdrop } from '../base/Backdrop';
import { Window } from '../base/Window';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { ErrorAlert } from './ErrorAlert';

const States: GalleryEntry['States'] = ({ log }) => {
  // Empty means hidden: visibility is derived from the text, so there is no second flag to keep in
  // step.
  const [message, setMessage] = useState('');
  const [hasSheet, setHasSheet] = useState(false);
  return (
    <>
      <CommonButton type="primary" name="Show" handleClick={() => setMessage('Please check your network')} />
      <CommonButton type="secondary" name="Above a window" handleClick={() => setHasSheet(true)} />
      <Window visible={hasSheet} onRequestClose={() => setHasSheet(false)}>
        <Backdrop color="white" onPress={() => setHasSheet(false)} />
        <CommonButton type="primary" name="Fail" handleClick={() => setMessage('Your note was not sent')} />
      </Window>
      <ErrorAlert
        isVisible={!!message}
        errorMessage={message}
        showErrorMessage={isVisible => {
          log('showErrorMessage', isVisible);
          // Clearing the text is what hides the banner, whether a press or the end of its time led
          // here.
          setMessage('');
        }}
      />
    </>
  );
};

export default { name: 'ErrorAlert', States } satisfies GalleryEntry;
