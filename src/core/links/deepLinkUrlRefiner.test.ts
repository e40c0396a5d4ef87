import { deepLinkUrlRefiner } from './deepLinkUrlRefiner';
import { makeValidUrl } from './makeValidUrl';

jest.mock('../config/settings', () => ({
  settings: { linkHosts: ['go.example', 'offers.example'], attributionTemplateId: 'Ab12' },
}));

test.each([
  ['https://go.example/launch', 'launch'],
  ['https://offers.example/Ab12/guide?id=7', 'guide?id=7'],
  ['https://elsewhere.example/launch', 'https://elsewhere.example/launch'],
  ['http://go.example/launch', 'http://go.example/launch'],
  ['gettobrin://shoppingList?code=1', 'shoppingList?code=1'],
  ['se.ermoloven.ermoloven://launch', 'launch'],
  ['se.ermoloven.ermoloven/launch', 'se.ermoloven.ermoloven/launch'],
])('%s leads to %s', (url, path) => expect(deepLinkUrlRefiner(url)).toBe(path));

test('an address without a scheme gets one', () => {
  expect(['a.se', 'http://a.se'].map((url) => makeValidUrl(url, true))).toEqual(['https://a.se', 'http://a.se']);
});
