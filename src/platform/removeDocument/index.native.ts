import { File, Paths } from 'expo-file-system';
import type { RemoveDocument } from './types';

export const removeDocument: RemoveDocument = (name) => {
  const file = new File(Paths.document, name);
  if (file.exists) file.delete();
};
