import { isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from './isHarmful';

/**
 * Opens an address from the service outside the app, unless it leads into it. One that can't be opened is dropped
 * without a word.
 */
export async function openWebLink(link?: string) {
  if (link && isOwnLink(link.trim())) return ownLinks.tell(link.trim());
  try {
    if (link && !isHarmful(link) && (await linkOpener.canOpen(link))) await linkOpener.open(link.trim());
  } catch {
    // Nothing here opens it.
  }
}
