import { linkOpener } from '#/platform/linkOpener';
import { WebView, type WebViewProps } from '#/platform/webView';
import { isHarmful } from '#/services/links/isHarmful';
import { ListPlaceholder } from '../ListPlaceholder';

function openApp(link: string) {
  if (!isHarmful(link)) linkOpener.open(link).catch(() => undefined);
}

/** A web page whose links may lead into other apps. One that can't be loaded can be tried again. */
export const WebPage = (props: WebViewProps) => (
  <WebView
    onAppLink={openApp}
    renderFailure={(retry) => <ListPlaceholder phase="failed" onRetry={retry} />}
    {...props}
  />
);
