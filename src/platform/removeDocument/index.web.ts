import type { RemoveDocument, RemoveOldPhotos, RemovePhoto } from './types';

/** A browser has no such folders. */
export const removeDocument: RemoveDocument = () => {};
export const removePhoto: RemovePhoto = () => {};
export const removeOldPhotos: RemoveOldPhotos = () => {};
