/*
 * Shows the resource post in the gallery with five sample files. The post takes the last three, so
 * the songs and the menu stay out of sight, and it gets a `navigate` that reports to the gallery's
 * log.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../../kit/gallery';
import { useCallbacks } from '../galleryTools';
import { picture } from '../staff/planning/samples';
import { ResourceComponent } from './ResourceComponent';

/**
 * The file name is what follows the last slash: 'class/12/plan.pdf' gives 'plan.pdf'.
 */
const files = [
  ['Songs of the term', 'class/12/songs.docx'],
  ['Menu', 'class/12/menu.xlsx'],
  ['Lesson plan', 'class/12/plan.pdf'],
  ['The zoo', picture('default_event_image')],
  ['How we greet each other', 'class/12/greetings.pptx'],
].map(([title, uRL]) => ({ title, uRL, filename: uRL.split('/').pop() }));

const States: GalleryEntry['States'] = ({ log }) => (
  <ResourceComponent
    t={t}
    navigation={{ navigate: useCallbacks(log).tell('navigate') }}
    data={{
      resourceData: {
        creator: { name: 'Grace Lee' },
        time: '9:00 AM',
        title: 'For parents',
        description: 'What we do this term',
        sectionExpiryDate: '2026-12-20T10:00:00',
        classResources: files,
      },
    }}
  />
);

export default { name: 'ResourceComponent', States } satisfies GalleryEntry;
