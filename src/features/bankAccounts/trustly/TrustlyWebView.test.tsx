import { runInNewContext } from 'node:vm';
import { render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { linkOpener } from '#/platform/linkOpener';
import { NativeEventTypes } from './checkoutMessages';
import { TrustlyWebView } from './TrustlyWebView';

type NativeProps = { injectedJavaScript: string } & Record<'onLoad' | 'onError' | 'onMessage', (event: object) => void>;
let mockNative: NativeProps;

jest.mock('react-native-webview', () => ({ WebView: (props: NativeProps) => void (mockNative = props) }));
jest.mock('#/platform/webView', () => jest.requireActual('#/platform/webView/index.native'));

const PAGE = 'https://bank.example';
const { SUCCESS, ERROR, ABORT, REDIRECT } = NativeEventTypes;
const checkout = (type: string, url?: string) => ({ eventType: 'checkout-event', type, url });

const PAY = 'https://pay.example';
const OTHER = 'https://bank.example.org';
const FAILS = '';

type System = 'android' | 'ios';
type Case = [what: string, at: string, loads: string[], system: System];

/**
 * The page on a phone, with the app's script running in it. Gives the way to post to it, and what the app did. `loads` are
 * the pages until then, after redirects. Android tells of one that fails that it has loaded, too.
 */
function openPage(at = PAGE, loads = [PAGE, at], system: System = 'ios') {
  jest.replaceProperty(Platform, 'OS', system);
  const done: string[] = [];
  jest.spyOn(linkOpener, 'open').mockImplementation(async (url) => void done.push(url));
  render(
    <TrustlyWebView
      uri={`${PAGE}/select?order=1`}
      onSuccess={() => done.push('success')}
      onError={() => done.push('error')}
    />,
  );
  for (const url of loads) mockNative[url === FAILS ? 'onError' : 'onLoad']({ nativeEvent: { url } });
  let hear: (event: object) => void;
  const window = {
    location: { origin: at },
    addEventListener: (_type: string, listener: typeof hear) => (hear = listener),
    ReactNativeWebView: { postMessage: (data: string) => mockNative.onMessage({ nativeEvent: { data, url: at } }) },
  };
  runInNewContext(mockNative.injectedJavaScript, { window });
  return { done, post: (data: unknown, origin = at) => hear({ data, origin }) };
}

test.each([
  [[JSON.stringify(checkout(SUCCESS))], ['success']],
  [[checkout(ERROR)], ['error']],
  [[checkout(ABORT)], ['error']],
  [[checkout(SUCCESS), checkout(ABORT), checkout(SUCCESS), checkout(REDIRECT, 'bank://late')], ['success']],
  [
    [checkout(REDIRECT, 'bank://sign'), checkout(SUCCESS)],
    ['bank://sign', 'success'],
  ],
  [[checkout(REDIRECT)], ['error']],
  [[checkout(REDIRECT, ' Java\nScript:alert(1)')], ['error']],
  [[checkout(REDIRECT, 'file:///etc/passwd')], ['error']],
  [['{broken', 'null', { type: SUCCESS }, checkout('onSomethingElse')], []],
])('%j leads to %j', (posted, expected) => {
  const { post, done } = openPage();
  for (const message of posted) post(message);
  expect(done).toEqual(expected);
});

test.each<Case>([
  ['a foreign frame within the page', PAGE, [PAGE], 'ios'],
  ['another site that the page has led to', OTHER, [PAGE, OTHER], 'ios'],
  ['another site that the page has led to, after a failure,', OTHER, [PAGE, FAILS, OTHER], 'ios'],
  ['another site that the page has led to, loaded again on Android,', OTHER, [PAGE, OTHER, FAILS, OTHER], 'android'],
])('%s is not heard', (_, at, loads, system) => {
  const { post, done } = openPage(at, loads, system);
  post(checkout(SUCCESS), OTHER);
  expect(done).toEqual([]);
});

test.each<Case>([
  ['has redirected at once', PAY, [PAY], 'ios'],
  ['has redirected at once and come back', PAGE, [PAY, PAGE], 'ios'],
  ['has redirected at once, after a failure elsewhere', PAY, [PAY, FAILS, OTHER, PAY], 'ios'],
  ['redirects when it is tried again on Android', PAY, [PAGE, FAILS, PAY], 'android'],
])('a page that %s is heard', (_, at, loads, system) => {
  const { post, done } = openPage(at, loads, system);
  post(checkout(SUCCESS), at);
  expect(done).toEqual(['success']);
});
