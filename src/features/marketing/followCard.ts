import type { Dispatch } from '@reduxjs/toolkit';
import { AppActions } from '#/core/app/appSlice';
import { linkTypes } from '#/core/constants';
import { isOwnLink } from '#/core/links/deepLinkUrlRefiner';
import { ownLinks } from '#/core/links/ownLinks';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { navigateAnotherStackWithParams, navigateByName } from '#/core/navigation/navigationService';
import { BALANCE, WEB_VIEW_BALANCE } from '#/core/routes';
import type { ContentCard } from '#/platform/marketing';
import { openLinkByType } from '#/services/links/openLinkByType';
import { openWebLink } from '#/services/links/openWebLink';

const LINK_TYPES: string[] = Object.values(linkTypes);

export const leadsSomewhere = ({ extras, url }: ContentCard) => Boolean(extras.BUTTON_NAVIGATION || url);

function openTarget(route: string, { extras }: ContentCard, dispatch: Dispatch) {
  const { BUTTON_TYPE: type = '', REWARD_TAB: tab, BUTTON_NAVIGATION_ID: value } = extras;
  if (route === 'BALANCE' && tab && NavigateToScreenTabs(tab)) return;
  if (LINK_TYPES.includes(type)) void openLinkByType(type, route, { navigate: navigateByName });
  else dispatch(AppActions.handleNavigation({ action: type, route, value }));
}

function openAddress(url: string, { openURLInWebView, title }: ContentCard) {
  if (isOwnLink(url) && ownLinks.follow(url)) return;
  if (openURLInWebView && /^https?:\/\//i.test(url)) {
    navigateAnotherStackWithParams(BALANCE, WEB_VIEW_BALANCE, { url, title });
  } else void openWebLink(url);
}

/** Goes where a card leads: to the target in its extras, else to its address. */
export function followCard(card: ContentCard, dispatch: Dispatch) {
  if (card.extras.BUTTON_NAVIGATION) openTarget(card.extras.BUTTON_NAVIGATION, card, dispatch);
  else if (card.url) openAddress(card.url, card);
}
