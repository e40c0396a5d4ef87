import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from './isHarmful';

/** Opens an address from the service outside the app. One that can't be opened is dropped without a word. */
export async function openWebLink(link?: string) {
  try {
    if (link && !isHarmful(link) && (await linkOpener.canOpen(link))) await linkOpener.open(link.trim());
  } catch {
    // Nothing here opens it.
  }
}
