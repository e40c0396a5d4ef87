// Follows ImagePickerModule.kt, MediaHandler.kt, ImagePickerModule.swift, MediaHandler.swift
// Follows DocumentPickerModule.kt, DocumentPickerModule.swift
import type { Kit } from '.';

/** The photo library and the file picker, in which the user chooses a file of this size. */
export function createPickers({ phone: { platform, picks }, appState }: Kit) {
  async function pick(asset: object) {
    // An iPhone's pickers are a part of the app.
    if (platform === 'android') await appState.cover();
    return picks.size ? { canceled: false, assets: [asset] } : { canceled: true, assets: null };
  }
  return {
    modules: {
      ExponentImagePicker: {
        launchImageLibraryAsync: () =>
          pick({
            ...{ type: 'image', uri: 'file:///picked.jpg', width: 3024, height: 4032 },
            ...{ fileName: 'IMG_2031.jpg', fileSize: picks.size, mimeType: 'image/jpeg' },
          }),
      },
      ExpoDocumentPicker: {
        getDocumentAsync: () =>
          pick({ uri: 'file:///picked.pdf', name: 'Receipt.pdf', size: picks.size, mimeType: 'application/pdf' }),
      },
    },
  };
}
