/*
 * Shows the toast line four ways: with an action, with a long text, with the same text allowed to
 * move, and with a short one in colours of its own.
 */
import type { GalleryEntry } from '../gallery';
import { CustomToastMessage } from './CustomToastMessage';

/**
 * Used with and without `enableMarquee`, so that the two can be compared.
 */
const long = 'Last day to take the Parent Satisfaction Survey, in every centre and every class';

const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <CustomToastMessage toastMessage="Take the survey" navigationTo={() => log('navigationTo')} />
    <CustomToastMessage toastMessage={long} />
    <CustomToastMessage toastMessage={long} enableMarquee />
    <CustomToastMessage
      toastMessage="Short, so it stands"
      enableMarquee
      customTooltipStyle={{ backgroundColor: '#FCD20A' }}
      customTooltipTextStyle={{ color: '#303030' }}
    />
  </>
);

export default { name: 'CustomToastMessage', States } satisfies GalleryEntry;
