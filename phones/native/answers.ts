import type { EventEmitter } from './expo';
import type { Stores } from './keyValueStores';
import type { Answers } from './modules';
import { INSETS, SCREEN } from './views';

/** A phone and its user. It lasts while the app is ended and started again. */
export type Phone = {
  platform: 'android' | 'ios';
  stores: Stores;
  keychain: Record<string, { username: string; password: string }>;
  position: { latitude: number; longitude: number };
  /** The user has refused every permission for good. */
  refuses: boolean;
  /** Google's services are installed, without which an Android phone gets no push and knows no Google account. */
  hasGoogle: boolean;
  /** A push has started the app, and nobody looks at it. */
  isInPocket: boolean;
  /** The push that has opened the app. */
  tappedPush?: object;
};

const WINDOW = { ...SCREEN, scale: 1, fontScale: 1 };

const refusal = (code: string) => Object.assign(new Error(code), { code });

/** What React Native's and other packages' native modules say. */
export function answersOf(phone: Phone): Answers {
  const { platform, keychain, refuses, hasGoogle, isInPocket } = phone;
  const permission = refuses ? 'blocked' : 'granted';
  const appState = isInPocket ? 'background' : 'active';
  return {
    PlatformConstants: {
      getConstants: () => ({ Version: 34, osVersion: '18.1', reactNativeVersion: { major: 0, minor: 86, patch: 3 } }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: WINDOW, screen: WINDOW } }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/main.jsbundle' }) },
    AppState: {
      getConstants: () => ({ initialAppState: appState }),
      getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: appState }),
    },
    /** The system's own dialog, which the user closes. */
    AlertManager: { alertWithArgs: (_: object, answer: (button: number) => void) => answer(0) },

    BugsnagReactNative: {
      configure: () => ({
        apiKey: '0'.repeat(32),
        autoDetectErrors: true,
        enabledErrorTypes: { unhandledExceptions: true, unhandledRejections: true },
        enabledBreadcrumbTypes: [],
      }),
      getPayloadInfo: async () => ({ threads: [], breadcrumbs: [], app: {}, device: {}, deviceMetadata: {} }),
    },
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }] }),
    },
    NativeRNFBTurboMessaging: {
      async getToken() {
        if (!hasGoogle) throw refusal('messaging/unknown');
        return 'push token';
      },
      /** Android reads it off the app's screen. */
      getInitialNotification: async () => phone.tappedPush,
    },
    RNCNetInfo: {
      getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
    },
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...SCREEN } } }),
    },
    RNDeviceInfo: {
      appVersion: '3.4.0',
      brand: 'Maker',
      buildNumber: '1',
      bundleId: 'se.ermoloven.ermoloven',
      deviceId: 'phone',
      model: 'Phone',
      systemName: platform,
      systemVersion: '18',
      getInstallerPackageNameSync: () => 'store',
      getUniqueIdSync: () => 'phone 1',
    },
    RNGoogleSignin: {
      async playServicesAvailable() {
        if (!hasGoogle) throw refusal('PLAY_SERVICES_NOT_AVAILABLE');
        return true;
      },
    },
    RNKeychainManager: {
      getGenericPasswordForOptions: async ({ service }: { service: string }) => keychain[service] ?? false,
      async setGenericPasswordForOptions({ service }: { service: string }, username: string, password: string) {
        keychain[service] = { username, password };
        return { service };
      },
      resetGenericPasswordForOptions: async ({ service }: { service: string }) => delete keychain[service],
    },
    RNPermissions: {
      // Android tells a refusal for good only when it is asked again.
      check: async () => (refuses && platform === 'android' ? 'denied' : permission),
      request: async () => permission,
      requestMultiple: async (names: string[]) => Object.fromEntries(names.map((name) => [name, permission])),
      checkNotifications: async () => ({ status: permission, settings: {} }),
      requestNotifications: async () => ({ status: permission, settings: {} }),
    },
  };
}

/** What Expo's native modules say. */
export function expoAnswersOf({ position, refuses }: Phone): Answers {
  const fonts: string[] = [];
  return {
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => void fonts.push(name) },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'en-SE', languageCode: 'en', regionCode: 'SE', currencyCode: 'SEK' }],
      getCalendars: () => [{ timeZone: 'Europe/Stockholm' }],
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: async () => ({ granted: !refuses }),
      async watchPositionImplAsync(this: EventEmitter, watchId: number) {
        if (refuses) throw refusal('ERR_LOCATION_UNAUTHORIZED');
        const location = { coords: { ...position, accuracy: 5 }, timestamp: Date.now() };
        this.emit('Expo.locationChanged', { watchId, location });
      },
    },
  };
}
