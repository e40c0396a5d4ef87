import { linkOpener, recordedLinks, simulateLink } from './index';
import { mailComposer } from '../mailComposer';

beforeEach(() => recordedLinks.splice(0));

test.each([
  ['https://example.com/a?b=c', true],
  ['mailto:help@example.com', true],
  ['market://details?id=app', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['file:///etc/passwd', false],
  ['bankid://start', false],
  ['no address', false],
  ['', false],
])('%p can be opened: %p', async (url, isOpened) => {
  expect(await linkOpener.canOpen(url)).toBe(isOpened);
  await linkOpener.open(url).catch(() => undefined);
  expect(recordedLinks).toEqual(isOpened ? [['open', url]] : []);
});

test('links that open the running app reach its listeners', () => {
  const listener = jest.fn();
  const unsubscribe = linkOpener.subscribe(listener);
  simulateLink('ermolo://bag');
  unsubscribe();
  simulateLink('ermolo://map');
  expect(listener.mock.calls).toEqual([['ermolo://bag']]);
});

test('a mail keeps its signs and line breaks', async () => {
  await mailComposer.compose({ to: 'a+b@example.com', subject: 'Tom & Jerry', body: 'one\ntwo?' });
  const [, url] = recordedLinks[0]!;
  expect(Object.fromEntries(new URL(url as string).searchParams)).toEqual({
    subject: 'Tom & Jerry',
    body: 'one\ntwo?',
  });
  expect(decodeURIComponent(new URL(url as string).pathname)).toBe('a+b@example.com');
});
