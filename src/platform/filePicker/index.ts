import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { imageTools } from '../imageTools';
import { removePhoto } from '../removeDocument';

const QUALITY = 0.8;
/** In pixels, at most. The longer side follows: a long receipt may be a panorama. */
const SHORTER_SIDE = 2000;

export interface PickedFile {
  uri: string;
  name?: string;
  mimeType?: string;
  /** In bytes, for documents, where the phone tells. */
  size?: number;
  /** In pixels, for pictures. */
  width?: number;
  height?: number;
}

/** Both answer null when the user picks nothing. */
export const filePicker = {
  /** One picture of the photo library. The user may crop it first, on an iPhone to a square, unless it `isWhole`. */
  async pickPicture({ isWhole = false } = {}): Promise<PickedFile | null> {
    const isIphone = Platform.OS === 'ios';
    const allowsEditing = !isWhole || !isIphone;
    // What an iPhone has cropped is a new picture, and stays as it is.
    const isNew = isIphone && !isWhole;
    const quality = isNew ? QUALITY : 1;
    const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing, quality });
    const [picture] = assets ?? [];
    if (!picture) return null;
    const { uri, fileName, mimeType, width, height } = picture;
    const named = { name: fileName ?? undefined, mimeType };
    if (isNew) return { uri, width, height, ...named };
    // Others may be in a format that few devices show, and tell where they were taken, on Android also once cropped.
    // A PNG may be transparent. A whole one is most often a screenshot or a scan, and smaller as a JPEG, but that would
    // be black there on an Android phone.
    const isPng = mimeType === 'image/png' && (!isWhole || Platform.OS === 'android');
    const widest = Math.round(SHORTER_SIDE * Math.max(1, width / height));
    const drawing = imageTools.edit(uri, { widest, quality: QUALITY, isPng });
    const { path, ...size } = await drawing.finally(() => removePhoto(uri));
    return { uri: path, ...size, ...(isPng && named) };
  },

  async pickPdf(): Promise<PickedFile | null> {
    // Unless told not to, a browser reads the whole file before anybody has seen its size.
    const { assets } = await getDocumentAsync({ type: 'application/pdf', copyToCacheDirectory: true, base64: false });
    const [document] = assets ?? [];
    return document ? { uri: document.uri, name: document.name, size: document.size } : null;
  },
};
