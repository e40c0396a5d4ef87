import { cleanJSONFromSpecialSymbols } from '#/core/utils/cleanJSONFromSpecialSymbols';
import { deviceFacts } from '#/platform/deviceFacts';

export const PHOTO_TYPE = 'image/jpeg';

/** What the file at an address is called. */
export const fileNameOf = (uri = '') =>
  cleanJSONFromSpecialSymbols(uri.slice(uri.lastIndexOf('/') + 1) || 'station.jpeg');

/** A form's file part: React Native takes the file by its address, a browser takes what is in it. */
export async function addFile(form: FormData, uri: string, name: string) {
  if (deviceFacts.os === 'web') form.append('img', await (await fetch(uri)).blob(), name);
  else form.append('img', { uri, name, type: PHOTO_TYPE } as unknown as Blob);
}
