import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';

type Networking = TurboModule & { clearCookies(done: () => void): void };

/**
 * For the next user of the phone. Android keeps the cookies of all pages in one place, with those of the app's requests.
 * On an iPhone a private page keeps none.
 */
export function clearWebCookies() {
  if (Platform.OS === 'android') TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => undefined);
}
