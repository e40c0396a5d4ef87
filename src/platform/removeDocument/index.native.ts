import { Directory, File, Paths } from 'expo-file-system';
import type { RemoveDocument, RemoveOldPhotos, RemovePhoto } from './types';

const DAY = 24 * 60 * 60 * 1000;

/**
 * Of the app's cache: there the packages of the camera, the pickers and the editor leave their files for good, and on
 * Android that of the share sheet.
 */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator', 'DocumentPicker', 'Download'];

/** What the PDF viewer has fetched, or begun to fetch, lies beside the folders. */
const FETCHED_PDF = /\/[0-9a-f]{40}\.pdf(\.tmp)?$/;

/** An iPhone's address of the cache changes with each update, and has two spellings. */
const placeIn = (address = '') => new RegExp(`(${FOLDERS.join('|')})/[^/]+$`).exec(address)?.[0];

function remove(file: File) {
  if (file.exists) file.delete();
}

function removeFromCache(file: File) {
  try {
    remove(file);
  } catch {
    // The system empties this folder, too.
  }
}

export const removeDocument: RemoveDocument = (name) => remove(new File(Paths.document, name));

export const removePhoto: RemovePhoto = (address) => {
  const place = placeIn(address);
  if (place) removeFromCache(new File(Paths.cache, place));
};

export const removeOldPhotos: RemoveOldPhotos = (held) => {
  const kept = held.map(placeIn);
  const isOld = ({ modificationTime }: File) => Math.abs(Date.now() - (modificationTime ?? Date.now())) > DAY;
  const folders = FOLDERS.map((name) => new Directory(Paths.cache, name)).filter(({ exists }) => exists);
  const photos = folders.flatMap((folder) => folder.list()).filter(({ uri }) => !kept.includes(placeIn(uri)));
  const documents = Paths.cache.list().filter(({ uri }) => FETCHED_PDF.test(uri));
  for (const file of [...photos, ...documents]) if (file instanceof File && isOld(file)) removeFromCache(file);
};
