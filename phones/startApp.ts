import { setImmediate } from 'node:timers/promises';
import vm from 'node:vm';
import { buildSync } from 'esbuild';
import { LOCAL_SERVER } from '#/core/config/settings';
import { at } from '../tools/project.mjs';
import { createEngine } from './engine';
import type { Packages, startNative } from './native';
import type { Phone } from './native/answers';
import { withInner, type ViewNode } from './native/views';
import { send } from './send';

export type App = {
  /** The bundle. */
  script: vm.Script;
  packages: Packages;
  /** Where the service listens that the app looks for on its own machine. */
  serviceAddress: string;
};

/** In the phone's milliseconds: how long its user waits for something, looks away, and holds a finger down. */
const PATIENCE = 30_000;
const GLANCE = 200;
const TOUCH = 150;

/** Of a gesture. */
const [BEGAN, ACTIVE, END] = [2, 4, 5];

/** The code of `native/`, which runs in the phone's engine. */
function compileNative() {
  const entryPoints = [at('phones/native/index.ts')];
  const { outputFiles } = buildSync({ entryPoints, bundle: true, write: false, format: 'iife', globalName: 'native' });
  return new vm.Script(`(() => { ${outputFiles[0]!.text}; return native.startNative; })()`, { filename: 'native.js' });
}
const native = compileNative();

const textOf = ({ viewName, props, children }: ViewNode): string =>
  viewName === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

/** What a user can name a view by. */
const namesOf = (view: ViewNode) => [
  view.props.testID,
  view.props.accessibilityLabel,
  view.viewName === 'RCTText' && textOf(view),
];

/** Starts the app on a phone, and gives what its user sees and does. */
export function startApp({ script, packages, serviceAddress }: App, phone: Phone) {
  const engine = createEngine();
  const faults: string[] = [];
  const requests: string[] = [];
  const due = new Set<object>();
  const connections = new Set<() => void>();
  let isEnded = false;
  let cutPath = '';

  const start = engine.run(native) as typeof startNative;
  const { clock, views, gestures, emit, expoModules, isAnimationAwake, open } = start(engine.globals, packages, phone, {
    blame: (fault) => void faults.push(fault),
    send(address, request, body, { onHead, onData, onEnd }) {
      const { pathname } = new URL(address);
      requests.push(`${request.method} ${pathname}`);
      const isCut = pathname === cutPath;
      if (isCut) cutPath = '';
      if (!pathname.includes('Stream')) due.add(request);
      const close = send(address.replace(LOCAL_SERVER, serviceAddress), request, body, {
        onHead,
        onData: (bytes) => isCut || onData(bytes),
        onEnd(lost = isCut ? 'The network connection was lost' : undefined) {
          due.delete(request);
          connections.delete(close);
          if (!isEnded) onEnd(lost);
        },
      });
      connections.add(close);
      return close;
    },
    decode: (bytes) => Buffer.from(bytes).toString(),
    animations: createEngine().globals,
  });
  engine.run(script);
  if (!phone.isInPocket) open();

  /** Lets the phone's time pass. That takes no time, unless the service owes an answer. */
  async function pass(time: number) {
    for (const end = clock.now() + time; clock.now() < end; await setImmediate()) clock.tick(due.size ? 0 : end);
  }

  /** The view of this name that lies in front. */
  const look = (name: string) => views.all().findLast((view) => namesOf(view).includes(name));

  /** Waits until it is there. */
  async function find(name: string) {
    for (const end = clock.now() + PATIENCE; clock.now() < end; await pass(GLANCE)) {
      const found = look(name);
      if (found) return found;
    }
    const texts = views
      .all()
      .filter(({ viewName }) => viewName === 'RCTText')
      .map(textOf);
    throw new Error(`There is no "${name}", but: ${texts.join(' | ')}\n${faults.join('\n')}`);
  }

  /** A button of the gestures' package hears of its gesture; any other view of the finger. */
  async function pressView(view: ViewNode) {
    const isAround = (each: ViewNode) => each.viewName === 'RNGestureHandlerButton' && withInner([each]).includes(view);
    const button = views.all().findLast(isAround);
    if (button) {
      const handlerTag = gestures.get(button.tag);
      emit('onGestureHandlerStateChange', { handlerTag, oldState: BEGAN, state: ACTIVE, pointerInside: true });
      emit('onGestureHandlerStateChange', { handlerTag, oldState: ACTIVE, state: END, pointerInside: true });
      return;
    }
    const place = { pageX: 0, pageY: 44 * view.tag }; // each view has its own
    const finger = { identifier: 1, ...place, timestamp: clock.now() };
    views.tell(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
    await pass(TOUCH);
    views.tell(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
  }

  return {
    /** Crashes, and what native code has refused. */
    faults,
    /** What the app has asked for, as `GET /api/brands`. */
    requests,
    views,
    isAnimationAwake,
    pass,
    look,
    find,

    async press(...names: string[]) {
      for (const name of names) {
        await find(name);
        await pass(GLANCE); // it may still move
        await pressView(await find(name));
        await pass(GLANCE);
      }
    },
    async write(name: string, text: string) {
      views.tell(await find(name), 'topChange', { text, eventCount: 1 });
      await pass(GLANCE);
    },
    async scan(code: string) {
      await find('scanner_button_doneScanning');
      const camera = views.all().find(({ viewName }) => viewName.includes('ExpoCamera'))!;
      views.tell(camera, 'topBarcodeScanned', { type: 'ean13', data: code, raw: code });
    },
    async putAway() {
      emit('appStateDidChange', { app_state: 'background' });
      await pass(GLANCE);
    },
    /** Opens an app that a push has started, by a tap on it. Only iOS tells a running app of the tap. */
    tap(data: object) {
      phone.tappedPush = { data };
      open();
      emit('appStateDidChange', { app_state: 'active' });
      if (phone.platform === 'ios') emit('rnfb_messaging_notification_opened', phone.tappedPush);
    },
    push: (data: object) =>
      expoModules.ExpoTaskManager!.emit('TaskManager.executeTask', {
        data: { data },
        executionInfo: { eventId: '1', taskName: 'notification-in-background' },
      }),
    /** As the system does with an app in the background: no more of its code runs. */
    end() {
      isEnded = true;
      connections.forEach((close) => close());
    },
    /** The connection breaks when the next answer from there has sent its head. */
    cutAnswerFrom: (path: string) => void (cutPath = path),
  };
}

export type RunningApp = ReturnType<typeof startApp>;
