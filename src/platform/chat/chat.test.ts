import { anew } from '#test/anew';
import type { Chat } from './types';

const mockCalls: string[] = [];
let mockIsKnown = false;
jest.mock('@intercom/intercom-react-native', () => {
  const call = (name: string) => async () => {
    mockCalls.push(name);
    return name === 'isUserLoggedIn' && mockIsKnown;
  };
  return { __esModule: true, default: new Proxy({}, { get: (_, name: string) => call(name) }), IntercomContent: {} };
});
const startPhone = () => anew(() => jest.requireActual<{ chat: Chat }>('./index.native')).chat;

test('without a key the chat answers that there is nothing to see', async () => {
  const chat = startPhone();
  mockCalls.length = 0;
  await chat.start({ apiKey: '', appId: '' });
  expect(await chat.presentMessageComposer()).toBe(false);
  expect(mockCalls).toEqual([]);
});

test('who isn’t signed in can write all the same', async () => {
  const chat = startPhone();
  await chat.start({ apiKey: 'key', appId: 'app' });
  for (mockIsKnown of [false, true]) {
    mockCalls.length = 0;
    await chat.presentMessageComposer();
    const registration = mockIsKnown ? [] : ['loginUnidentifiedUser'];
    expect(mockCalls).toEqual(['isUserLoggedIn', ...registration, 'presentMessageComposer']);
  }
});
