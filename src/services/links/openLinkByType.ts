import { linkTypes, linkTypesGRPC } from '#/core/constants';
import { navigateByName, nestedParams } from '#/core/navigation/navigationService';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { checkIsOurDeepLinkUrl } from '#/core/links/deepLinkUrlRefiner';
import { IntercomService } from '../chat/IntercomService';
import { findTarget } from './deepLinkMap';
import { openWebLink } from './openWebLink';

/** The caller's own navigator. */
type Navigator = { navigate: (route: string) => void };

/** False when it names a place that only later versions have. */
function openAppLink(link: string, navigation: Navigator) {
  const { stack, screen, params, isAnotherTab } = findTarget(link) ?? {};
  if (!screen) return NavigateToScreenTabs(link);
  if (isAnotherTab) navigateByName(stack ?? screen, nestedParams({ screen, params }));
  else navigation.navigate(screen);
  return true;
}

/**
 * Opens a link that the service has attached to its content. One that can't be opened is dropped without a word. Answers
 * whether it has led to another screen.
 */
export async function openLinkByType(type: string, link: string, navigation: Navigator): Promise<boolean> {
  try {
    if (type === linkTypes.web) await openWebLink(link);
    if (type === linkTypes.intercom) await IntercomService.openArticle(link);
    return type === linkTypes.navigation && openAppLink(link, navigation);
  } catch {
    return false;
  }
}

const TEXT_TYPES = {
  [linkTypesGRPC.external_web]: linkTypes.web,
  [linkTypesGRPC.app_navigation]: linkTypes.navigation,
  [linkTypesGRPC.intercom]: linkTypes.intercom,
};

/** The same for gamification messages. Web links in the app's own schemes go to `onOwnLink`. */
export async function openLinkByTypeGRPC(
  type: number,
  link: string,
  navigation: Navigator,
  onOwnLink?: (link: string) => void,
) {
  if (type === linkTypesGRPC.external_web && onOwnLink && checkIsOurDeepLinkUrl(link)) onOwnLink(link);
  else await openLinkByType(TEXT_TYPES[type as keyof typeof TEXT_TYPES], link, navigation);
}
