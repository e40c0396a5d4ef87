import { setImmediate } from 'node:timers/promises';
import vm from 'node:vm';
import { buildSync } from 'esbuild';
import { LOCAL_SERVER } from '#/core/config/settings';
import { at } from '../tools/project.mjs';
import type { Yoga } from 'yoga-layout/load';
import { createEngine } from './engine';
import { createLayOut, type Box } from './layout/layOut';
import { findFaults } from './layout/findFaults';
import { createScreen, isShown, overlap, SCROLLS, type Point } from './layout/screen';
import { createHitTest, describe, namesOf, textOf, withParents } from './layout/touch';
import type { Packages, startNative } from './native';
import type { Phone } from './native/answers';
import type { OpenedBy } from './native/front';
import { send } from './send';

export type App = {
  /** The bundle. */
  script: vm.Script;
  packages: Packages;
  yoga: Yoga;
  /** Where the service listens that the app looks for on its own machine. */
  serviceAddress: string;
};

/** In the phone's milliseconds: how long its user waits, looks away, thinks before a press, and holds a finger down. */
const FIND_TIMEOUT = 30_000;
const GLANCE = 200;
const THOUGHT = 500;
const TOUCH = 150;

/** How often a finger tells where it is while it is drawn over the screen. */
const DRAG_STEPS = 12;

/** The code of `native/`, which runs in the phone's engine. */
function compileNative() {
  const entryPoints = [at('phones/native/index.ts')];
  const { outputFiles } = buildSync({ entryPoints, bundle: true, write: false, format: 'iife', globalName: 'native' });
  return new vm.Script(`(() => { ${outputFiles[0]!.text}; return native.startNative; })()`, { filename: 'native.js' });
}
const native = compileNative();

