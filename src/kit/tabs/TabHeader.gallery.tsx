/*
 * Shows two tab headers, one plain and one whose tabs carry an unread mark and an icon.
 */
import { Icon } from '../Icon';
import type { GalleryEntry } from '../gallery';
import { TabHeader } from './TabHeader';

/**
 * The first names its starting tab because its ids begin at 1, while the default is 0. The second
 * has a tab 0 and can leave it out.
 */
const States: GalleryEntry['States'] = ({ log }) => (
  <>
    <TabHeader
      initialTab={1}
      tabMenu={[
        { id: 1, label: 'Summary' },
        { id: 2, label: 'Invoices' },
        { id: 3, label: 'Receipts' },
      ]}
      onTabChanged={id => log('onTabChanged', id)}
    />
    <TabHeader
      tabMenu={[
        { id: 0, label: 'Withdrawal', showUnreadWarning: true },
        {
          id: 1,
          label: 'Transfer',
          customAlert: <Icon set="material" name="info" size={14} color="#C80000" />,
        },
      ]}
      onTabChanged={() => {}}
    />
  </>
);

export default { name: 'TabHeader', States } satisfies GalleryEntry;
