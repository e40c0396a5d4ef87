import { AppActions } from '#/core/app/appSlice';
import { settings } from '#/core/config/settings';
import { ownLinks } from '#/core/links/ownLinks';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, WEB_VIEW_BALANCE } from '#/core/routes';
import type { ContentCard } from '#/platform/marketing';
import { openWebLink } from '#/services/links/openWebLink';
import { followCard } from './followCard';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/services/links/openWebLink');

const PAGE = 'https://example.com/offer';
const OWN_PAGE = `https://${settings.linkHosts[0]}/offer`;

const followed = jest.spyOn(ownLinks, 'follow').mockImplementation((link) => link !== OWN_PAGE);

function follow(card: Partial<ContentCard>) {
  jest.clearAllMocks();
  const dispatch = jest.fn();
  followCard({ extras: {}, ...card } as ContentCard, dispatch);
  return {
    screens: jest.mocked(navigateAnotherStackWithParams).mock.calls,
    inside: followed.mock.calls.flat(),
    outside: jest.mocked(openWebLink).mock.calls.flat(),
    actions: dispatch.mock.calls.flat(),
  };
}

test.each<[string, Partial<ContentCard>, object]>([
  [
    'a tab of the rewards, before its address',
    { url: PAGE, extras: { BUTTON_NAVIGATION: 'BALANCE', REWARD_TAB: 'MONEY_TAB_REWARDS' } },
    { screens: [[BALANCE, BALANCE_MAIN, { setActiveTab: 'money' }]] },
  ],
  ['a link of a known type', { extras: { BUTTON_TYPE: 'external_web', BUTTON_NAVIGATION: PAGE } }, { outside: [PAGE] }],
  [
    'any other route',
    { extras: { BUTTON_TYPE: 'navigation', BUTTON_NAVIGATION: 'coupons' } },
    { actions: [AppActions.handleNavigation({ action: 'navigation', route: 'coupons' })] },
  ],
  [
    'a link into the app, never in the web view',
    { url: 'gettobrin://missions', openURLInWebView: true },
    { inside: ['gettobrin://missions'] },
  ],
  ['the web view', { url: PAGE, openURLInWebView: true }, { screens: [[BALANCE, WEB_VIEW_BALANCE, { url: PAGE }]] }],
  [
    'the web view, for a page on an own host',
    { url: OWN_PAGE, openURLInWebView: true },
    { inside: [OWN_PAGE], screens: [[BALANCE, WEB_VIEW_BALANCE, { url: OWN_PAGE }]] },
  ],
  ['the browser', { url: PAGE }, { outside: [PAGE] }],
])('a card leads to %s', (_target, card, outcome) => {
  expect(follow(card)).toEqual({ screens: [], inside: [], outside: [], actions: [], ...outcome });
});
