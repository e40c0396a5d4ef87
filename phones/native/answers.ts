import type { Way } from './front';
import { createKeychain } from './keychain';
import type { Stores } from './keyValueStores';
import { createLocation, pointOnMap, type Point, type Whereabouts } from './location';
import type { Answers } from './modules';
import { createPermissions } from './permissions';
import type { ScreenSize } from '../layout/layOut';

export type Platform = 'android' | 'ios';

/** A phone and its user. It lasts while the app is ended and started again. */
export type Phone = Whereabouts & {
  platform: Platform;
  screen: Omit<ScreenSize, 'platform'>;
  stores: Stores;
  keychain: Record<string, { username: string; password: string }>;
  /** Of Android. */
  version?: number;
  /** The user has refused every permission for good. */
  refuses: boolean;
  /** Or only these. */
  refused?: RegExp;
  /** The permissions that the system hasn't asked for yet. */
  asksFor?: RegExp;
  /** The user leaves its questions by Android's Back. */
  leavesQuestions?: boolean;
  /** The app's files come from a backup of another phone. */
  isRestored?: boolean;
  /** Google's services are installed, without which an Android phone gets no push and knows no Google account. */
  hasGoogle: boolean;
  /** A push has started the app, and nobody looks at it. */
  isInPocket: boolean;
  /** What the user has opened the app by. */
  way?: Way;
  /** VoiceOver or TalkBack is on. */
  hasReader?: boolean;
  /** With a number for what is new. */
  icon: { badge: number };
  /** Takes the links that the app hands over to other apps. */
  opens?: (link: string) => void;
};

const refusal = (code: string) => Object.assign(new Error(code), { code });

/** What React Native's and other packages' native modules say. */
export function answersOf(phone: Phone): Answers {
  const { platform, hasGoogle, isInPocket } = phone;
  const { insets, ...size } = phone.screen;
  let pushToken = 1;
  const screen = { ...size, fontScale: 1 };
  // Without a window of its own, an app has Android's screen between the bars.
  const height = platform === 'android' && isInPocket ? size.height - insets.top - insets.bottom : size.height;
  const openURL = async (link: string) => phone.opens?.(link);
  return {
    PlatformConstants: {
      getConstants: () => ({
        Version: phone.version ?? 34,
        osVersion: '18.1',
        reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      }),
    },
    DeviceInfo: { getConstants: () => ({ Dimensions: { window: { ...screen, height }, screen } }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/main.jsbundle' }) },
    BugsnagReactNative: {
      configure: () => ({
        apiKey: '0'.repeat(32),
        autoDetectErrors: true,
        enabledErrorTypes: { unhandledExceptions: true, unhandledRejections: true },
        enabledBreadcrumbTypes: [],
      }),
      getPayloadInfo: async () => ({ threads: [], breadcrumbs: [], app: {}, device: {}, deviceMetadata: {} }),
    },
    IntentAndroid: { openURL },
    LinkingManager: { openURL },
    NativeRNFBTurboApp: {
      getConstants: () => ({ NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }] }),
    },
    NativeRNFBTurboMessaging: {
      async getToken() {
        if (!hasGoogle) throw refusal('messaging/unknown');
        return `push token ${pushToken}`;
      },
      async deleteToken() {
        if (!hasGoogle) throw refusal('messaging/unknown');
        pushToken++;
      },
    },
    RNCNetInfo: {
      // An iPhone doesn't say whether the internet can be reached: the package asks an address for that.
      getCurrentState: async () => ({
        ...{ type: 'wifi', isConnected: true, details: {} },
        ...(platform === 'android' && { isInternetReachable: true }),
      }),
    },
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: { insets, frame: { x: 0, y: 0, width: size.width, height: size.height } },
      }),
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
    RNKeychainManager: createKeychain(phone),
    RNMapsAirModule: { getPointForCoordinate: async (_map: number, place: Point) => pointOnMap(place) },
    RNPermissions: createPermissions(phone),
  };
}

/** What Expo's native modules say. */
export function expoAnswersOf(phone: Phone): Answers {
  const fonts: string[] = [];
  return {
    ExpoBadgeModule: {
      getBadgeCountAsync: async () => phone.icon.badge,
      setBadgeCountAsync: async (count: number) => void (phone.icon.badge = count),
    },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => void fonts.push(name) },
    ExpoLocalization: {
      getLocales: () => [{ languageTag: 'en-SE', languageCode: 'en', regionCode: 'SE', currencyCode: 'SEK' }],
      getCalendars: () => [{ timeZone: 'Europe/Stockholm' }],
    },
    ExpoLocation: createLocation(phone),
    /** The user has no account in Apple's app. */
    ExpoMailComposer: { isAvailableAsync: async () => phone.platform === 'android' },
  };
}
