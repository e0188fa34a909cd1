/*
 * Gallery page that opens either CustomModal or ModalHoc, one at a time, and passes both the same
 * closeModal callback, built from tell and hide.
 */
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks, useOpeners } from '../../galleryTools';
import { StyledText } from '../../../kit/StyledText';
import { CustomModal } from './CustomModal';
import { ModalHoc } from './ModalHoc';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // The values tell the two apart: subject is true for CustomModal and false for ModalHoc, while
  // visible says whether one is open.
  const { subject, visible, hide, openers } = useOpeners({
    'Open CustomModal': true,
    'Open ModalHoc': false,
  });
  return (
    <>
      {openers}
      <CustomModal isVissible={visible && subject} headerText="Guests" closeModal={tell('closeModal', hide)}>
        <StyledText h4>Under a header</StyledText>
      </CustomModal>
      {visible && !subject && (
        <ModalHoc closeModal={tell('closeModal', hide)}>
          <StyledText h4>Under a cross</StyledText>
        </ModalHoc>
      )}
    </>
  );
};

export default { name: 'CustomModal', States } satisfies GalleryEntry;
