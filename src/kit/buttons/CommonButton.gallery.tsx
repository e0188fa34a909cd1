/*
 * Shows the button in its two types, with presses going to the log, and once with neither type nor
 * name.
 */
import { Icon } from '../Icon';
import type { GalleryEntry } from '../gallery';
import { CommonButton } from './CommonButton';

/**
 * The disabled one must log nothing. The small one puts its icon before the text by a row
 * direction, and the last falls back to `SAVE`.
 */
const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <CommonButton type="primary" name="Sign in" handleClick={() => log('primary')} />
    <CommonButton type="primary" name="Sign in" disabled handleClick={() => log('disabled')} />
    <CommonButton type="secondary" textBold name="Cancel" handleClick={() => log('secondary')} />
    <CommonButton
      type="secondary"
      customColor="#12B886"
      buttonWidth="50%"
      buttonHeight={36}
      name=" Add"
      containerStyle={{ flexDirection: 'row' }}
      handleClick={() => log('small')}
    >
      <Icon set="material" name="add" color="#12B886" />
    </CommonButton>
    <CommonButton handleClick={() => log('plain')} />
  </>
);

export default { name: 'CommonButton', States } satisfies GalleryEntry;
