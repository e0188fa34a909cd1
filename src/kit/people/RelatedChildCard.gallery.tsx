/*
 * Shows a child's card without and with its dates and pencil, then the identity number in six
 * states. The second card's last day lies in 2020, so it comes out in the error colour.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { NRICUploadButton } from './NRICUploadButton';
import { RelatedChildCard } from './RelatedChildCard';

const States: GalleryEntry['States'] = ({ log }) => {
  // Shared by the six, which differ in the flags laid over it. The last of them sets no status and
  // so isn't pending, which lets the staff's check appear.
  const upload = { translate: t, nricNumber: 'S1234567D', handleUpload: () => log('handleUpload') };
  return (
    <>
      <RelatedChildCard translate={t} childName="Ann Tan" relationship="Grandmother" />
      <RelatedChildCard
        translate={t}
        childName="Ben Tan"
        relationship="Others - Neighbour"
        validFrom="01 January 2020"
        validTo="02 March 2020"
        isLoggedInUser
        editChildGuardianDetails={() => log('edit')}
      />
      <NRICUploadButton {...upload} status="pending" />
      <NRICUploadButton {...upload} status="pending" btnText="View" />
      <NRICUploadButton {...upload} status="pending" isNRICEdit />
      <NRICUploadButton {...upload} status="completed" isNRICEdit />
      <NRICUploadButton {...upload} status="pending" isNRICEdit isUploadDisabled />
      <NRICUploadButton
        {...upload}
        isGuardian
        guardianVerificationStatus="rejected"
        handleShowOrHideInfoBox={() => log('info')}
        resetPinCB={() => log('reset')}
      />
    </>
  );
};

export default { name: 'RelatedChildCard', States } satisfies GalleryEntry;
