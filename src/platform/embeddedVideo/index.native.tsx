import { applicationId } from 'expo-application';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';
import { linkOpener } from '../linkOpener';
import { showsPages } from '../shared/showsPages';
import { useWebProcess } from '../shared/useWebProcess';
import { originOf } from '../webView/originOf';
import { playerPage } from './playerPage';
import type { EmbeddedVideoProps } from './types';

export type * from './types';

/** An app goes by its id. */
const APP_ORIGIN = `https://${applicationId}`.toLowerCase();

/** Follows a link of the player outside the app. */
function leave(link: string) {
  if (originOf(link)) linkOpener.open(link).catch(() => undefined);
}

/** Whether the player's page, or a frame in it, goes there. Android asks for the page alone, and doesn't name it. */
function follow({ url, isTopFrame = true }: { url: string; isTopFrame?: boolean }) {
  if (!isTopFrame || originOf(url) === APP_ORIGIN) return true;
  leave(url);
  return false;
}

/** The video service's own player, as large as its place. */
export function EmbeddedVideo({ title, onReady, onError, ...settings }: EmbeddedVideoProps) {
  const { key, ends } = useWebProcess();
  const canPlay = showsPages();
  const fail = useEffectEvent(onError);
  useEffect(() => {
    if (!canPlay) fail();
  }, [canPlay]);
  function hear({ nativeEvent: { data } }: WebViewMessageEvent) {
    if (data === 'ready') onReady();
    if (data === 'error') onError();
  }
  if (!canPlay) return null;
  return (
    <WebView<object>
      key={key}
      {...ends}
      accessibilityLabel={title}
      source={{ html: playerPage(settings, APP_ORIGIN), baseUrl: APP_ORIGIN }}
      allowsInlineMediaPlayback
      allowsFullscreenVideo={!settings.preventFullScreen}
      mediaPlaybackRequiresUserAction={false}
      geolocationEnabled={false}
      scrollEnabled={false}
      onShouldStartLoadWithRequest={follow}
      onOpenWindow={({ nativeEvent }) => leave(nativeEvent.targetUrl)}
      onMessage={hear}
      onError={onError}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: 'black' } });
