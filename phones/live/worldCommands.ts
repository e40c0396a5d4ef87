import { readDuration } from './readWords';
import { runScript } from './runScript';
import type { World } from './world';

type Command = (world: World, words: string[]) => unknown;

const listOf = <Entry>(entries: Entry[], write: (entry: Entry) => string) => entries.map(write).join('\n') || 'None.';

const commands: Record<string, Command> = {
  phones: ({ phones }) => listOf([...phones], ([name, { app }]) => (app ? name : `${name} (the app has ended)`)),
  users: (world) =>
    listOf(world.sandbox().state.users, ({ email, password, fullname }) => `${email}  ${password}  ${fullname}`),
  packages: (world) => listOf(world.sandbox().state.packages, ({ code, name }) => `${code}  ${name}`),
  /** Those that the service has "sent". */
  codes: (world) =>
    listOf(
      world.sandbox().state.messages,
      ({ purpose, to, code, link = '' }) => `${purpose}, for ${to}: ${code} ${link}`,
    ),
  /** Everybody puts their phone away until then. */
  async pass({ phones, operate, time }, [duration]) {
    const skipped = readDuration(duration);
    for (const owned of phones.values()) if (owned.app) await operate(owned, (app) => app.putAway());
    time.skip(skipped);
    return `It is ${new Date(time.now()).toLocaleString('sv')}.`;
  },
  js(world, words) {
    const apps = Object.fromEntries([...world.phones].map(([name, { app }]) => [name, app]));
    return world.time.withFrozenTime(() => runScript(words.join(' '), { ...world.sandbox(), apps }));
  },
};

/** Does what happens without anybody's phone. What isn't a command is a function of the sandbox's `steer`. */
export async function commandWorld(world: World, [word = '', ...words]: string[]) {
  if (Object.hasOwn(commands, word)) return commands[word]!(world, words);
  const { steer } = world.sandbox();
  if (!Object.hasOwn(steer, word)) {
    const known = [...Object.keys(commands), 'stop', ...Object.keys(steer)];
    throw new Error(`There is no "${word}", but: ${known.join(', ')}`);
  }
  const argument = words.length ? JSON.parse(words.join(' ')) : undefined;
  await world.time.withFrozenTime(() => (steer as Record<string, (argument?: unknown) => void>)[word]!(argument));
  return 'Done.';
}
