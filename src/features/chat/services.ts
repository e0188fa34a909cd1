import { setStringAsync } from 'expo-clipboard';
import { getSupportFileTypePicker } from '../../core/files';
import { pickDocuments } from '../../platform/documentPicker';
import { pickImages, takePhoto, type PickedImage } from '../../platform/imagePicker';
import { isPushAllowed } from '../../platform/push';
import { getDeviceToken } from './actions/chatDevice';

/** What the chat uses of the phone. */
export const ClipboardService = { copy: setStringAsync };

export const NotificationService = { isAllowed: isPushAllowed, getToken: getDeviceToken };

/** A file to send. */
export interface OutgoingFile {
  content: string;
  name: string;
  type: string;
  size: number;
}

/** Large enough for any phone's screen, and a tenth of what its camera makes. */
const SMALLER = { compressImageMaxWidth: 1600, compressImageMaxHeight: 1600, compressImageQuality: 0.8 };

export const MediaService = {
  options: { mediaType: 'photo', forceJpg: true, ...SMALLER } as const,
};

const ofPicture = ({ path, mime, size, filename }: PickedImage): OutgoingFile => ({
  content: path,
  name: filename ?? path.split('/').pop() ?? 'picture',
  type: mime,
  size,
});

/** Each resolves to what was chosen, if anything was. */
export const FileService = {
  pickPhotos: async () =>
    (await pickImages({ ...MediaService.options, multiple: true, maxFiles: 10 })).map(ofPicture),
  takePhoto: async () => (await takePhoto(MediaService.options)).map(ofPicture),
  pickDocuments: async () =>
    (await pickDocuments(getSupportFileTypePicker())).map(({ uri, name, mimeType = '', size = 0 }) => ({
      content: uri,
      name,
      type: mimeType,
      size,
    })),
};
