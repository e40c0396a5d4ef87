import type { GestureResponderEvent } from 'react-native';
import { checkIsOurDeepLinkUrl, isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { linkOpener } from '#/platform/linkOpener';
import { openWebLink } from '#/services/links/openWebLink';
import type { HtmlElement } from './parseHtml';

/** Others, such as `javascript:`, could reach into the app. */
const OUTSIDE = /^(https?|mailto|tel):/i;

export const isLink = ({ tag, attributes: { href = '' } }: HtmlElement) =>
  tag === 'a' && (OUTSIDE.test(href) || checkIsOurDeepLinkUrl(href));

/** What makes an element a link, if it is one. */
export function linkProps(element: HtmlElement) {
  if (!isLink(element)) return undefined;
  const href = element.attributes.href!;
  return {
    role: 'link' as const,
    href, // by which a browser's keyboard reaches it
    onPress(event: Partial<GestureResponderEvent>) {
      event.preventDefault?.();
      if (isOwnLink(href)) void openWebLink(href);
      else linkOpener.open(href).catch(() => undefined);
    },
  };
}
