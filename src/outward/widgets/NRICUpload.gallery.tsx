/*
 * Offers two buttons that open the identity card window, once with only a front image and once
 * with both sides stored. A submit is written to the gallery's log and leaves the window open.
 */
import { useState } from 'react';
import { Config } from '../../core/config';
import { t } from '../../i18n/t';
import { CommonButton } from '../../kit/buttons/CommonButton';
import type { GalleryEntry } from '../../kit/gallery';
import { NRICUpload } from './NRICUpload';

const stored = (side: string) => ({ path: `${Config.CLOUD_FRONT_URL}/Assets/${side}case.png` });

const States: GalleryEntry['States'] = ({ log }) => {
  // Holds the kind of the open window, so at most one of the two is visible; the empty string
  // matches neither.
  const [shown, setShown] = useState('');
  return (
    <>
      <CommonButton type="secondary" name="New card" handleClick={() => setShown('new')} />
      <CommonButton type="secondary" name="Stored card" handleClick={() => setShown('stored')} />
      {['new', 'stored'].map(kind => (
        <NRICUpload
          key={kind}
          visible={shown === kind}
          translate={t}
          frontImage={stored('front')}
          backImage={kind === 'stored' ? stored('back') : undefined}
          handleClose={() => setShown('')}
          handleSubmit={({ frontCard, backCard }) =>
            log(
              'handleSubmit',
              [frontCard, backCard].map(card => Object.keys(card)),
            )
          }
        />
      ))}
    </>
  );
};

/**
 * The log gets only the field names of each card, not their values.
 */
export default { name: 'NRICUpload', States } satisfies GalleryEntry;
