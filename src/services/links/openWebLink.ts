import { isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from './isHarmful';

/** A host's name, with or without a path. */
const WITHOUT_SCHEME = /^[\w-]+(\.[\w-]+)+([/?#]|$)/;

/**
 * Opens an address from the service outside the app, unless it leads into it. One that can't be opened is dropped
 * without a word.
 */
export async function openWebLink(link?: string) {
  if (!link) return;
  const given = link.trim();
  const address = WITHOUT_SCHEME.test(given) ? `https://${given}` : given;
  try {
    if (isOwnLink(address)) {
      if (!ownLinks.follow(address)) await linkOpener.openInBrowser(address);
    } else if (!isHarmful(address) && (await linkOpener.canOpen(address))) await linkOpener.open(address);
  } catch {
    // Nothing here opens it.
  }
}
