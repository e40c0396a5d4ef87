import { runInNewContext } from 'node:vm';
import { render } from '@testing-library/react-native';
import { linkOpener } from '#/platform/linkOpener';
import { NativeEventTypes } from './checkoutMessages';
import { TrustlyWebView } from './TrustlyWebView';

type NativeProps = { injectedJavaScript: string } & Record<'onLoad' | 'onMessage', (event: object) => void>;
let mockNative: NativeProps;

jest.mock('react-native-webview', () => ({ WebView: (props: NativeProps) => void (mockNative = props) }));
jest.mock('#/platform/webView', () => jest.requireActual('#/platform/webView/index.native'));

const PAGE = 'https://bank.example';
const { SUCCESS, ERROR, ABORT, REDIRECT } = NativeEventTypes;
const checkout = (type: string, url?: string) => ({ eventType: 'checkout-event', type, url });

/**
 * The page on a phone, with the app's script running in it. Gives the way to post to it, and what the app did. The first
 * page has loaded at `first`, after redirects.
 */
function openPage(at = PAGE, first = PAGE) {
  const done: string[] = [];
  jest.spyOn(linkOpener, 'open').mockImplementation(async (url) => void done.push(url));
  render(
    <TrustlyWebView
      uri={`${PAGE}/select?order=1`}
      onSuccess={() => done.push('success')}
      onError={() => done.push('error')}
    />,
  );
  for (const url of [first, at]) mockNative.onLoad({ nativeEvent: { url } });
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

test.each([
  ['a foreign frame within the page', PAGE],
  ['another site that the page has led to', 'https://bank.example.org'],
])('%s is not heard', (_, at) => {
  const { post, done } = openPage(at);
  post(checkout(SUCCESS), 'https://bank.example.org');
  expect(done).toEqual([]);
});

test.each([PAGE, 'https://pay.example'])('a page that has redirected at once is heard at %s too', (at) => {
  const { post, done } = openPage(at, 'https://pay.example');
  post(checkout(SUCCESS), at);
  expect(done).toEqual(['success']);
});
