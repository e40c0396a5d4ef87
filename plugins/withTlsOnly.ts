import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

const OWN_MACHINE = ['localhost', '127.0.0.1'];

const ANYWHERE = '<base-config cleartextTrafficPermitted="true" />';
const OWN_MACHINE_ONLY = `<base-config cleartextTrafficPermitted="false" />
  <domain-config cleartextTrafficPermitted="true">
    ${OWN_MACHINE.map((host) => `<domain includeSubdomains="false">${host}</domain>`).join('\n    ')}
  </domain-config>`;

/**
 * A Release build talks without TLS to the own machine only. Android has to be told, as it knows no such exception by
 * itself.
 */
const withTlsOnly: ConfigPlugin<{ isRelease: boolean }> = (config, { isRelease }) =>
  withAndroidManifest(config, (manifest) => {
    // A debug build fetches its script from the developer's machine, under any address.
    const variants = { main: isRelease ? OWN_MACHINE_ONLY : ANYWHERE, debug: ANYWHERE, debugOptimized: ANYWHERE };
    for (const [variant, rules] of manifest.modRequest.introspect ? [] : Object.entries(variants)) {
      const folder = path.join(manifest.modRequest.platformProjectRoot, 'app/src', variant, 'res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(
        path.join(folder, 'network_security_config.xml'),
        `<network-security-config>\n  ${rules}\n</network-security-config>\n`,
      );
    }
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return manifest;
  });

export default withTlsOnly;
