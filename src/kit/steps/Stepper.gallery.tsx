/*
 * Shows the stepper at several lengths, and the button both enabled and disabled.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { CustomButtonComponent } from './CustomButtonComponent';
import { Stepper } from './Stepper';

/**
 * The bars stand at 20%, 100% and 100%: the last comes to 6 × 0.17 = 1.02 and is cut to 1.
 */
const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <Stepper t={t} />
    <Stepper t={t} stepNo={2} finalStep={2} flexValue={0.5} title="Reason for the withdrawal" />
    <Stepper t={t} stepNo={6} finalStep={6} flexValue={0.17} showTitleContent={false} />
    <CustomButtonComponent type="primary" name="Next" handleClick={() => log('next')} />
    <CustomButtonComponent type="primary" name="Skip" disabled handleClick={() => log('skip')} />
  </>
);

export default { name: 'Stepper', States } satisfies GalleryEntry;
