import { readFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import type { TextCatalog } from '#/i18n/descriptorTree';
import { currencyFor, marketFor } from '#sandbox/markets';
import { towns } from '#sandbox/seed/towns';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { bundleApp, type BundledApp } from '../bundleApp';
import type { Phone, Platform } from '../native/answers';
import { newPhone, screenOf, signInFirst, SYSTEMS } from '../simulatedPhone';
import { startApp, type RunningApp } from '../startApp';
import { readPair, readPosition } from './readWords';
import { createWorldTime } from './worldTime';

/** Somebody's phone, with the app while it runs. */
export type OwnedPhone = {
  phone: Phone;
  app?: RunningApp;
  /** How far its clock is wrong, in milliseconds. */
  clockError: number;
  /** The links that the app has handed to other apps. */
  links: string[];
};

const OPTIONS = {
  platform: { type: 'string' },
  size: { type: 'string' },
  bars: { type: 'string' },
  language: { type: 'string' },
  market: { type: 'string' },
  at: { type: 'string' },
  refuses: { type: 'string' },
  reader: { type: 'boolean' },
  saved: { type: 'string' },
  user: { type: 'string' },
  new: { type: 'boolean' },
  fresh: { type: 'boolean' },
} as const;

const readOptions = (words: string[]) => parseArgs({ args: words, options: OPTIONS }).values;
type Options = ReturnType<typeof readOptions>;

/** Nobody touches a phone for so long before it locks itself, in milliseconds. */
const LOCKS_AFTER = 60_000;
/** Until the app has its first screen. */
const START = 4000;

/** The country of a market, by its usual code. */
const regionOf = (market: string) => (market === 'UK' ? 'GB' : market);

function makePhone(platform = 'android'): OwnedPhone {
  const system = SYSTEMS.find((each) => each === platform);
  if (!system) throw new Error(`The platform is one of: ${SYSTEMS.join(', ')}`);
  const links: string[] = [];
  // A new phone's system has asked nothing yet.
  const phone = { ...newPhone(system), asksFor: /./, opens: (link: string) => void links.push(link) };
  return { phone, links, clockError: 0 };
}

/** Makes a phone what the options say. */
function adjust(phone: Phone, { size, bars, language = 'en', market = 'SE', at, refuses, reader, saved }: Options) {
  if (size) phone.screen = screenOf(phone.platform, ...readPair(size));
  if (bars) [phone.screen.insets.top, phone.screen.insets.bottom] = readPair(bars, ',');
  const region = regionOf(market);
  if (region !== 'SE' || language !== 'en') {
    const [languageCode] = language.split('_');
    phone.locales = [{ languageTag: `${languageCode}-${region}`, languageCode, regionCode: region }];
  }
  const town = towns.find(({ address }) => address?.countryCode === region);
  if (at ?? (region !== 'SE' && town)) phone.position = readPosition(at ?? town!.name);
  if (refuses) phone.refused = new RegExp(refuses);
  if (reader) phone.hasScreenReader = true;
  if (saved) Object.assign(phone, JSON.parse(readFileSync(saved, 'utf8')));
}

/** Makes somebody a user of this market, as their phone is, and gives their login. */
function switchUserMarket({ state }: RunningSandbox, name: string, { language = 'en', market = 'SE' }: Options) {
  const user = state.users.find(({ email }) => email === name || email === `${name}@example.com`);
  if (!user) throw new Error(`There is no "${name}", but: ${state.users.map(({ email }) => email).join(', ')}`);
  const { languages } = marketFor(state, market);
  if (!languages.includes(language)) languages.push(language);
  return Object.assign(user, { lang: language, currency: currencyFor(state, market) });
}

/** A service, and the phones that use it. */
export function createWorld() {
  const time = createWorldTime();
  const apps = new Map<Platform, BundledApp>();
  const phones = new Map<string, OwnedPhone>();
  let sandbox: RunningSandbox | undefined;

  async function bundleFor(platform: Platform, isFresh = false) {
    if (isFresh || !apps.has(platform)) apps.set(platform, (await bundleApp(platform, 'Release', !isFresh)).app);
    return apps.get(platform)!;
  }

  /** Does something with a running phone, which others of this world may have left behind in time. */
  async function operate<Result>(owned: OwnedPhone, work: (app: RunningApp) => Result | Promise<Result>) {
    const { app } = owned;
    if (!app) throw new Error('The app isn’t running. `start` starts it again.');
    const now = () => app.clock.date() - owned.clockError;
    const missed = time.now() - now();
    return time.follow(now, async () => {
      const isOpen = app.appState.now() !== 'background';
      if (missed > 0 && missed < LOCKS_AFTER) await app.pass(missed);
      else if (missed > 0) {
        if (isOpen) await app.putAway();
        app.clock.shift(missed);
        if (isOpen) await app.open();
      }
      return work(app);
    });
  }

  function end(owned: OwnedPhone) {
    owned.app?.end();
    owned.app = undefined;
  }

  return {
    time,
    phones,
    operate,
    end,
    sandbox() {
      if (!sandbox) throw new Error('There is no service yet. Start a phone first.');
      return sandbox;
    },
    find(name: string) {
      const owned = phones.get(name);
      if (!owned) throw new Error(`There is no phone "${name}". \`start\` makes one.`);
      return owned;
    },
    /** Starts the app anew, on a new phone if there is none of this name. */
    async start(name: string, words: string[]) {
      const options = readOptions(words);
      const last = phones.get(name);
      const owned = !last || options.new ? makePhone(options.platform) : last;
      const { phone } = owned;
      adjust(phone, options);
      const bundle = await bundleFor(phone.platform, options.fresh);
      sandbox ??= await startSandbox({ signingKey: bundle.signingKey });
      // The app asks for the market's languages as soon as it starts.
      const user = options.user ? switchUserMarket(sandbox, options.user, options) : undefined;
      if (last) end(last);
      phones.set(name, owned);
      phone.date = time.now() + owned.clockError;
      owned.app = startApp({ ...bundle, serviceAddress: sandbox.url }, phone);
      await operate(owned, (app) => app.pass(START));
      if (!user) return owned;

      const { default: texts } = (await import(`../../src/i18n/catalogs/${options.language ?? 'en'}.ts`)) as {
        default: TextCatalog;
      };
      await operate(owned, (app) => signInFirst(app, user, texts));
      return owned;
    },
  };
}

export type World = ReturnType<typeof createWorld>;
