import { render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { simulateAppState } from '#/platform/appState/index.web';
import { linkOpener } from '#/platform/linkOpener';
import { WebPage } from './WebPage';

let mockNative: {
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
  ref: { current: { injectJavaScript: (script: string) => void } };
};

jest.mock('react-native-webview', () => ({ WebView: (props: typeof mockNative) => void (mockNative = props) }));
jest.mock('#/platform/webView', () => jest.requireActual('#/platform/webView/index.native'));

test.each([
  ['https://bank.example/sign', 'the page'],
  ['about:srcdoc', 'the page'],
  ['https://app.bankid.com/?autostarttoken=a', 'https://app.bankid.com/?autostarttoken=a'],
  ['bank:///?token=a;b', 'bank:///?token=a;b'],
  ['intent:///?token=a#Intent;package=com.bank;scheme=bank;end', 'bank:///?token=a'],
  ['intent://app.bankid.com/?a=b#Intent;scheme=https;end', 'https://app.bankid.com/?a=b'],
  ['intent://etc/passwd#Intent;scheme=file;end', undefined],
  ['javascript:alert(1)', undefined],
])('%s leads on a phone to %s', (url, target) => {
  const open = jest.spyOn(linkOpener, 'open').mockClear().mockResolvedValue();
  render(<WebPage source={{ uri: 'https://bank.example' }} />);
  const isFollowed = mockNative.onShouldStartLoadWithRequest({ url });
  expect(isFollowed ? 'the page' : open.mock.calls[0]?.[0]).toBe(target);
});

test('Android draws a page anew when the user comes back from another app', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(<WebPage source={{ uri: 'https://bank.example' }} />);
  const injectJavaScript = jest.fn();
  mockNative.ref.current = { injectJavaScript };
  simulateAppState('background');
  expect(injectJavaScript).not.toHaveBeenCalled();
  simulateAppState('active');
  expect(injectJavaScript).toHaveBeenCalledTimes(1);
});
