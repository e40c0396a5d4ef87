import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';

export interface PickedFile {
  uri: string;
  name?: string;
  mimeType?: string;
  /** In bytes, where the phone tells. */
  size?: number;
  /** In pixels, for pictures. */
  width?: number;
  height?: number;
}

/** Both answer null when the user picks nothing. */
export const filePicker = {
  /** One picture of the photo library, which the user may crop first. */
  async pickPicture(): Promise<PickedFile | null> {
    const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing: true });
    const [picture] = assets ?? [];
    if (!picture) return null;
    const { uri, fileName, mimeType, fileSize, width, height } = picture;
    return { uri, name: fileName ?? undefined, mimeType, size: fileSize, width, height };
  },

  async pickPdf(): Promise<PickedFile | null> {
    // Unless told not to, a browser reads the whole file before anybody has seen its size.
    const { assets } = await getDocumentAsync({ type: 'application/pdf', copyToCacheDirectory: true, base64: false });
    const [document] = assets ?? [];
    return document ? { uri: document.uri, name: document.name, size: document.size } : null;
  },
};
