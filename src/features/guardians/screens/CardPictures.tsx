import { t } from '../../../i18n/t';
import { MediaUploader } from '../../../kit/upload/MediaUploader';
import type { Wizard } from './useWizard';

const sides = [
  { name: 'front', title: 'common.frontCardText', stored: 'icFrontImageKeyPreSignedUrl' },
  { name: 'back', title: 'common.backCardText', stored: 'icBackImageKeyPreSignedUrl' },
] as const;

/** Both sides of the identity card: as picked just now, else as the school has them. */
export const CardPictures = ({ wizard: { state, guardian, update } }: { wizard: Wizard }) =>
  sides.map(({ name, title, stored }) => (
    <MediaUploader
      key={name}
      title={t(title)}
      translate={t}
      enableCamera
      uploaded={state[name] ?? { uri: guardian?.[stored] }}
      uploadCallback={image => update({ [name]: image })}
    />
  ));
