import type { GestureResponderEvent } from 'react-native';
import { linkOpener } from '#/platform/linkOpener';
import type { HtmlElement } from './parseHtml';

/** Others, such as `javascript:`, could reach into the app. */
const OUTSIDE = /^(https?|mailto|tel):/i;

/** What makes an element a link, if it is one. */
export function linkProps({ tag, attributes: { href = '' } }: HtmlElement) {
  if (tag !== 'a' || !OUTSIDE.test(href)) return undefined;
  return {
    accessibilityRole: 'link' as const,
    href, // by which a browser's keyboard reaches it
    onPress(event: GestureResponderEvent) {
      event.preventDefault();
      linkOpener.open(href).catch(() => undefined);
    },
  };
}
