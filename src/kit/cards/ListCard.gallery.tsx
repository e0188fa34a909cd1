/*
 * Shows three ListCard rows: a verified person, a rejected one with a long name and a remark, and
 * a disabled one with a validity line. Each press is logged with the card's title.
 */
import { t } from '../../i18n/t';
import type { GalleryEntry } from '../gallery';
import { ListCard, type ListCardProps } from './ListCard';

/**
 * The statuses are translated here, once, when the module loads. ListCard recognises a status by
 * comparing it with the translated text, so the rows below must pass the same t.
 */
const cards: Omit<ListCardProps, 'onPress'>[] = [
  { title: 'Tan Wei', subTitle: 'Father', guardianStatus: t('common.verifiedByStaff') },
  {
    title: 'Lim Hui, with a name that is longer than one line of this card',
    subTitle: 'Grandmother',
    secondSubtitle: 'Identity card missing',
    isShowExclamationMark: true,
    guardianStatus: t('common.rejectedByStaff'),
    remarkText: 'Please take the picture again.',
  },
  {
    title: 'Ng Mei',
    subTitle: 'Aunt',
    disabled: true,
    guardianStatus: t('common.unverifiedByStaff'),
    validityDates: {
      isActive: true,
      validityStatus: 'Active',
      validityType: 'until',
      validityDate: '5 Jan 2026',
    },
  },
];

/**
 * The title serves as the key, so the titles in the list have to differ.
 */
const States: GalleryEntry['States'] = ({ log }) => (
  <>
    {cards.map(card => (
      <ListCard key={card.title} {...card} t={t} onPress={() => log('onPress', card.title)} />
    ))}
  </>
);

export default { name: 'ListCard', States } satisfies GalleryEntry;
