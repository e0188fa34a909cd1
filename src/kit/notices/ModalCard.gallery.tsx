/*
 * Two buttons open two cards, a plain question and one with a text field. A single string says
 * which card is open, so both can never be open at once. Answers and wishes to close go to the
 * log.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import { TextField } from '../forms/TextField';
import type { GalleryEntry } from '../gallery';
import { ModalCard } from './ModalCard';

const States: GalleryEntry['States'] = ({ log }) => {
  const [shown, setShown] = useState('');
  const handleModal = (isVisible: boolean) => {
    log('handleModal', isVisible);
    // A tap outside the field card sends true because of `isNotHidden`: it is logged, and the card
    // stays. False empties the string, which closes whichever card is open.
    if (!isVisible) setShown('');
  };
  return (
    <>
      <CommonButton type="secondary" name="Question" handleClick={() => setShown('question')} />
      <CommonButton type="secondary" name="With a field" handleClick={() => setShown('field')} />
      <ModalCard
        modalVisible={shown === 'question'}
        title="Remove this guardian?"
        desc="Tan Wei can no longer pick up Ann."
        confirmButton="REMOVE"
        primaryClick={() => log('primaryClick')}
        handleModal={handleModal}
      />
      <ModalCard
        modalVisible={shown === 'field'}
        title="Name this album"
        modalBackground
        hasBorderRadius
        isNotHidden
        primaryClick={() => log('primaryClick')}
        handleModal={handleModal}
      >
        <TextField label="Name" />
      </ModalCard>
    </>
  );
};

export default { name: 'ModalCard', States } satisfies GalleryEntry;
