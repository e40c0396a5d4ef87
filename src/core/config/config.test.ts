import type { ExportedConfig } from 'expo/config-plugins';
import type { DeviceFacts } from '#/platform/deviceFacts/types';
import type * as identifiers from '../testID';
import type * as expo from '../../../app.config';
import type * as checks from '../../../plugins/withCheckedSettings';
import type * as config from './AppConfig';
import type * as markets from './markets';
import type * as configured from './settings';

const environment = { ...process.env };
afterEach(() => {
  for (const name of Object.keys(process.env)) if (!(name in environment)) delete process.env[name];
});

/** The configuration that a build with these settings has on the given phone. */
function build(settings: Record<string, string>, deviceFacts: Partial<DeviceFacts> = { os: 'ios' }) {
  Object.assign(process.env, settings);
  jest.resetModules();
  jest.doMock('#/platform/deviceFacts', () => ({ deviceFacts }));
  return {
    ...jest.requireActual<typeof config>('./AppConfig'),
    ...jest.requireActual<typeof markets>('./markets'),
    ...jest.requireActual<typeof identifiers>('../testID'),
  };
}

const hosts = {
  EXPO_PUBLIC_HOST: 'https://service.test',
  EXPO_PUBLIC_HOST_ANDROID7: 'https://old.service.test',
  EXPO_PUBLIC_STAGING_HOST: 'https://staging.test',
  EXPO_PUBLIC_GRPC_AUTH: 'grpc.test:443',
  EXPO_PUBLIC_GRPC_CLASSIFIER: 'grpc.test:443',
  EXPO_PUBLIC_GRPC_GAMIFICATION: 'grpc.test:443',
  EXPO_PUBLIC_GRPC_GAMIFICATION_STREAM: 'grpc.test:443',
};
const secrets = {
  EXPO_PUBLIC_CLIENT_SECRET: 'release secret',
  EXPO_PUBLIC_STAGING_CLIENT_SECRET: 'staging secret',
  EXPO_PUBLIC_AUTOMATION_PASSWORD: 'robot',
};

test('a release build offers 17 markets on the production service and holds no test account', () => {
  const { AppConfig, DOMAINS, testID } = build({
    ...hosts,
    ...secrets,
    EXPO_PUBLIC_ADD_LOCAL_SERVER: 'true',
  });
  expect(AppConfig).toMatchObject({ APP_CHANNEL: 'Release', API_URL_ANALYTICS: 'https://service.test/analytics' });
  expect(DOMAINS).toHaveLength(17);
  for (const market of DOMAINS) {
    expect(market).toMatchObject({ endpoint: 'https://service.test/api', client_secret: 'release secret' });
  }
  expect(testID.appiumPassword).toBe('');
});

test('a staging build offers the same markets on the staging service, and a local server on demand', () => {
  const release = build(hosts);
  const staging = build({
    ...secrets,
    EXPO_PUBLIC_APP_CHANNEL: 'Staging',
    EXPO_PUBLIC_ADD_LOCAL_SERVER: 'true',
  });
  const codes = (markets: { countryCode: string }[]) => markets.map(({ countryCode }) => countryCode);
  expect(codes(staging.DOMAINS)).toEqual([...codes(release.DOMAINS), 'sweden.local']);
  expect(staging.DOMAINS[0]).toMatchObject({
    endpoint: 'https://staging.test/api',
    client_id: 'testdomain',
    client_secret: 'staging secret',
  });
  expect(staging.DOMAINS.at(-1)).toMatchObject({ countryPostfix: 'LOCAL', endpoint: 'http://localhost:4000/api' });
  expect(staging.testID.appiumPassword).toBe('robot');
});

test.each([
  [23, 'https://service.test/api'],
  [24, 'https://old.service.test/api'],
  [25, 'https://service.test/api'],
])('Android API level %i uses %s', (androidApiLevel, address) => {
  const { AppConfig, DOMAINS, getEndpointUrlByPlatformAndCountry } = build(hosts, { os: 'android', androidApiLevel });
  expect(AppConfig.API_URL).toBe(address);
  expect(DOMAINS.map(getEndpointUrlByPlatformAndCountry)).toContain(address);
});

test.each([
  ['EXPO_PUBLIC_HOST', 'http://service.test'],
  ['EXPO_PUBLIC_HOST', 'http://localhost.service.test'],
  ['EXPO_PUBLIC_HOST', 'http://localhost:80@service.test'],
  ['EXPO_PUBLIC_HOST_ANDROID7', 'http://old.service.test'],
  ['EXPO_PUBLIC_GEOCODING_URL', 'http://places.test'],
  ['EXPO_PUBLIC_GRPC_AUTH', ''],
  ['EXPO_PUBLIC_GRPC_GAMIFICATION_STREAM', 'localhost:4000'],
])('a release build for a phone refuses %s=%s, and a staging build takes it', (name, address) => {
  expect(() => build({ ...hosts, [name]: address })).toThrow('TLS only');
  expect(() => build({ EXPO_PUBLIC_APP_CHANNEL: 'Staging' })).not.toThrow();
});

