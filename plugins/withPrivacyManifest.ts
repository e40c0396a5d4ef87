import type { ConfigPlugin } from 'expo/config-plugins';

const { env } = process;

/** Who gets the data, by what they use it for. A service without its key is off, and gets none. */
const app = 'AppFunctionality'; // the app's own service, the chat, and the crash reports
const analytics = env.EXPO_PUBLIC_MIXPANEL_TOKEN && 'Analytics';
const marketing = env.EXPO_PUBLIC_BRAZE_KEY && 'DeveloperAdvertising';
const attribution = env.EXPO_PUBLIC_APPS_FLYER_KEY && 'DeveloperAdvertising';

const all = [app, analytics, marketing, attribution];

/** What leaves the phone, by its name in Apple's privacy form. */
const COLLECTED = {
  Name: all, // stations are named after who adds them
  EmailAddress: [app, marketing, attribution],
  PhoneNumber: [app],
  PhysicalAddress: all, // of a prize's winner, and of a user's own stations
  PaymentInfo: [app], // bank accounts
  OtherFinancialInfo: all, // balance and payments
  PurchaseHistory: all, // coupons and shop receipts
  PreciseLocation: all,
  CoarseLocation: all, // of the internet address
  PhotosorVideos: [app],
  CustomerSupport: [app, analytics],
  OtherUserContent: [app, analytics, marketing], // shopping lists, and names of bags and stations
  UserID: all,
  DeviceID: all,
  ProductInteraction: all,
  AdvertisingData: [analytics, marketing], // which partners and campaigns were seen
  CrashData: [app, analytics],
  PerformanceData: [analytics],
  OtherDiagnosticData: [app, analytics],
  OtherDataTypes: [app, analytics, marketing], // birthday and gender
};

const entryOf = ([type, receivers]: [string, (string | undefined)[]]) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  // The advertising ID, once the user allows it.
  NSPrivacyCollectedDataTypeTracking: type === 'DeviceID' && Boolean(attribution),
  NSPrivacyCollectedDataTypePurposes: [...new Set(receivers.filter(Boolean))].map(
    (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
  ),
});

/**
 * Tells Apple what leaves the phone; `pod install` adds which of the system's functions the packages use.
 * `NSPrivacyTracking` stays off: with it Apple wants hosts, and an iPhone blocks those until the user allows tracking.
 */
const withPrivacyManifest: ConfigPlugin = (config) => {
  const entries = Object.entries(COLLECTED).map(entryOf);
  const NSPrivacyCollectedDataTypes = entries.filter((entry) => entry.NSPrivacyCollectedDataTypePurposes.length);
  return { ...config, ios: { ...config.ios, privacyManifests: { NSPrivacyCollectedDataTypes } } };
};

export default withPrivacyManifest;
