import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withPlugins,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { insertCode } from './insertCode';

const EVERYTHING = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `<exclude domain="${domain}" path="." />`)
  .join('\n    ');

const RULES = `<data-extraction-rules>
  <cloud-backup>
    ${EVERYTHING}
  </cloud-backup>
  <device-transfer>
    ${EVERYTHING}
  </device-transfer>
</data-extraction-rules>
`;

/**
 * Nothing of the app moves to another phone: its secrets are locked with a key that stays behind, and without them the
 * rest would look like a user who is signed in. Android 11 and older know only the second attribute.
 */
const withoutAndroidBackup: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    if (!manifest.modRequest.introspect) {
      const folder = path.join(manifest.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'data_extraction_rules.xml'), RULES);
    }
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults).$, {
      'android:dataExtractionRules': '@xml/data_extraction_rules',
      'android:fullBackupContent': 'false',
      // The attribution library brings rules of its own, and Android refuses two unless one is said to win.
      'tools:replace': 'android:dataExtractionRules,android:fullBackupContent',
    });
    return manifest;
  });

/**
 * `react-native-device-info` keeps the iPhone's id in the keychain, where it stays on this phone, and in the app's
 * settings, which a backup brings to the next one. Two phones would have one id then, and the service take the users of
 * both for one person's accounts. So the settings lose an id that the keychain lacks. While the keychain can't be read,
 * as before the phone is first unlocked, they keep it.
 */
const FORGET_FOREIGN_ID = `    let ownId: [String: Any] = [
      kSecClass as String: kSecClassGenericPassword,
      kSecAttrService as String: "deviceUID",
    ]
    if SecItemCopyMatching(ownId as CFDictionary, nil) == errSecItemNotFound {
      UserDefaults.standard.removeObject(forKey: "deviceUID")
    }`;

const withOwnDeviceId: ConfigPlugin = (config) =>
  withAppDelegate(config, (file) =>
    insertCode(file, 'device-id', FORGET_FOREIGN_ID, 'before', /= ReactNativeDelegate\(\)/),
  );

const withoutBackup: ConfigPlugin = (config) => withPlugins(config, [withoutAndroidBackup, withOwnDeviceId]);

export default withoutBackup;
