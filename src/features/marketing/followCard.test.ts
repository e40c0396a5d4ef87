import { AppActions } from '#/core/app/appSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, WEB_VIEW_BALANCE } from '#/core/routes';
import type { ContentCard } from '#/platform/marketing';
import { openWebLink } from '#/services/links/openWebLink';
import { followCard } from './followCard';

jest.mock('#/core/navigation/navigationService');
jest.mock('#/services/links/openWebLink');

const PAGE = 'https://example.com/offer';

function follow(card: Partial<ContentCard>) {
  jest.clearAllMocks();
  const dispatch = jest.fn();
  followCard({ extras: {}, ...card } as ContentCard, dispatch);
  return {
    screens: jest.mocked(navigateAnotherStackWithParams).mock.calls,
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
    { actions: [AppActions.deepLinkRedirect('gettobrin://missions')] },
  ],
  ['the web view', { url: PAGE, openURLInWebView: true }, { screens: [[BALANCE, WEB_VIEW_BALANCE, { url: PAGE }]] }],
  ['the browser', { url: PAGE }, { outside: [PAGE] }],
])('a card leads to %s', (_target, card, outcome) => {
  expect(follow(card)).toEqual({ screens: [], outside: [], actions: [], ...outcome });
});
