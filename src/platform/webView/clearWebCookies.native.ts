import { TurboModuleRegistry, type TurboModule } from 'react-native';

type Networking = TurboModule & { clearCookies(done: () => void): void };

/**
 * For the next user of the phone: the cookies of the app's requests. Android keeps those of all pages in the same place;
 * on an iPhone a private page keeps none.
 */
export function clearWebCookies() {
  TurboModuleRegistry.get<Networking>('Networking')?.clearCookies(() => undefined);
}
