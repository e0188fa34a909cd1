import { whilePicking } from './picking';

interface PickedDocument {
  name: string;
  uri: string;
  mimeType?: string;
  size?: number;
}

/** What was chosen in the phone's document browser; nothing when that was called off. */
export async function pickDocuments(types: string[] = ['*/*'], multiple = true): Promise<PickedDocument[]> {
  const { getDocumentAsync } = await import('expo-document-picker');
  const { assets } = await whilePicking({}, () => getDocumentAsync({ type: types, multiple, base64: false }));
  return assets ?? [];
}
