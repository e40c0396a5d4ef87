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
  /** In bytes, where the phone tells. */
  size?: number;
  /** In pixels, for pictures. */
  width?: number;
  height?: number;
}

/** Both answer null when the user picks nothing. */
export const filePicker = {
  /** One picture of the photo library. The user may crop it first, on an iPhone to a square, unless it `isWhole`. */
  async pickPicture({ isWhole = false } = {}): Promise<PickedFile | null> {
    const allowsEditing = !isWhole || Platform.OS !== 'ios';
    // Android writes what it has cropped at twice its size, unless it is told a quality.
    const quality = allowsEditing ? QUALITY : 1;
    const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing, quality });
    const [picture] = assets ?? [];
    if (!picture) return null;
    const { uri, fileName, mimeType, fileSize, width, height } = picture;
    // An iPhone's cropped picture is clean. An Android phone's PNG may be transparent, which a JPEG would show as black.
    const staysAsItIs = Platform.OS === 'ios' ? allowsEditing : Platform.OS === 'android' && mimeType === 'image/png';
    // A browser gives no size to what it can't draw, as most do with an iPhone's photo. Of a receipt the service says so.
    const isForService = isWhole && !width;
    if (staysAsItIs || isForService)
      return { uri, name: fileName ?? undefined, mimeType, size: fileSize, width, height };
    // Others may be in a format that few devices show, and tell where they were taken, on Android also once cropped.
    const widest = Math.round(SHORTER_SIDE * Math.max(1, width / height));
    const { path, ...size } = await imageTools.edit(uri, { widest, quality: QUALITY });
    removePhoto(uri);
    return { uri: path, ...size };
  },

  async pickPdf(): Promise<PickedFile | null> {
    // Unless told not to, a browser reads the whole file before anybody has seen its size.
    const { assets } = await getDocumentAsync({ type: 'application/pdf', copyToCacheDirectory: true, base64: false });
    const [document] = assets ?? [];
    return document ? { uri: document.uri, name: document.name, size: document.size } : null;
  },
};
