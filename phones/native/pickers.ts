// Follows ImagePickerModule.kt, MediaHandler.kt, ImagePickerModule.swift, MediaHandler.swift
// Follows DocumentPickerModule.kt, DocumentPickerModule.swift
import type { PartContext } from '.';

/** The photo library and the file picker, in which the user chooses a file of this size. */
export function createPickers({ phone: { platform, pickedFile }, appState, files }: PartContext) {
  async function pick(folder: string, ending: string, asset: object) {
    // An iPhone's pickers are a part of the app.
    if (platform === 'android') await appState.cover();
    if (!pickedFile.size) return { canceled: true, assets: null };
    return { canceled: false, assets: [{ ...asset, uri: files.write(folder, ending) }] };
  }
  return {
    modules: {
      ExponentImagePicker: {
        launchImageLibraryAsync: () =>
          pick('ImagePicker', 'jpg', {
            ...{ type: 'image', width: 3024, height: 4032 },
            ...{ fileName: 'IMG_2031.jpg', fileSize: pickedFile.size, mimeType: 'image/jpeg' },
          }),
      },
      ExpoDocumentPicker: {
        getDocumentAsync: () =>
          pick('DocumentPicker', 'pdf', { name: 'Receipt.pdf', size: pickedFile.size, mimeType: 'application/pdf' }),
      },
    },
  };
}
