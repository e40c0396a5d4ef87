import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { AndroidConfig, withAndroidManifest, withDangerousMod, type ConfigPlugin } from 'expo/config-plugins';

const OWN_MACHINE = ['localhost', '127.0.0.1'];

const ANYWHERE = '<base-config cleartextTrafficPermitted="true" />';
const OWN_MACHINE_ONLY = `<base-config cleartextTrafficPermitted="false" />
  <domain-config cleartextTrafficPermitted="true">
    ${OWN_MACHINE.map((host) => `<domain includeSubdomains="false">${host}</domain>`).join('\n    ')}
  </domain-config>`;

type Services = { host?: string; others: string[]; grpc: (string | undefined)[] };

const isOwnMachine = (host: string) => OWN_MACHINE.includes(new URL(host).hostname);

function requireTls({ host = 'http://localhost', others, grpc }: Services) {
  const refused = [host, ...others].find((each) => !each.startsWith('https://') && !isOwnMachine(each));
  if (refused) throw new Error(`A Release build talks over TLS only, but a setting names ${refused}`);
  if (!isOwnMachine(host) && grpc.some((address) => !address || isOwnMachine(`http://${address}`))) {
    throw new Error(`A Release build talks over TLS only, but ${host} lacks one of its gRPC addresses`);
  }
}

/**
 * A Release build talks without TLS to the own machine only. The app refuses to start with other hosts; this tells it
 * before the build, and lets Android, which knows no such exception, reach the sandbox.
 */
const withTlsOnly: ConfigPlugin<{ isRelease: boolean; services: Services }> = (config, { isRelease, services }) => {
  for (const platform of ['android', 'ios'] as const) {
    config = withDangerousMod(config, [
      platform,
      (project) => {
        if (isRelease) requireTls(services);
        return project;
      },
    ]);
  }
  return withAndroidManifest(config, (manifest) => {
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
};

export default withTlsOnly;
