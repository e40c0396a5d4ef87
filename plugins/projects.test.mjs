/** Generates the Android and the iOS project in a temporary folder, and reads what a phone would need in them. */
import assert from 'node:assert/strict';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { after, test } from 'node:test';
import { at, bin, node } from '../tools/project.mjs';
import { onlySettings, SETTING_NAMES } from '../tools/settingsForTests.mjs';

const MAIN = 'android/app/src/main';
const MANIFEST = `${MAIN}/AndroidManifest.xml`;
const APPLICATION = `${MAIN}/java/se/ermoloven/ermoloven/MainApplication.kt`;
const ACTIVITY = `${MAIN}/java/se/ermoloven/ermoloven/MainActivity.kt`;
const MARKETING = `${MAIN}/res/values/braze.xml`;
const NETWORK = `${MAIN}/res/xml/network_security_config.xml`;
const GRADLE = 'android/app/build.gradle';
const DELEGATE = 'ios/Tobrin/AppDelegate.swift';
const INFO = 'ios/Tobrin/Info.plist';
const ENTITLEMENTS = 'ios/Tobrin/Tobrin.entitlements';
const PRIVACY = 'ios/Tobrin/PrivacyInfo.xcprivacy';

const firebaseFiles = {
  'android.json': '{ "project_info": { "project_number": "4711" } }',
  'ios.plist':
    '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>apps.sign-in.4711</string></dict></plist>',
};
const everyKey = {
  ...Object.fromEntries(SETTING_NAMES.filter((name) => /SECRET|KEY|TOKEN|_ID$/.test(name)).map((name) => [name, name])),
  ...Object.fromEntries(SETTING_NAMES.filter((name) => /_GRPC_/.test(name)).map((name) => [name, 'grpc.test:443'])),
  BUILD_NUMBER: '47',
  EXPO_PUBLIC_HOST: 'https://service.test',
  EXPO_PUBLIC_LINK_HOSTS: 'go.test, offers.test',
  EXPO_PUBLIC_ATTRIBUTION_HOST: 'invite.test',
  EXPO_PUBLIC_BRAZE_ENDPOINT: 'marketing.test',
  EXPO_PUBLIC_INTERCOM_REGION: 'EU',
  EXPO_PUBLIC_APP_STORE_ID: '4711',
  GOOGLE_SERVICES_ANDROID: 'android.json',
  GOOGLE_SERVICES_IOS: 'ios.plist',
};

const folders = mkdtempSync(path.join(tmpdir(), 'tobrin-projects-'));
after(() => rmSync(folders, { recursive: true, force: true }));

async function generate(settings, dotenv) {
  const cwd = mkdtempSync(path.join(folders, 'app-'));
  const inside = (file) => path.join(cwd, file);
  for (const file of ['package.json', 'app.config.ts', 'react-native.config.js', 'plugins', 'src/assets/launcher']) {
    cpSync(at(file), inside(file), { recursive: true });
  }
  symlinkSync(at('node_modules'), inside('node_modules'), 'junction');
  for (const [file, content] of Object.entries(firebaseFiles)) writeFileSync(inside(file), content);

  if (dotenv) writeFileSync(inside('.env'), dotenv);
  const options = { cwd, env: onlySettings({ ...settings, EXPO_NO_DOTENV: dotenv ? undefined : '1' }) };
  const { ok, output } = await node([bin('expo'), 'prebuild', '--no-install', '--platform', 'all'], options);
  if (!ok) throw new Error(output);
  /** Without the space between tags, so that a key and its value can be looked for together. */
  const read = (file) => readFileSync(inside(file), 'utf8').replace(/>\s+</g, '><');
  return {
    read,
    exists: (file) => existsSync(inside(file)),
    holds: (file, ...texts) => texts.forEach((text) => assert.ok(read(file).includes(text), `${file} lacks ${text}`)),
    lacks: (file, ...texts) => texts.forEach((text) => assert.ok(!read(file).includes(text), `${file} has ${text}`)),
    /** The steps that a package adds to the iOS build. */
    async buildStepsOf(name) {
      const args = [bin('expo', 'expo-modules-autolinking'), 'react-native-config', '--json', '--platform', 'ios'];
      const { output: linked } = await node(args, { ...options, stdio: ['ignore', 'pipe', 'ignore'] });
      return JSON.parse(linked).dependencies[name].platforms.ios.scriptPhases;
    },
  };
}

