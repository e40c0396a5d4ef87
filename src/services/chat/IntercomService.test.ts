import { AppConfig } from '#/core/config/AppConfig';
import { openAlerts } from '#/platform/alert/index.web';
import { recordedChat } from '#/platform/chat/index.web';
import { chat } from '#/platform/chat';
import { createUserHash } from './createUserHash';
import { IntercomService } from './IntercomService';

beforeEach(() => void recordedChat.splice(0));
afterEach(() => jest.restoreAllMocks());

test('articles open by the ids of the market, and the help centre where it has none', () => {
  IntercomService.openCo2Article();
  IntercomService.setArticles([
    { article_key: 'INTERCOM_ARTICLE_CO2', article_id: 1 },
    { article_key: 'INTERCOM_ARTICLE_CO2', article_id: 2 },
  ]);
  IntercomService.openCo2Article();
  IntercomService.setArticles(null);
  IntercomService.openCo2Article();
  expect(recordedChat).toEqual([['presentHelpCenter'], ['presentArticle', '2'], ['presentHelpCenter']]);
});

test('who asks for help in a build without the chat is told that there is none', async () => {
  jest.spyOn(chat, 'presentMessageComposer').mockResolvedValueOnce(false);
  await IntercomService.displayMessenger();
  expect(openAlerts.map(({ title }) => title)).toEqual([expect.stringMatching(/^Help isn’t available/)]);
});

test('the hash is the HMAC-SHA256 of the user id', async () => {
  jest.replaceProperty(AppConfig, 'INTERCOM_SECRET', 'key' as never);
  expect(await createUserHash('The quick brown fox jumps over the lazy dog')).toBe(
    'f7bc83f430538424b13298e6aa6fb143ef4d59a14946175997479dbc2d1a3cd8',
  );
});

test('the hash goes out before the login that it signs', async () => {
  jest.replaceProperty(AppConfig, 'INTERCOM_SECRET', 'key' as never);
  await IntercomService.registerUser('7');
  expect(recordedChat.map(([call]) => call)).toEqual([
    'setUserHash',
    'loginUserWithUserAttributes',
    'showInAppMessages',
  ]);
});

test('a refused login does not end the registration', async () => {
  jest.spyOn(chat, 'loginUserWithUserAttributes').mockRejectedValueOnce(new Error('refused'));
  await IntercomService.registerUser('7', { lang: 'sv' });
  expect(recordedChat).toEqual([
    ['showInAppMessages'],
    ['updateUser', expect.objectContaining({ userId: '7', languageOverride: 'sv' })],
  ]);
});

test('while switched off the chat only logs out', async () => {
  IntercomService.intercomInit = false;
  expect(IntercomService.displayMessenger()).toBe(false);
  await IntercomService.logout();
  IntercomService.intercomInit = true;
  expect(recordedChat).toEqual([['logout']]);
});
