import { useRef } from 'react';
import { linkOpener } from '#/platform/linkOpener';
import { isHarmful } from '#/services/links/isHarmful';
import { WebPage } from '#/ui/webView/WebPage';
import { NativeEventTypes, readCheckoutMessage, trustlyApplicationName, trustlyCustomBridge } from './checkoutMessages';

type Props = { uri: string; onSuccess?: () => void; onError?: () => void };

/** Trustly's page. Its first outcome is the only one that counts. */
export function TrustlyWebView({ uri, onSuccess, onError }: Props) {
  const hasEnded = useRef(false);

  function end(outcome?: () => void) {
    hasEnded.current = true;
    outcome?.();
  }

  function handle(text: string) {
    const { type, url } = readCheckoutMessage(text) ?? {};
    if (type === NativeEventTypes.SUCCESS) end(onSuccess);
    if (type === NativeEventTypes.ERROR || type === NativeEventTypes.ABORT) end(onError);
    if (type !== NativeEventTypes.REDIRECT) return;
    if (!url || isHarmful(url)) end(onError);
    else linkOpener.open(url).catch(() => undefined);
  }

  function onMessage(text: string) {
    if (hasEnded.current) return;
    try {
      handle(text);
    } catch {
      // Nothing that a page says may bring the app down.
    }
  }

  return (
    <WebPage
      source={{ uri }}
      startInLoadingState
      isPrivate
      applicationNameForUserAgent={trustlyApplicationName}
      injectedJavaScript={trustlyCustomBridge}
      onMessage={onMessage}
    />
  );
}
