/*
 * Draws one sample letter with a heading, inline styles, a link, a numbered list, Chinese
 * characters and a script element, and logs the address when the link is pressed.
 */
import type { GalleryEntry } from '../gallery';
import { HtmlText } from './HtmlText';

const letter = `<h2>Sports day</h2><p>Dear parents,</p><p>we <b>run</b>, <i>jump</i> and swim on
<a href="https://example.com/day">Friday</a>. Please bring:</p><ol><li>a hat</li><li>water, at least half a litre, in a
bottle with the name of your child</li></ol><p>你好</p><script>alert('never')</script>`;

const States: GalleryEntry['States'] = ({ log }) => (
  <HtmlText html={letter} paragraphGap={12} onLinkPress={address => log('onLinkPress', address)} />
);

export default { name: 'HtmlText', States } satisfies GalleryEntry;
