import type { PartContext } from '.';
import type { Files } from './files';
import type { OpenedBy } from './front';
import type { Stores } from './keyValueStores';
import type { Whereabouts } from './location';
import type { Network } from './network';
import type { ScreenSize } from '../layout/layOut';

export type Platform = 'android' | 'ios';

/** A phone and its user. It lasts while the app is ended and started again. */
export type Phone = Whereabouts & {
  platform: Platform;
  screen: Omit<ScreenSize, 'platform'> & {
    /** Which is larger when another app stands beside this one. */
    display?: { width: number; height: number };
  };
  stores: Stores;
  files: Files;
  keychain: Record<string, { username: string; password: string; accessible?: string }>;
  /** Of the web pages that share them. */
  cookies: Set<string>;
  network: Network;
  /** What shows pages on Android. Its user can switch it off. */
  systemWebView: { isOff: boolean };
  /** The user has asked the system for less. */
  motion: { isReduced: boolean };
  /** The size of the file that the user chooses in a picker, in bytes. Without one they leave it. */
  pickedFile: { size: number };
  /** Of Android. */
  version?: number;
  locales?: object[];
  /** What its clock shows when the app starts; the machine's own time unless given. */
  date?: number;
  /** The user has refused every permission for good. */
  refusesPermissions: boolean;
  /** Or only these. */
  refused?: RegExp;
  /** The permissions that the system hasn't asked for yet. */
  asksFor?: RegExp;
  /** What it has asked for since. Android asks once more for what was refused. */
  asked: Map<string, 'once' | 'for good'>;
  /** The user leaves its questions by Android's Back. */
  leavesQuestions?: boolean;
  /** The app's files come from a backup of another phone. */
  isRestored?: boolean;
  /** Google's services are installed, without which an Android phone gets no push and knows no Google account. */
  hasGoogle: boolean;
  /** The app is built without a key for Google's map, in place of which an iPhone has Apple's. */
  hasAppleMap?: boolean;
  /** A push has started the app, and nobody looks at it. */
  startsInBackground: boolean;
  /** It was restarted, and its user unlocks it only when they come to the app. */
  isLocked?: boolean;
  /** What the user has opened the app by. */
  openedBy?: OpenedBy;
  /** VoiceOver or TalkBack is on. */
  hasScreenReader?: boolean;
  /** With a number for what is new. */
  icon: { badge: number };
  /** Takes the links that the app hands over to other apps. */
  opens?: (link: string) => void;
};

type Crash = { message: string; stack: { methodName: string; lineNumber: number }[] };
type CrashReport = { errors: { errorClass: string; errorMessage: string }[] };

const FAULT_OF_CODE = /^(Type|Range|Reference|Syntax)Error$/;

/** What native code refuses with. */
export const refusal = (code: string) => Object.assign(new Error(code), { code });

/** The native modules that have little to say. */
export function createAnswers({ phone, reportFault }: PartContext) {
  const { platform, hasGoogle, icon } = phone;
  const fonts: string[] = [];
  let pushToken = 1;
  return {
    modules: {
      BugsnagReactNative: {
        configure: () => ({
          apiKey: '0'.repeat(32),
          autoDetectErrors: true,
          enabledErrorTypes: { unhandledExceptions: true, unhandledRejections: true },
          enabledBreadcrumbTypes: [],
        }),
        getPayloadInfo: async () => ({ threads: [], breadcrumbs: [], app: {}, device: {}, deviceMetadata: {} }),
        async dispatch({ errors }: CrashReport) {
          for (const { errorClass, errorMessage } of errors) {
            if (FAULT_OF_CODE.test(errorClass)) reportFault(`${errorClass}: ${errorMessage}`);
          }
        },
      },
      ExceptionsManager: {
        reportException({ message, stack }: Crash) {
          const places = stack.map(({ methodName, lineNumber }) => `\n    at ${methodName}:${lineNumber}`);
          reportFault(message + places.join(''));
        },
      },
      ExpoAsset: { downloadAsync: async (address: string) => address },
      ExpoBadgeModule: {
        getBadgeCountAsync: async () => icon.badge,
        setBadgeCountAsync: async (count: number) => void (icon.badge = count),
      },
      ExpoClipboard: { setStringAsync: async () => true },
      ExpoFontLoader: { getLoadedFonts: () => fonts, loadAsync: async (name: string) => void fonts.push(name) },
      ExpoLocalization: {
        getLocales: () =>
          phone.locales ?? [{ languageTag: 'en-SE', languageCode: 'en', regionCode: 'SE', currencyCode: 'SEK' }],
      },
      /** The user has no account in Apple's app. */
      ExpoMailComposer: { isAvailableAsync: async () => false },
      NativeRNFBTurboApp: {
        getConstants: () => ({ NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }] }),
      },
      NativeRNFBTurboMessaging: {
        async getToken() {
          if (!hasGoogle) throw refusal('messaging/unknown');
          return `push token ${pushToken}`;
        },
        async deleteToken() {
          if (!hasGoogle || phone.network.isOff) throw refusal('messaging/unknown');
          pushToken++;
        },
      },
      PlatformConstants: {
        getConstants: () => ({
          Version: phone.version ?? 34,
          osVersion: '18.1',
          reactNativeVersion: { major: 0, minor: 86, patch: 3 },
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
        getUserAgentSync: () => (phone.systemWebView.isOff ? 'Dalvik/2.1.0' : 'Mozilla/5.0'),
      },
      RNViewShot: { captureRef: async () => 'data:image/png;base64,iVBORw0KGgo=' },
      RNGoogleSignin: {
        async playServicesAvailable() {
          if (!hasGoogle) throw refusal('PLAY_SERVICES_NOT_AVAILABLE');
          return true;
        },
      },
      NativeReactNativeFeatureFlagsCxx: { defaultTextToOverflowHidden: () => true },
      SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/main.jsbundle' }) },
    },
  };
}
