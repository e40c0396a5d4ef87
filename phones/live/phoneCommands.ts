import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { createPhotographer } from '../photographer';
import type { RunningApp } from '../startApp';
import { insideOf } from '../tour';
import { readDuration, readPair, readPosition } from './readWords';
import { runScript } from './runScript';
import { seeScreen } from './seeScreen';
import type { OwnedPhone, World } from './world';

/** Answers with a text, or with nothing: then the user sees the screen. */
type Command = (app: RunningApp, words: string[], owned: OwnedPhone, world: World) => unknown;

/** Until the user looks at what they have done, in the phone's milliseconds. */
const PAUSE = 1000;

/** Where a finger moves to show what lies there, as a share of the screen. */
const SCROLLS: Record<string, [number, number]> = { down: [0, -0.5], up: [0, 0.5], right: [-0.6, 0], left: [0.6, 0] };

/** What takes the app in front. */
const touches: Record<string, Command> = {
  press: (app, names) => app.press(...names),
  write: (app, [field = '', text = '']) => app.write(field, text),
  enter: ({ keyboard }) => keyboard.pressEnter(),
  find: (app, [name = '']) => app.find(name).then(() => undefined),
  tap: (app, [x, y]) => app.tap({ x: Number(x), y: Number(y) }),
  drag: (app, [x, y, right, down]) => app.drag({ x: Number(x), y: Number(y) }, { x: Number(right), y: Number(down) }),
  scroll(app, [way = 'down', name]) {
    const { width, height } = app.views.screen().room();
    const [right, down] = SCROLLS[way] ?? SCROLLS.down!;
    const start = { x: width * (0.5 - right / 2), y: height * (0.5 - down / 2) };
    return app.drag(name ?? start, { x: right * width, y: down * height });
  },
  back: (app) => app.pressBack(),
  scan: (app, [code = '']) => app.scan(code),
};

const others: Record<string, Command> = {
  look: () => undefined,
  pass: (app, [time]) => app.pass(readDuration(time)),
  away: (app) => app.putAway(),
  open: (app, [link]) => app.open(link ? { link } : undefined),
  push: (app, [data = '{}']) => app.open({ push: JSON.parse(data) }),
  end(_app, _words, owned, world) {
    world.end(owned);
    return 'The system has ended the app. `start` starts it again.';
  },

  network({ network }, [state = 'on', detail]) {
    if (state === 'on') network.turn({});
    else if (state === 'off') network.turn({ isOff: true });
    else if (state === 'hangs') network.turn({ hangs: new RegExp(detail ?? '') });
    else if (state === 'slow') network.turn({ delay: readDuration(detail ?? '5s') });
    else throw new Error('The network is on, off, hangs or slow.');
  },
  clock(app, [by], owned) {
    owned.clockError += readDuration(by);
    app.clock.shift(readDuration(by));
  },
  position: ({ location }, [place]) => location.moveTo(readPosition(place)),
  resize(app, [size]) {
    const [width, height] = readPair(size);
    app.window.resize({ width, height });
  },

  async picture(app, [file = 'dist/live/phone.png']) {
    const photographer = await createPhotographer();
    await photographer.take(app.views.screen(), file).finally(photographer.close);
    return path.resolve(file);
  },
  save(_app, [file = 'dist/live/phone.json'], { phone: { stores, keychain } }) {
    writeFileSync(file, JSON.stringify({ stores, keychain }));
    return path.resolve(file);
  },
  requests: (app) => app.requests.splice(0).join('\n') || 'None since the last time.',
  js(app, words, { phone }, world) {
    const { state, steer } = world.sandbox();
    return runScript(words.join(' '), { ...app, app, phone, state, steer, inside: () => insideOf(app) });
  },
};

const commands = { ...touches, ...others };
const AWAY = 'The app is in the background. `open` comes back to it.';
const isAway = ({ appState }: RunningApp) => appState.now() === 'background';

/** There is none before the first drawing, or after a crash. */
function routeOf(app: RunningApp) {
  try {
    return insideOf(app).navigation.getCurrentRoute()?.name;
  } catch {
    return undefined;
  }
}

function describePlace(app: RunningApp) {
  const { size, keyboardHeight } = app.views.screen();
  const time = new Date(app.clock.date()).toLocaleString('sv').slice(0, -3);
  const parts = [routeOf(app), `${size.width}×${size.height}`, time, keyboardHeight && 'keyboard open'];
  return `— ${parts.filter(Boolean).join(' · ')} —`;
}

/** What the user has before them, and what has gone wrong since they looked last. */
function report(app: RunningApp, { links }: OwnedPhone) {
  const dialog = app.dialogs.inFront();
  const buttons = dialog?.buttons.map(({ name }) => `[${name}]`).join('   ');
  const unusable = [...app.unusable];
  app.unusable.clear();
  return [
    describePlace(app),
    ...(dialog ? ['A dialog lies over the app:', dialog.title, dialog.message, buttons, 'Behind it:'] : []),
    isAway(app) ? AWAY : seeScreen(app),
    ...links.splice(0).map((link) => `The app has opened ${link}`),
    ...app.faults.splice(0).map((fault) => `! FAULT: ${fault}`),
    ...unusable.map((fault) => `! unusable: ${fault}`),
  ]
    .filter(Boolean)
    .join('\n');
}

/** Does what the user of a phone wants. */
export async function commandPhone(world: World, name: string, [word = '', ...words]: string[]) {
  if (word === 'start') {
    const owned = await world.start(name, words);
    return world.operate(owned, (app) => report(app, owned));
  }
  const act = Object.hasOwn(commands, word) && commands[word];
  if (!act) throw new Error(`There is no "${word}", but: start, ${Object.keys(commands).join(', ')}`);
  const owned = world.find(name);
  return world.operate(owned, async (app) => {
    if (isAway(app) && Object.hasOwn(touches, word)) throw new Error(AWAY);
    const answer = await act(app, words, owned, world);
    if (typeof answer === 'string' && answer) return answer;
    if (word !== 'look') await app.pass(PAUSE);
    return report(app, owned);
  });
}