/** Starts the app on a phone, and gives what its user sees and does. */
export function startApp({ script, packages, yoga, serviceAddress }: App, phone: Phone) {
  const size = Object.assign(phone.screen, { platform: phone.platform }); // which may change
  const screen = createScreen(size, createLayOut(yoga, size));
  const engine = createEngine();
  const faults: string[] = [];
  const unusable = new Set<string>();
  const requests: string[] = [];
  const connections = new Set<() => void>();
  let isEnded = false;
  let cutPath = '';

  const start = engine.run(native) as typeof startNative;
  const simulated = start(engine.globals, packages, phone, {
    reportFault: (fault) => void faults.push(fault),
    send(address, request, body, { onHead, onData, onEnd }) {
      const { pathname } = new URL(address);
      requests.push(`${request.method} ${pathname}`);
      const isCut = pathname === cutPath;
      if (isCut) cutPath = '';
      const close = send(address.replace(`${LOCAL_SERVER}/`, `${serviceAddress}/`), request, body, {
        onHead,
        onData: (bytes) => isCut || onData(bytes),
        onEnd(lost = isCut ? 'The network connection was lost' : undefined) {
          connections.delete(close);
          if (!isEnded) onEnd(lost);
        },
      });
      connections.add(close);
      return close;
    },
    decode: (bytes) => Buffer.from(bytes).toString(),
    secondEngine: createEngine().globals,
    screen,
  });
  const { clock, network, views, keyboard, dialogs, cameras, gestures, animations, front } = simulated;
  engine.run(script);
  if (!phone.startsInBackground) front.draw();

  /** Lets the phone's time pass. That takes no time, unless the service owes an answer. */
  async function pass(time: number) {
    for (const end = clock.now() + time; clock.now() < end; await setImmediate())
      clock.tick(network.isOwed() ? undefined : end);
  }

  const hitTest = createHitTest(screen, gestures.hasTap);

  /** The view of this name that lies in front. */
  const lookForBox = (name: string) =>
    views
      .screen()
      .boxes()
      .findLast((box) => namesOf(box.view).includes(name) && isShown(box));
  const query = (name: string) => lookForBox(name)?.view;

  async function waitFor<Found>(name: string, search: () => Found | undefined, why = () => 'is not there') {
    for (const end = clock.now() + FIND_TIMEOUT; clock.now() < end; await pass(GLANCE)) {
      const found = search();
      if (found) return found;
    }
    const texts = views
      .screen()
      .boxes()
      .filter((box) => box.view.viewName === 'RCTText' && isShown(box))
      .map(({ view }) => textOf(view));
    throw new Error(`"${name}" ${why()}. There is: ${texts.join(' | ')}\n${faults.join('\n')}`);
  }
  const find = (name: string) => waitFor(name, () => query(name));

  /** Moves the lists around a view until it is in sight, and tells whether any had to move. */
  function scrollTo(box: Box) {
    let hasMoved = false;
    for (const list of withParents(box)
      .slice(1)
      .filter(({ view }) => SCROLLS.test(view.viewName))) {
      const [inner, outer] = [screen.boundsOf(box), overlap(screen.boundsOf(list), screen.room())];
      const seen = overlap(inner, outer);
      if (
        seen.width >= Math.min(inner.width, outer.width) - 1 &&
        seen.height >= Math.min(inner.height, outer.height) - 1
      )
        continue;
      const { x, y } = screen.offsetOf(list);
      const isSideways = screen.contentOf(list).width > list.frame.width;
      views.tellScroll(list.view, 'topScrollBeginDrag');
      views.scroll(list.view, {
        x: isSideways ? x + inner.x + inner.width / 2 - outer.x - outer.width / 2 : 0,
        y: isSideways ? 0 : y + inner.y + inner.height / 2 - outer.y - outer.height / 2,
      });
      views.tellScroll(list.view, 'topScrollEndDrag');
      views.tellScroll(list.view, 'topMomentumScrollEnd');
      const now = screen.offsetOf(list);
      hasMoved ||= Math.hypot(now.x - x, now.y - y) > 1;
    }
    return hasMoved;
  }

  /** Notes what can't be read or pressed on this screen, once it stands still. */
  function lookAround(where = '') {
    if (animations.isMoving()) return;
    for (const fault of findFaults(views.screen(), hitTest)) unusable.add(where + fault);
  }

  async function tap(place: Point) {
    const finger = gestures.touch(place);
    await pass(TOUCH);
    finger.lift();
    await pass(GLANCE);
  }

  async function press(name: string) {
    await waitFor(name, () => dialogs.inFront()?.buttons.some((button) => button.name === name) || query(name));
    if (dialogs.answer(name)) return pass(GLANCE);
    await pass(THOUGHT); // a quicker tap would be the second half of a double one
    lookAround();
    let why = '';
    const place = await waitFor(
      name,
      () => {
        const box = lookForBox(name);
        if (!box || scrollTo(box)) return undefined;
        const reached = hitTest.reach(box);
        why = reached.obstacle ? `lies under "${describe(reached.obstacle.view)}"` : 'is out of reach';
        return reached.place;
      },
      () => why || 'is not there',
    );
    await tap(place);
  }

  return {
    ...simulated,
    /** Crashes, and what native code has refused. */
    faults,
    /** What the app has asked for, as `GET /api/brands`. */
    requests,
    /** What can't be read or pressed, of all that was looked at. */
    unusable,
    lookAround,
    pass,
    query,
    find,
    /** Wherever that is. */
    tap,

    async press(...names: string[]) {
      for (const name of names) await press(name);
    },
    /** Draws a finger over the screen, from a place on it, or from the middle of what has this name. */
    async drag(from: string | Point, { x = 0, y = 0 }: Partial<Point>) {
      if (typeof from === 'string') await find(from);
      await pass(THOUGHT); // it may still move
      const room = typeof from === 'string' ? views.boundsOf(await find(from)) : { ...from, width: 0, height: 0 };
      const start = { x: room.x + room.width / 2, y: room.y + room.height / 2 };
      const finger = gestures.touch(start);
      for (let step = 1; step <= DRAG_STEPS; step++) {
        await pass(16);
        finger.moveTo({ x: start.x + (x * step) / DRAG_STEPS, y: start.y + (y * step) / DRAG_STEPS });
      }
      finger.lift();
      await pass(THOUGHT);
    },
    /** Opens the keyboard, where there is anything to write. */
    async focusFirstField() {
      const field = screen.boxes().find((box) => /TextInput/.test(box.view.viewName) && isShown(box));
      if (field) views.manager.dispatchCommand(field.view, 'focus');
      await pass(THOUGHT);
    },
    /** Of several fields with this name, the one that has the focus is meant. */
    async write(name: string, text: string) {
      const field = () => views.all().find((view) => view.tag === keyboard.focused() && namesOf(view).includes(name));
      await find(name);
      await pass(THOUGHT); // it may take the focus by itself
      if (!field()) await press(name);
      if (!field()) throw new Error(`"${name}" takes no text`);
      keyboard.fill(text);
      await pass(GLANCE);
    },
    async scan(code: string) {
      await find('scanner_button_doneScanning');
      await waitFor('The camera', cameras.isRunning, () => 'shows nothing');
      cameras.hold({ type: 'ean13', data: code });
      await pass(GLANCE);
      cameras.hold();
    },
    async putAway() {
      front.putAway();
      await pass(GLANCE);
    },
    /** Comes to the running app, by its icon or by something else. */
    async open(openedBy?: OpenedBy) {
      front.open(openedBy);
      await pass(GLANCE);
    },
    async pressBack() {
      if (!dialogs.goBack() && !keyboard.goBack()) front.pressBack();
      await pass(GLANCE);
    },
    push: front.push,
    /** As the system does with an app in the background: no more of its code runs. */
    end() {
      isEnded = true;
      connections.forEach((close) => close());
      screen.change([]); // the layout engine holds what it measures
    },
    /** The connection breaks when the next answer from there has sent its head. */
    cutAnswerFrom: (path: string) => void (cutPath = path),
  };
}

export type RunningApp = ReturnType<typeof startApp>;
