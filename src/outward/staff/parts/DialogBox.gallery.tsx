/*
 * Gallery page with two variants of DialogBox and a ConfirmationModal, opened from three buttons.
 * One string in state decides which of them is visible, so two can't be open together.
 */
import { useState } from 'react';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../../kit/gallery';
import { useCallbacks } from '../../galleryTools';
import { ConfirmationModal } from './ConfirmationModal';
import { DialogBox } from './DialogBox';

const States: GalleryEntry['States'] = ({ log }) => {
  const { tell } = useCallbacks(log);
  // Holds the name of the button that was pressed, and the empty string while nothing is open. The
  // names in the list below must match the comparisons in the visible props.
  const [open, setOpen] = useState('');
  const hide = () => setOpen('');
  // Only handleClose is given hide, because DialogBox asks for closing through it after sending
  // and cancelling too.
  const dialog = {
    onSendCB: tell('onSendCB'),
    onCancelCB: tell('onCancelCB'),
    handleClose: tell('handleClose', hide),
  };
  // ConfirmationModal doesn't report answers, so its buttons carry hide themselves.
  const answer = (name: string) => (
    <CommonButton key={name} type="secondary" name={name} handleClick={tell(name, hide)} />
  );
  return (
    <>
      {['Open', 'With a floating label', 'Confirmation'].map(name => (
        <CommonButton key={name} type="secondary" name={name} handleClick={() => setOpen(name)} />
      ))}
      <DialogBox {...dialog} visible={open === 'Open'} />
      <DialogBox
        {...dialog}
        visible={open === 'With a floating label'}
        label="New name"
        customTextField
        textFieldlabel="Name of the section"
      />
      <ConfirmationModal
        vissible={open === 'Confirmation'}
        title="Delete this draft?"
        subTitle="Its photos are deleted as well."
        buttons={['Delete', 'Keep'].map(answer)}
      />
    </>
  );
};

export default { name: 'DialogBox', States } satisfies GalleryEntry;
