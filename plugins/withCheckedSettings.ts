import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { withDangerousMod, type ConfigPlugin } from 'expo/config-plugins';

const { env } = process;
const named = (...names: string[]) => names.map((name) => `EXPO_PUBLIC_${name}`);

const HOSTS = named('HOST', 'HOST_ANDROID7');
const HOSTS_OF_PLACES = named('IP_INFO_URL', 'GEOCODING_URL');
const GRPC = named('GRPC_AUTH', 'GRPC_CLASSIFIER', 'GRPC_GAMIFICATION', 'GRPC_GAMIFICATION_STREAM');

/** Of another form, a setting would be passed over, or its user would read that the app is being worked on. */
const FORMS: [names: string[], form: RegExp, hint: string][] = [
  [named('APP_CHANNEL'), /^(Release|Staging)$/, 'Release or Staging'],
  [
    [...HOSTS, ...named('STAGING_HOST', 'STAGING_HOST_ANDROID7')],
    /^https?:\/\/[^\s,]+(?<!\/|\/api)$/,
    'like https://api.example, without a slash or /api at its end',
  ],
  [HOSTS_OF_PLACES, /^https?:\/\/[^\s,]+(?<!\/)$/, 'like https://places.example, without a slash at its end'],
  [
    [...GRPC, ...named('ATTRIBUTION_HOST', 'BRAZE_ENDPOINT', 'MIXPANEL_HOST')],
    /^[\w.-]+(:\d+)?$/,
    'like host.example or host.example:443, without https:// and slash',
  ],
  [named('LINK_HOSTS'), /^(localhost:\d+|[\w.,\s-]+)$/, 'like one.example, two.example, without https:// and slash'],
  [named('INSTAGRAM_URL', 'TIKTOK_URL'), /^https:\/\//, 'an address that begins with https://'],
  [named('VIDEO_PLASTIC', 'VIDEO_PAPER', 'VIDEO_METAL', 'VIDEO_GLASS'), /^[\w-]+$/, 'the id alone'],
  [named('INTERCOM_REGION'), /^(US|EU|AU)$/, 'US, EU or AU'],
  [named('APP_STORE_ID'), /^\d+$/, 'the number alone'],
];

function checkFile(name: string, content: string, hint: string) {
  const file = env[name];
  const isRight = !file || (existsSync(file) && readFileSync(file, 'utf8').includes(content));
  if (!isRight) throw new Error(`${name} has to be the path of ${hint}`);
}

function checkValues() {
  for (const [names, form, hint] of FORMS) {
    const wrong = names.find((name) => env[name] && !form.test(env[name]));
    if (wrong) throw new Error(`${wrong} has to be ${hint}`);
  }
  // Expo copies it before it asks `checkPhone`, and its own error names no setting.
  checkFile('GOOGLE_SERVICES_ANDROID', 'project_info', 'google-services.json');
}

/** Expo would lose what is written so, without a word. */
function checkText(text: string) {
  if (/^[\uFEFF\uFFFD]/.test(text)) throw new Error('.env has to be saved as UTF-8 without a byte order mark');
  const [, beforeHash] = /^ *(?:export +)?(\w+) *= *(?:[^\s"'`]\S*#|#\S)/m.exec(text) ?? [];
  const isExpanded = ([, value = '']: [string, string?]) => /(?<!\\)\$\{?(?!EXPO_PUBLIC_)[\w.]/.test(value);
  const cut = beforeHash ?? Object.entries(parseEnv(text)).find(isExpanded)?.[0];
  if (cut) throw new Error(`${cut} has a # or $ in it: put it between quotes, and write $ as \\$`);
  const open = /^ *(?:export +)?(\w+) *= *(["'`])(?!((?!\2)[^])*\2\s*(#|$))/m.exec(text);
  if (open) throw new Error(`${open[1]} has to end with its closing quote, and have no such quote in it`);
}

const isOwnMachine = (host: string) => /^(http:\/\/)?(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/.test(host);

function checkPhone(platform: 'android' | 'ios') {
  // Firebase leaves Google's client out until sign-in is on. Without it the button for that ends the app.
  const plist = 'GoogleService-Info.plist, downloaded with Google sign-in switched on';
  if (platform === 'ios') checkFile('GOOGLE_SERVICES_IOS', 'REVERSED_CLIENT_ID', plist);

  const isStaging = env.EXPO_PUBLIC_APP_CHANNEL === 'Staging';
  const hosts = [...HOSTS, ...HOSTS_OF_PLACES];
  const plain = hosts.find((name) => env[name]?.startsWith('http:') && !isOwnMachine(env[name]));
  if (plain && !isStaging) throw new Error(`A Release build talks over TLS only: ${plain} has to begin with https://`);

  // Such a build would look for the sandbox on its user's phone.
  if (!env.EXPO_PUBLIC_HOST && GRPC.some((name) => env[name] && !isOwnMachine(env[name]))) {
    throw new Error('EXPO_PUBLIC_HOST is empty, though its gRPC addresses are there');
  }

  const ofRelease = named('CLIENT_SECRET', ...(platform === 'ios' ? ['APP_STORE_ID'] : []));
  const ofStaging = named('STAGING_HOST', 'STAGING_CLIENT_SECRET');
  /** Without the others, the first would end the app, or fail who signs in, pays or has to update. */
  const pairs: [first: string, others: string[]][] = [
    ['EXPO_PUBLIC_HOST', ['EXPO_PUBLIC_CLIENT_ID', ...(isStaging ? ofStaging : ofRelease), ...GRPC]],
    // A test build asks the other one whether there is internet.
    ['EXPO_PUBLIC_STAGING_HOST', isStaging ? ['EXPO_PUBLIC_HOST'] : []],
    ['EXPO_PUBLIC_ATTRIBUTION_HOST', ['EXPO_PUBLIC_ATTRIBUTION_TEMPLATE_ID']],
    ['EXPO_PUBLIC_BRAZE_KEY', ['EXPO_PUBLIC_BRAZE_ENDPOINT']],
    ['EXPO_PUBLIC_FACEBOOK_APP_ID', ['FACEBOOK_CLIENT_TOKEN']],
  ];
  for (const [first, others] of pairs) {
    // The sandbox, which has no TLS, needs nothing.
    if (!env[first] || env[first].startsWith('http:')) continue;
    const missing = others.find((name) => !env[name] || (!isStaging && isOwnMachine(env[name])));
    if (missing) throw new Error(`${first} needs ${missing}. Set it in .env, then run: npx expo prebuild --clean`);
  }
}

/**
 * Stops a build for a setting over which a phone, or its user, would only stumble. A wrong value stops whatever Expo
 * does, a missing one only the phone's project: a browser may need none.
 */
const withCheckedSettings: ConfigPlugin = (config) => {
  checkValues();
  if (!env.EXPO_NO_DOTENV && existsSync('.env')) checkText(readFileSync('.env', 'utf8'));
  for (const platform of ['android', 'ios'] as const) {
    config = withDangerousMod(config, [
      platform,
      (project) => {
        checkPhone(platform);
        return project;
      },
    ]);
  }
  return config;
};

export default withCheckedSettings;
