/*
 * Sets up the session check with sample answers and a button that switches the token. Nothing
 * happens until the app returns from the background: with a token, the sample error leads to
 * loginUser with the sample credentials, and with a falsy one to signOut.
 */
import { useState } from 'react';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { AutoLoginComp } from './AutoLoginComp';

const States: GalleryEntry['States'] = ({ log }) => {
  const { load } = useCallbacks(log);
  // Read at the next return, so switching it starts no check by itself.
  const [hasToken, setHasToken] = useState(true);
  return (
    <>
      <CommonButton
        type="secondary"
        name={hasToken ? 'Without a token' : 'With a token'}
        handleClick={() => setHasToken(!hasToken)}
      />
      <AutoLoginComp
        authToken={load('authToken', () => (hasToken ? 'old' : ''))}
        loginCred={load('loginCred', () => ({ userMail: 'grace@example.com', userPass: 'sandpit' }))}
        fetchUserDetails={load('fetchUserDetails', () => ({
          errors: [{ message: 'invalid or expired token' }],
        }))}
        loginUser={load('loginUser')}
        signOut={load('signOut')}
      />
    </>
  );
};

export default { name: 'AutoLoginComp', States } satisfies GalleryEntry;
