import { settings } from '#/core/config/settings';
import { ownLinks } from '#/core/links/ownLinks';
import { navigationRef } from '#/core/navigation/navigationService';
import { recordedChat } from '#/platform/chat';
import { linkOpener, recordedLinks } from '#/platform/linkOpener';
import { openLinkByType, openLinkByTypeGRPC } from './openLinkByType';

jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => undefined);
const navigation = { navigate: jest.fn() };

beforeEach(() => {
  jest.clearAllMocks();
  recordedLinks.length = 0;
  recordedChat.length = 0;
});

test.each([
  ['SCANNER', [{ name: 'Scanner', params: { screen: 'ScannerInit' } }], []],
  ['scanner', [], [['Scanner']]],
  ['donate-money', [{ name: 'Balance', params: { screen: 'BalanceMain', params: { setActiveTab: 'donate' } } }], []],
  ['tobrin-add-trustly-account', [{ name: 'Balance', params: { params: { type: 'trustly' } } }], []],
  ['EXPLORE_TAB_REWARDS', [{ params: { screen: 'BalanceMain', params: { setActiveTab: 'explore' } } }], []],
  ['shoppingList', [], []],
  ['toString', [], []],
])('"%s" in the app', async (link, tabs, own) => {
  await openLinkByType('app_navigation', link, navigation);
  await openLinkByTypeGRPC(1, link, navigation);
  const moves = dispatch.mock.calls.map(([action]) => action);
  expect(moves).toMatchObject([...tabs, ...tabs].map((payload) => ({ payload })));
  expect(navigation.navigate.mock.calls).toEqual([...own, ...own]);
});

test.each([
  [' https://example.com ', 'https://example.com'],
  ['www.example.com/offer', 'https://www.example.com/offer'],
  ['bäckerei.de:8080', 'https://bäckerei.de:8080'],
  ['//example.com?to=a@b.se', 'https://example.com?to=a@b.se'],
  ['Https://Example.com', 'https://Example.com'],
  ['mailto:jo.doe@example.com', 'mailto:jo.doe@example.com'],
  ['tel:112', 'tel:112'],
  ['javascript:alert(1)', undefined],
  [' java\nscript:alert(1)', undefined],
  ['DATA:text/html,x', undefined],
  ['file:///etc/passwd', undefined],
])('%j on the web opens %s', async (link, opened) => {
  // A phone may answer that it can open anything.
  const canOpen = jest.spyOn(linkOpener, 'canOpen').mockResolvedValue(true);
  await openLinkByType('external_web', link, navigation);
  canOpen.mockRestore();
  expect(recordedLinks).toEqual(opened ? [['open', opened]] : []);
});

test.each([
  ['https://go.example/settings', 'https://go.example/settings'],
  ['go.example/settings', 'https://go.example/settings'],
  [' gettobrin://settings', 'gettobrin://settings'],
  ['https://go.example.com/settings', undefined],
])('%j is followed within the app: %s', async (link, followed) => {
  settings.linkHosts.push('go.example');
  const follow = jest.spyOn(ownLinks, 'follow').mockReturnValue(true);
  await openLinkByType('external_web', link, navigation);
  settings.linkHosts.pop();
  expect([follow.mock.calls.flat(), recordedLinks.length]).toEqual(followed ? [[followed], 0] : [[], 1]);
  follow.mockRestore();
});

test('links in the own schemes go to whoever asks for them', async () => {
  const onOwnLink = jest.fn();
  await openLinkByTypeGRPC(0, 'gettobrin://settings', navigation, onOwnLink);
  await openLinkByTypeGRPC(0, 'https://example.com', navigation, onOwnLink);
  await openLinkByTypeGRPC(0, 'gettobrin://settings', navigation);
  expect(onOwnLink.mock.calls).toEqual([['gettobrin://settings']]);
  expect(recordedLinks).toEqual([['open', 'https://example.com']]);
});

test('a help article opens in the chat', async () => {
  await openLinkByType('intercom', '12', navigation);
  expect(recordedChat).toContainEqual(['presentArticle', '12']);
});