test('a release build for a phone may talk to the sandbox on the own machine', () => {
  expect(build({}).AppConfig.API_URL).toBe('http://localhost:4000/api');
  expect(build({ EXPO_PUBLIC_HOST: 'http://127.0.0.1:3000' }).AppConfig.API_URL).toBe('http://127.0.0.1:3000/api');
});

test('links that open the app on a phone are its own, also those of invitations', () => {
  build({ EXPO_PUBLIC_LINK_HOSTS: 'go.test, offers.test', EXPO_PUBLIC_ATTRIBUTION_HOST: 'invite.test' });
  const { linkHosts } = jest.requireActual<typeof configured>('./settings').settings;
  const { ios } = jest.requireActual<typeof expo>('../../../app.config').default;
  expect(linkHosts).toEqual(['go.test', 'offers.test', 'invite.test']);
  expect(ios?.associatedDomains).toEqual(linkHosts.map((host) => `applinks:${host}`));
});

test('a build number that no store takes stops the build', () => {
  const versionOf = (number: string) => {
    build({ BUILD_NUMBER: number });
    return jest.requireActual<typeof expo>('../../../app.config').default.android?.versionCode;
  };
  expect(versionOf('47')).toBe(47);
  expect(() => versionOf('3.4.1')).toThrow('BUILD_NUMBER');
});

describe('a setting over which a phone or its user would stumble', () => {
  const right = {
    ...hosts,
    ...secrets,
    EXPO_PUBLIC_CLIENT_ID: 'app',
    EXPO_PUBLIC_FACEBOOK_APP_ID: '4711',
    FACEBOOK_CLIENT_TOKEN: 'token',
    EXPO_PUBLIC_APP_STORE_ID: '4711',
  };

  /** As every build for such a phone begins. */
  async function check(settings: Record<string, string>, phone: 'android' | 'ios' = 'ios') {
    Object.assign(process.env, settings, { EXPO_NO_DOTENV: '1' });
    const { default: withCheckedSettings } = jest.requireActual<typeof checks>('../../../plugins/withCheckedSettings');
    const { mods } = withCheckedSettings({ name: 'Tobrin', slug: 'tobrin' }) as ExportedConfig;
    await mods?.[phone]?.dangerous?.({} as never);
  }

  test.each([
    ['EXPO_PUBLIC_APP_CHANNEL', 'staging'],
    ['EXPO_PUBLIC_HOST', 'https://service.test/'],
    ['EXPO_PUBLIC_HOST', 'https://service.test/api'],
    ['EXPO_PUBLIC_HOST', 'service.test'],
    ['EXPO_PUBLIC_HOST', 'http://service.test'],
    ['EXPO_PUBLIC_GRPC_AUTH', 'https://grpc.test'],
    ['EXPO_PUBLIC_GRPC_AUTH', 'localhost:4000'],
    ['EXPO_PUBLIC_GRPC_AUTH', ''],
    ['EXPO_PUBLIC_LINK_HOSTS', 'go.test, https://offers.test'],
    ['EXPO_PUBLIC_VIDEO_GLASS', 'https://video.test/glass'],
    ['EXPO_PUBLIC_APP_STORE_ID', 'id4711'],
    ['EXPO_PUBLIC_APP_STORE_ID', ''],
    ['EXPO_PUBLIC_CLIENT_SECRET', ''],
    ['FACEBOOK_CLIENT_TOKEN', ''],
    ['GOOGLE_SERVICES_ANDROID', 'gone.json'],
    ['GOOGLE_SERVICES_IOS', 'package.json'],
  ])('stops the build: %s=%s', async (name, value) => {
    await expect(check({ ...right, [name]: value })).rejects.toThrow(name);
  });

  test.each(['EXPO_PUBLIC_HOST', 'EXPO_PUBLIC_STAGING_HOST', 'EXPO_PUBLIC_STAGING_CLIENT_SECRET'])(
    'stops a test build without %s',
    (name) => expect(check({ ...right, EXPO_PUBLIC_APP_CHANNEL: 'Staging', [name]: '' })).rejects.toThrow(name),
  );

  test('stops no build that needs none', async () => {
    const withoutStore = { ...right, EXPO_PUBLIC_APP_STORE_ID: '' };
    await check(right);
    await check({ ...withoutStore, EXPO_PUBLIC_APP_CHANNEL: 'Staging' });
    const elsewhere = { EXPO_PUBLIC_GEOCODING_URL: 'https://places.test/api', GOOGLE_SERVICES_IOS: 'on/the/Mac.plist' };
    await check({ ...withoutStore, ...elsewhere, EXPO_PUBLIC_APP_CHANNEL: 'Release' }, 'android');
  });
});
