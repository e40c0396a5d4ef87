import type { GestureResponderEvent } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppActions } from '#/core/app/appSlice';
import { checkIsOurDeepLinkUrl, isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { linkOpener } from '#/platform/linkOpener';
import type { HtmlElement } from './parseHtml';

/** Others, such as `javascript:`, could reach into the app. */
const OUTSIDE = /^(https?|mailto|tel):/i;

export const isLink = ({ tag, attributes: { href = '' } }: HtmlElement) =>
  tag === 'a' && (OUTSIDE.test(href) || checkIsOurDeepLinkUrl(href));

/** Tells what makes an element a link, if it is one. */
export function useLinkProps() {
  const dispatch = useDispatch();
  return (element: HtmlElement) => {
    if (!isLink(element)) return undefined;
    const href = element.attributes.href!;
    return {
      accessibilityRole: 'link' as const,
      href, // by which a browser's keyboard reaches it
      onPress(event: GestureResponderEvent) {
        event.preventDefault();
        if (isOwnLink(href)) dispatch(AppActions.deepLinkRedirect(href));
        else linkOpener.open(href).catch(() => undefined);
      },
    };
  };
}