const once = (make, made) => () => (made ??= make());
const bare = once(() => generate({}));
const full = once(() => generate(everyKey));

/** What a build without any setting needs as much as one that has them all. */
const inBoth = (name, look) =>
  test(name, async () => (await Promise.all([bare(), full()])).forEach((project) => look(project)));

inBoth('pods can be installed, and no framework includes headers of React', ({ read, holds }) => {
  assert.match(read('ios/Podfile'), /^\$RNFirebaseDisableSPM = true$[^]*^target /m);
  holds('ios/Podfile.properties.json', '"ios.useFrameworks": "static"', 'RNFBApp', 'react-native-appsflyer');
  assert.match(read('ios/Podfile.properties.json'), /FBSDKCoreKit.+18\.0\.1/);
});

inBoth("codes are read by the iPhone itself, and on Android by the camera's package", ({ holds, lacks }) => {
  holds('ios/Podfile.properties.json', '"expo.camera.barcode-scanner-enabled": "false"');
  lacks('android/gradle.properties', 'barcode-scanner-enabled');
  holds('android/app/proguard-rules.pro', '-keep class com.google.mlkit.** { *; }');
});

inBoth('an iPhone starts the app in a scene, which iOS 27 demands', ({ read, holds, lacks }) => {
  holds(INFO, '<key>UISceneDelegateClassName</key><string>EXExpoAppSceneDelegate</string>');
  assert.match(read(DELEGATE), /ExpoReactNativeFactoryProvider \{[^]*reactNativeFactory = factory$/m);
  lacks(DELEGATE, 'startReactNative(');
});

inBoth(
  'an iPhone tells in each language of the app why it asks, and lays it out as before',
  ({ read, holds, lacks }) => {
    const reasons = /NS\w+UsageDescription = "[^"]+";/g;
    const languages = readdirSync(at('src/i18n/catalogs')).flatMap((file) => file.match(/^\w\w(?=\.ts$)/) ?? []);
    assert.equal(languages.length, 16);
    for (const language of languages) {
      const texts = read(`ios/Tobrin/Supporting/${language === 'no' ? 'nb' : language}.lproj/InfoPlist.strings`);
      assert.equal(texts.match(reasons)?.length, 6, language);
      const catalog = readFileSync(at(`src/i18n/catalogs/${language}.ts`), 'utf8');
      const [, tracking] = texts.match(/NSUserTrackingUsageDescription = "([^"]+)"/);
      const [, saidJustBefore] = catalog.match(/'app\.trackScreen\.desc':\s+['"](.+)['"],/);
      assert.equal(tracking, saidJustBefore);
    }
    holds(INFO, '<key>NSPhotoLibraryAddUsageDescription</key><string>Tobrin ', 'NSMotionUsageDescription');
    lacks(INFO, '$(PRODUCT_NAME) to', 'NSLocationAlways');
    assert.match(read(DELEGATE), /allowRTL\(false\)[^]*= ReactNativeDelegate\(\)/);
  },
);

test('Apple learns what leaves the phone, and no iPhone blocks a host for it', async () => {
  const [without, withKeys] = await Promise.all([bare(), full()]);
  const entry = (type, tracks, ...purposes) =>
    `<string>NSPrivacyCollectedDataType${type}</string><key>NSPrivacyCollectedDataTypeLinked</key><true/>` +
    `<key>NSPrivacyCollectedDataTypeTracking</key><${tracks}/><key>NSPrivacyCollectedDataTypePurposes</key><array>` +
    `${purposes.map((purpose) => `<string>NSPrivacyCollectedDataTypePurpose${purpose}</string>`).join('')}</array>`;
  without.holds(PRIVACY, entry('DeviceID', false, 'AppFunctionality'));
  without.lacks(PRIVACY, 'PurposeAnalytics', 'PurposeDeveloperAdvertising', 'PerformanceData');
  withKeys.holds(PRIVACY, entry('DeviceID', true, 'AppFunctionality', 'Analytics', 'DeveloperAdvertising'));
  for (const { holds } of [without, withKeys]) {
    holds('ios/Tobrin.xcodeproj/project.pbxproj', 'PrivacyInfo.xcprivacy in Resources');
    holds(PRIVACY, '<key>NSPrivacyTracking</key><false/><key>NSPrivacyTrackingDomains</key><array/>');
  }
});

inBoth('a store finds no permission on Android that the app has no use for', ({ holds }) => {
  for (const name of ['DOWNLOAD_WITHOUT_NOTIFICATION', 'READ_MEDIA_IMAGES', 'RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW']) {
    holds(MANIFEST, `<uses-permission android:name="android.permission.${name}" tools:node="remove"/>`);
  }
});

inBoth('Android moves nothing of the app to a new phone', ({ holds }) => {
  holds(MANIFEST, 'android:dataExtractionRules="@xml/data_extraction_rules" android:fullBackupContent="false"');
  holds(MANIFEST, 'tools:replace="android:dataExtractionRules,android:fullBackupContent"');
  for (const way of ['cloud-backup', 'device-transfer']) {
    holds(
      `${MAIN}/res/xml/data_extraction_rules.xml`,
      `<${way}><exclude domain="root" path="." /><exclude domain="file"`,
    );
  }
});

inBoth('an iPhone that is set up from another one has an id of its own', ({ read }) => {
  assert.match(read(DELEGATE), /ItemNotFound \{\s+.*removeObject\(forKey: "deviceUID"\)[^]*= ReactNativeDelegate\(\)/);
});

test("an iPhone's id lies where the app looks for it, and its keychain keeps it on the phone", () => {
  const source = readFileSync(at('node_modules/react-native-device-info/ios/RNDeviceInfo/DeviceUID.m'), 'utf8');
  assert.match(source, /UIDKey = @"deviceUID"[^]*service:UIDKey[^]*forUserDefaultsKey:UIDKey[^]*ThisDeviceOnly;/);
});

inBoth("Android's screen forgets the link that first opened it, and knows the newest", ({ read }) => {
  assert.match(read(ACTIVITY), /^import android\.content\.Intent$[^]*onNewIntent\([^]*setIntent\(intent\)\s+super\./m);
  assert.match(read(ACTIVITY), /LAUNCHED_FROM_HISTORY[^]*intent = Intent\([^]*super\.onCreate\(null\)/);
});

inBoth('Android breaks texts where React Native does, and leaves their colours alone', ({ read }) => {
  const style = /<style name="AppTheme"[^]*?<\/style>/.exec(read(`${MAIN}/res/values/styles.xml`))[0];
  assert.match(style, /<item name="android:useBoundsForWidth" tools:targetApi="35">false</);
  assert.match(style, /<item name="android:forceDarkAllowed" tools:targetApi="29">false</);
});

inBoth('Android 12 and 13 take the launch screen away by themselves', ({ read }) => {
  assert.match(
    read(ACTIVITY),
    /registerOnActivity\(this\)[^]*VERSION_CODES\.S\.\.[^]*TIRAMISU\) \{\s+splashScreen\.clearOnExitAnimationListener\(\)/,
  );
});

inBoth('on Android a request gives up a connection that has died in silence', ({ read }) => {
  assert.match(
    read(APPLICATION),
    /setOkHttpClientFactory[^]*connectTimeout\(8[^]*pingInterval\(30[^]*loadReactNative\(this\)/,
  );
});

inBoth('Gradle has the memory for a release build, and one version of each library', ({ holds }) => {
  holds('android/gradle.properties', 'org.gradle.jvmargs=-Xmx4096m -XX:MaxMetaspaceSize=1536m');
  holds('android/build.gradle', "ext.facebookSdkVersion = '", "ext.googlePlayServicesAuthVersion = '21.");
});

test('a build has the number that it is given', async () => {
  const [first, later] = await Promise.all([bare(), full()]);
  first.holds(GRADLE, 'versionCode 1\n');
  later.holds(GRADLE, 'versionCode 47\n');
  later.holds(INFO, '<key>CFBundleVersion</key><string>47</string>', 'ITSAppUsesNonExemptEncryption');
});

test('without a setting no service starts, and no build step asks for its file', async () => {
  const { holds, lacks, buildStepsOf } = await bare();
  lacks(MANIFEST, 'bugsnag', 'braze', 'autoVerify');
  lacks(APPLICATION, 'Bugsnag');
  lacks(GRADLE, 'google-services', 'crashlytics');
  lacks(DELEGATE, 'Bugsnag', 'Firebase', 'AppsFlyer');
  lacks(ENTITLEMENTS, 'associated-domains');
  holds(MARKETING, 'delayed_initialization">true');
  lacks(MARKETING, 'registration_enabled');
  holds(INFO, '<key>UseBrazePush</key><false/>');
  assert.deepEqual(await buildStepsOf('@react-native-firebase/crashlytics'), []);
});

test('the app has its icons and its launch picture', async () => {
  const { exists, holds, read } = await bare();
  holds(`${MAIN}/res/mipmap-anydpi-v26/ic_launcher.xml`, '<foreground', '<background', '<monochrome');
  for (const name of ['notification_icon', 'splashscreen_logo']) {
    assert.ok(exists(`${MAIN}/res/drawable-xxhdpi/${name}.png`), name);
  }
  holds('ios/Tobrin/Images.xcassets/AppIcon.appiconset/Contents.json', '1024x1024@1x.png');
  holds('ios/Tobrin/SplashScreen.storyboard', 'image="SplashScreenLogo"');
  assert.match(read(MANIFEST), /messaging\.default_notification_color"[^>]*tools:replace="android:resource"/);
});

test('Firebase starts on both phones, and sign-in finds its way back', async () => {
  const { holds, buildStepsOf } = await full();
  holds(GRADLE, 'com.google.gms.google-services', 'com.google.firebase.crashlytics');
  holds('android/app/google-services.json', '4711');
  holds(DELEGATE, 'FirebaseApp.configure()');
  holds(INFO, 'apps.sign-in.4711', 'fbEXPO_PUBLIC_FACEBOOK_APP_ID');
  assert.equal((await buildStepsOf('@react-native-firebase/crashlytics')).length, 1);
});

test("one platform's Firebase file is enough for that platform", async () => {
  const [ios, android] = await Promise.all([
    generate({ GOOGLE_SERVICES_IOS: 'ios.plist', GOOGLE_SERVICES_ANDROID: '' }),
    generate({ GOOGLE_SERVICES_ANDROID: 'android.json' }),
  ]);
  ios.holds(DELEGATE, 'FirebaseApp.configure()');
  ios.lacks(GRADLE, 'google-services', 'crashlytics');
  android.holds(GRADLE, 'google-services', 'crashlytics');
  android.lacks(DELEGATE, 'Firebase');
});

test('the crash reporter has its key, and starts before React Native', async () => {
  const { holds, read } = await full();
  holds(MANIFEST, 'com.bugsnag.android.API_KEY" android:value="EXPO_PUBLIC_CRASH_REPORTER_KEY"');
  holds(INFO, '<key>bugsnag</key><dict><key>apiKey</key><string>EXPO_PUBLIC_CRASH_REPORTER_KEY</string>');
  assert.match(
    read(APPLICATION),
    /import com\.bugsnag\.android\.Bugsnag[^]*Bugsnag\.start\(this\)[^]*loadReactNative\(/,
  );
  assert.match(read(DELEGATE), /import Bugsnag[^]*Bugsnag\.start\(\)[^]*= ReactNativeDelegate\(\)/);
});

test('marketing pushes can arrive and open the app', async () => {
  const { holds, lacks } = await full();
  holds(MARKETING, 'api_key">EXPO_PUBLIC_BRAZE_KEY', 'custom_endpoint">marketing.test');
  lacks(MARKETING, 'delayed_initialization');
  holds(MARKETING, 'registration_enabled">true', 'sender_id">4711');
  holds(MARKETING, 'deep_links_automatically">true');
  holds(MANIFEST, 'BrazeFirebaseMessagingService" android:exported="false"><intent-filter android:priority="1">');
  holds(INFO, '<key>ForwardUniversalLinks</key><true/>', '<key>UseBrazePush</key><true/>', 'remote-notification');
  holds(ENTITLEMENTS, 'aps-environment');
});

test('the chat finds an account in another region', async () => {
  const { holds } = await full();
  holds(MANIFEST, 'io.intercom.android.sdk.server.region" android:value="@integer/intercom_server_region_eu"');
  holds(INFO, '<key>IntercomRegion</key><string>EU</string>');
});

test("the chat's own screen finds its library started when Android opens it before the script", async () => {
  const { read } = await full();
  assert.match(
    read(APPLICATION),
    /import com\.intercom\.reactnative\.IntercomModule$[^]*onCreate\(\)[^]*IntercomModule\.initialize\(this, "EXPO_PUBLIC_INTERCOM_KEY_ANDROID", "EXPO_PUBLIC_INTERCOM_APP_ID"\)/m,
  );
});

test('links open the installed app, and reach the attribution service', async () => {
  const { holds } = await full();
  for (const host of ['go.test', 'offers.test', 'invite.test']) {
    holds(MANIFEST, `<data android:scheme="https" android:host="${host}"/>`);
    holds(ENTITLEMENTS, `<string>applinks:${host}</string>`);
  }
  holds(MANIFEST, 'android:autoVerify="true"');
  holds(INFO, '<key>IntercomUniversalLinkDomains</key><array><string>go.test</string><string>offers.test</string>');
  holds(DELEGATE, 'AppsFlyerAttribution.shared().handleOpen(', 'AppsFlyerAttribution.shared().continue(');
});

test("an iPhone's build has Google's map if there is a key for it, and else only Apple's", async () => {
  const [without, withKey] = await Promise.all([bare(), full()]);
  without.lacks('ios/Podfile', 'react-native-maps/Google');
  without.lacks(DELEGATE, 'GMSServices');
  without.holds(MANIFEST, 'com.google.android.geo.API_KEY" android:value="none"');
  withKey.holds('ios/Podfile', "pod 'react-native-maps/Google'");
  withKey.holds(DELEGATE, 'GMSServices.provideAPIKey("EXPO_PUBLIC_GOOGLE_API_KEY")');
  withKey.holds(MANIFEST, 'com.google.android.geo.API_KEY" android:value="EXPO_PUBLIC_GOOGLE_API_KEY"');
});

test('on iOS `fetch` has no cache', async () => {
  const { read } = await bare();
  assert.match(
    read(DELEGATE),
    /import Expo$[^]*SessionConfigurationProvider \{[^}]*urlCache = nil[^]*= ReactNativeDelegate\(\)/m,
  );
});

test("patches/ is applied, or an iPhone's library of photos ends the app", () => {
  const picker = readFileSync(at('node_modules/expo-image-picker/ios/MediaHandler.swift'), 'utf8');
  assert.match(picker, /contains\(\.livePhotos\) && /, 'Run `npx patch-package`');
});

test('a Release build goes without TLS to the own machine only', async () => {
  const { holds } = await bare();
  holds(MANIFEST, '@xml/network_security_config');
  holds(NETWORK, '<base-config cleartextTrafficPermitted="false"', '>localhost</domain>');
  holds(INFO, '<key>NSAllowsArbitraryLoads</key><false/>');
});

test('an own `.env` builds, unless a setting in it is wrong or would get lost on its way', async () => {
  const example = readFileSync(at('.env.example'), 'utf8');
  const own = (lines) => generate({}, `${example}\n${lines}`);
  await Promise.all([
    own('EXPO_PUBLIC_CLIENT_SECRET="one#\\$two" # $3\nEXPO_PUBLIC_STAGING_CLIENT_SECRET=$EXPO_PUBLIC_CLIENT_SECRET'),
    assert.rejects(own('EXPO_PUBLIC_HOST=https://service.test/'), /EXPO_PUBLIC_HOST has to be like/),
    assert.rejects(own('EXPO_PUBLIC_CLIENT_SECRET=one#two'), /EXPO_PUBLIC_CLIENT_SECRET has a # or \$/),
    assert.rejects(own('export EXPO_PUBLIC_CLIENT_SECRET=one#two'), /EXPO_PUBLIC_CLIENT_SECRET has a # or \$/),
    assert.rejects(own('EXPO_PUBLIC_CLIENT_SECRET="one'), /CLIENT_SECRET has to end with its closing quote/),
    assert.rejects(own('EXPO_PUBLIC_CLIENT_SECRET="one\nBUILD_NUMBER="2"'), /CLIENT_SECRET has to end with its/),
    assert.rejects(own('EXPO_PUBLIC_GRPC_AUTH=grpc.test:443'), /EXPO_PUBLIC_HOST is empty/),
    assert.rejects(own('EXPO_PUBLIC_CLIENT_SECRET="one two$three"'), /EXPO_PUBLIC_CLIENT_SECRET has a # or \$/),
    assert.rejects(generate({}, `\uFEFF${example}`), /without a byte order mark/),
  ]);
});
