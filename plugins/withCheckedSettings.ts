import { existsSync, readFileSync } from 'node:fs';
import { withDangerousMod, type ConfigPlugin } from 'expo/config-plugins';

const { env } = process;
const named = (...names: string[]) => names.map((name) => `EXPO_PUBLIC_${name}`);

const HOSTS = named('HOST', 'HOST_ANDROID7', 'IP_INFO_URL', 'GEOCODING_URL');
const GRPC = named('GRPC_AUTH', 'GRPC_CLASSIFIER', 'GRPC_GAMIFICATION', 'GRPC_GAMIFICATION_STREAM');

/** Of another form, a setting would be passed over, or its user would read that the app is being worked on. */
const FORMS: [names: string[], form: RegExp, hint: string][] = [
  [named('APP_CHANNEL'), /^(Release|Staging)$/, 'Release or Staging'],
  [
    [...HOSTS, ...named('STAGING_HOST', 'STAGING_HOST_ANDROID7')],
    /^https?:\/\/[^\s,]+(?<!\/|\/api)$/,
    'like https://api.example, without a slash or /api at its end',
  ],
  [
    [...GRPC, ...named('ATTRIBUTION_HOST', 'BRAZE_ENDPOINT')],
    /^[\w.-]+(:\d+)?$/,
    'like host.example, without https:// and slash',
  ],
  [named('LINK_HOSTS'), /^(localhost:\d+|[\w.,\s-]+)$/, 'like one.example, two.example, without https:// and slash'],
  [named('INSTAGRAM_URL', 'TIKTOK_URL'), /^https:\/\//, 'an address that begins with https://'],
  [named('VIDEO_PLASTIC', 'VIDEO_PAPER', 'VIDEO_METAL', 'VIDEO_GLASS'), /^[\w-]+$/, 'the id alone'],
  [named('APP_STORE_ID'), /^\d+$/, 'the number alone'],
];

const FILES = [
  ['GOOGLE_SERVICES_ANDROID', 'project_info', 'google-services.json'],
  // Firebase leaves Google's client out until sign-in is on. Without it the button for that ends the app.
  ['GOOGLE_SERVICES_IOS', 'REVERSED_CLIENT_ID', 'GoogleService-Info.plist, downloaded with Google sign-in switched on'],
] as const;

function checkValues() {
  for (const [names, form, hint] of FORMS) {
    const wrong = names.find((name) => env[name] && !form.test(env[name]));
    if (wrong) throw new Error(`${wrong} has to be ${hint}`);
  }
  for (const [name, content, hint] of FILES) {
    const file = env[name];
    const isRight = !file || (existsSync(file) && readFileSync(file, 'utf8').includes(content));
    if (!isRight) throw new Error(`${name} has to be the path of ${hint}`);
  }
}

/** Expo would lose what is written so, without a word. */
function checkText(text: string) {
  if (/^[\uFEFF\uFFFD]/.test(text)) throw new Error('.env has to be saved as UTF-8 without a byte order mark');
  const cut = /^(\w+) *= *(?:[^\s"'`#][^\s"'`]*#|\S*(?<!\\)\$\w)/m.exec(text);
  if (cut) throw new Error(`${cut[1]} has a # or $ in it: put it between quotes, and write $ as \\$`);
}

const isOwnMachine = (host: string) => /^(http:\/\/)?(localhost|127\.0\.0\.1)(:\d+)?(\/|$)/.test(host);

function checkPhone(platform: 'android' | 'ios') {
  const isStaging = env.EXPO_PUBLIC_APP_CHANNEL === 'Staging';
  const plain = HOSTS.find((name) => env[name]?.startsWith('http:') && !isOwnMachine(env[name]));
  if (plain && !isStaging) throw new Error(`A Release build talks over TLS only: ${plain} has to begin with https://`);

  const ofRelease = named('CLIENT_SECRET', 'CLIENT_ID', ...(platform === 'ios' ? ['APP_STORE_ID'] : []));
  /** Without the others, the first would end the app, or fail who signs in, pays or has to update. */
  const pairs: [first: string, others: string[]][] = [
    isStaging
      ? ['EXPO_PUBLIC_STAGING_HOST', ['EXPO_PUBLIC_STAGING_CLIENT_SECRET', ...GRPC]]
      : ['EXPO_PUBLIC_HOST', [...ofRelease, ...GRPC]],
    ['EXPO_PUBLIC_ATTRIBUTION_HOST', ['EXPO_PUBLIC_ATTRIBUTION_TEMPLATE_ID']],
    ['EXPO_PUBLIC_BRAZE_KEY', ['EXPO_PUBLIC_BRAZE_ENDPOINT']],
    ['EXPO_PUBLIC_FACEBOOK_APP_ID', ['FACEBOOK_CLIENT_TOKEN']],
  ];
  for (const [first, others] of pairs) {
    // The sandbox, which has no TLS, needs nothing.
    if (!env[first] || env[first].startsWith('http:')) continue;
    const missing = others.find((name) => !env[name] || (!isStaging && isOwnMachine(env[name])));
    if (missing) throw new Error(`${first} needs ${missing} on ${platform}: .env.example says what that is`);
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
