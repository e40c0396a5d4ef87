import { isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from './isHarmful';
import { webAddress } from './webAddress';

/**
 * Opens an address from the service outside the app, unless it leads into it. One that can't be opened is dropped without
 * a word to the user; the answer tells of it.
 */
export async function openWebLink(link?: string): Promise<boolean> {
  if (!link) return false;
  const address = webAddress(link);
  try {
    if (isOwnLink(address)) {
      if (!ownLinks.follow(address)) await linkOpener.openInBrowser(address);
      return true;
    }
    if (isHarmful(address) || !(await linkOpener.canOpen(address))) return false;
    await linkOpener.open(address);
    return true;
  } catch {
    return false;
  }
}
