import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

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
const withoutBackup: ConfigPlugin = (config) =>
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

export default withoutBackup;
