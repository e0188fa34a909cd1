/*
 * Holds the front and back card images while the user picks them, and works out whether the page
 * has a footer and may submit. Picks stay in this state until `submit` hands them to the parent.
 */
import { useState } from 'react';
import { addressOfCard, type CardImage } from '../../kit/upload/MediaUploader';
import type { NRICUploadProps } from './NRICUpload';

/**
 * An empty object, which is also the default for a missing image, counts as not stored.
 */
const isStored = (card?: object | null) => !!card && Object.keys(card).length > 0;

export function useNRICUpload(props: NRICUploadProps) {
  const { visible, frontImage = {}, backImage = {} } = props;
  const [wasVisible, setWasVisible] = useState(visible);
  // The address counts only when the hook starts out hidden; the first change of `visible` puts
  // the image in its place.
  const [frontCard, setFrontCard] = useState<CardImage>((!visible && props.frontCardUrl) || frontImage);
  const [backCard, setBackCard] = useState<CardImage>((!visible && props.backCardUrl) || backImage);
  const [showSubmitBtn, setShowSubmitBtn] = useState(false);

  // Picks that were not submitted are gone when the page is opened again.
  if (visible !== wasVisible) {
    // Must be set along with the resets, or each render would find a difference and start another.
    setWasVisible(visible);
    setFrontCard(frontImage);
    setBackCard(backImage);
    setShowSubmitBtn(false);
  }

  const hasBothStored = isStored(frontImage) && isStored(backImage);
  return {
    frontCard,
    backCard,
    setFrontCard,
    setBackCard,
    hasBothStored,
    hasFooter: !hasBothStored || showSubmitBtn,
    canSubmit: !!addressOfCard(frontCard) && !!addressOfCard(backCard),
    showSubmitButton: () => setShowSubmitBtn(true),
    // Closes right after handing over the cards, without waiting for a result.
    submit: () => {
      props.handleSubmit({ frontCard, backCard });
      props.handleClose();
    },
  };
}

export { useNRICUpload as NRICUploadHandler };
