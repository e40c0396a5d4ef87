import { applicationId } from 'expo-application';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { useWebProcess } from '../shared/useWebProcess';
import { eventOf, GREETING, GREETING_INTERVAL, PLAYER_ORIGIN, playerAddress } from './playerProtocol';
import type { EmbeddedVideoProps } from './types';

export type * from './types';

/** The service plays only within a page that names its owner; an app goes by its id. */
const APP_ORIGIN = `https://${applicationId}`.toLowerCase();

const pageAround = (address: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin: 0; background: black">
<iframe src="${address}" allow="autoplay; encrypted-media; fullscreen"
  style="position: fixed; width: 100%; height: 100%; border: 0"></iframe>
<script>
  const greeting = setInterval(() => frames[0].postMessage('${GREETING}', '*'), ${GREETING_INTERVAL});
  addEventListener('message', ({ origin, data }) => {
    if (origin !== '${PLAYER_ORIGIN}') return;
    clearInterval(greeting);
    ReactNativeWebView.postMessage(String(data));
  });
</script>`;

/** The video service's own player, as large as its place. */
export function EmbeddedVideo({ title, onReady, onError, ...settings }: EmbeddedVideoProps) {
  const { key, ends } = useWebProcess();
  function hear({ nativeEvent }: WebViewMessageEvent) {
    const event = eventOf(nativeEvent.data);
    if (event === 'onReady') onReady();
    if (event === 'onError') onError();
  }
  return (
    <WebView<object>
      key={key}
      {...ends}
      accessibilityLabel={title}
      source={{ html: pageAround(playerAddress(settings, APP_ORIGIN)), baseUrl: APP_ORIGIN }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo={!settings.preventFullScreen}
      mediaPlaybackRequiresUserAction={false}
      geolocationEnabled={false}
      scrollEnabled={false}
      onMessage={hear}
      onError={onError}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'black' } });
