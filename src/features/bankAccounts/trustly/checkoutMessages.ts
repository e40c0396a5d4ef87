import { isRecord } from '#/core/data/isRecord';

export const NativeEventTypes = {
  SUCCESS: 'onTrustlyCheckoutSuccess',
  ERROR: 'onTrustlyCheckoutError',
  REDIRECT: 'onTrustlyCheckoutRedirect',
  ABORT: 'onTrustlyCheckoutAbort',
} as const;

/** By this the page knows that it runs within an app. */
export const trustlyApplicationName = 'TrustlyReactNativeWebView/v1';

/** Runs in the page on a phone, and passes on what the page posts to itself. */
export const trustlyCustomBridge = `
window.addEventListener('message', function (event) {
  try {
    if (event.origin !== window.location.origin) return;
    var text = typeof event.data === 'string' ? event.data : JSON.stringify(event.data);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  } catch (error) {
    console.log('A message was not passed on: ' + error.message);
  }
});
true;
`;

/** Nothing for a text that is no message of the checkout. */
export function readCheckoutMessage(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    if (!isRecord(message) || message.eventType !== 'checkout-event') return undefined;
    return { type: message.type, url: typeof message.url === 'string' ? message.url.trim() : '' };
  } catch {
    return undefined;
  }
}
