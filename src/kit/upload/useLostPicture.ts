import { useEffect, useEffectEvent } from 'react';
import { lostPicture, type PickedImage } from '../../platform/imagePicker';

/** Hands over the picture of this place for which Android ended the app. */
export function useLostPicture(place: string, take: (images: PickedImage[]) => void) {
  const hand = useEffectEvent(take);
  useEffect(() => void lostPicture(place).then(images => hand(images)), [place]);
}
