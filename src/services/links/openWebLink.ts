import { isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from './isHarmful';

/**
 * Opens an address from the service outside the app, unless it leads into it. One that can't be opened is dropped
 * without a word.
 */
export async function openWebLink(link?: string) {
  if (!link) return;
  const address = link.trim();
  try {
    if (isOwnLink(address)) {
      if (!ownLinks.follow(address)) await linkOpener.openInBrowser(address);
    } else if (!isHarmful(link) && (await linkOpener.canOpen(link))) await linkOpener.open(address);
  } catch {
    // Nothing here opens it.
  }
}
