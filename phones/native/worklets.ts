// Follows JSIWorkletsModuleProxy.cpp, WorkletRuntimeDecorator.cpp, RuntimeDecorators/UIRuntimeDecorator.cpp
// Follows RNRuntimeWorkletDecorator.cpp, RNRuntimeDecorator.cpp, ReanimatedModuleProxy.cpp
import type { PartContext } from '.';
import type { ViewNode } from './views';

/** The globals of an engine. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- the worklets' own code puts most of them there
export type Runtime = Record<string, any>;

type Ref = { __serializableRef: true };
/** Makes the value that a reference stands for, with the objects of this runtime. */
type Reader = (runtime: Runtime) => unknown;

const once = (read: Reader): Reader => {
  const values = new Map<Runtime, unknown>();
  return (runtime) => {
    if (!values.has(runtime)) values.set(runtime, read(runtime));
    return values.get(runtime);
  };
};

/** Animations run in a second engine. Nothing but copies, and code as text, gets from one into the other. */
export function createWorklets({ phone, app, secondEngine: ui, clock, views, reportFault }: PartContext) {
  const readers = new WeakMap<object, Reader>();
  /** The view that a copy of React's object for it stands for. */
  const viewOf = new WeakMap<object, ViewNode>();
  const cells = new WeakMap<object, { value: Reader }>();
  let isAwake = false;

  function refTo(read: Reader): Ref {
    const ref: Ref = { __serializableRef: true };
    readers.set(ref, read);
    return ref;
  }
  const readerOf = (ref?: object): Reader => (ref ? readers.get(ref)! : () => undefined);
  const same = (value?: unknown) => refTo(() => value);

  function fieldsOf(fields: Record<string, Ref>): Reader {
    const read = Object.entries(fields).map(([name, ref]) => [name, readerOf(ref)] as const);
    return (runtime) => {
      const copy = new runtime.Object();
      for (const [name, readField] of read) copy[name] = readField(runtime);
      return copy;
    };
  }
  function array(items: Ref[]) {
    const read = Array.from(items, (item) => readerOf(item)); // it may have gaps
    return refTo((runtime) => runtime.Array.from(read, (readItem: Reader) => readItem(runtime)));
  }
  const unpacked = (kind: string) => (fields: Record<string, Ref>) => {
    const read = fieldsOf(fields);
    return refTo(once((runtime) => runtime.__valueUnpacker(read(runtime), kind)));
  };
  const worklet = unpacked('Worklet');
  const initializer = unpacked('Handle');

  /** Another runtime gets a stand-in, which can only be sent back. */
  const functionOf = (home: Runtime) => (fun: () => void, name?: string) => {
    const read: Reader = (runtime) => {
      if (runtime === home) return fun;
      const standIn = runtime.__remoteFunctionUnpacker(name);
      readers.set(standIn, read);
      return standIn;
    };
    return refTo(read);
  };

  function run(ref: Ref) {
    const result = (readerOf(ref)(ui) as () => Ref)();
    ui.__callMicrotasks?.();
    return result;
  }

  const proxyFor = (runtime: Runtime) => ({
    loadUnpackers: (...texts: string[]) => {
      // Each comes with its place and its source map.
      for (const code of texts.filter((_, index) => index % 3 === 0)) ui.eval(`(${code})()`);
    },
    createSerializableString: same,
    createSerializableNumber: same,
    createSerializableBoolean: same,
    createSerializableBigInt: same,
    createSerializableHostObject: same,
    createSerializableUndefined: () => same(),
    createSerializableNull: () => same(null),
    createSerializableArray: array,
    createSerializableObject(fields: Record<string, Ref>, _isKept?: boolean, source?: object) {
      const read = fieldsOf(fields);
      const view = source && (viewOf.get(source) ?? ('instanceHandle' in source ? (source as ViewNode) : undefined));
      if (!view) return refTo(read);
      return refTo((to) => {
        const copy = read(to) as object;
        viewOf.set(copy, view);
        return copy;
      });
    },
    createSerializableWorklet: worklet,
    createSerializableInitializer: initializer,
    createSerializableNonWorkletFunction: functionOf(runtime),
    createSerializableLEGACY(value: Record<string, Ref> | (() => void)) {
      if (typeof value === 'function') throw new Error('A plain function can not leave the runtime of animations');
      if ('__workletHash' in value) return worklet(value);
      return '__init' in value ? initializer(value) : refTo(fieldsOf(value));
    },
    createSerializableRegExp: (pattern: string, flags: string) => refTo((to) => new to.RegExp(pattern, flags)),
    createSerializableSet: (items: Ref[]) => refTo((to) => new to.Set(items.map((item) => readerOf(item)(to)))),
    createSynchronizable(initial: Ref) {
      const cell = { value: readerOf(initial) };
      const newRef = () => {
        const ref = refTo((to) => to.__synchronizableUnpacker(newRef()));
        cells.set(ref, cell);
        return ref;
      };
      return newRef();
    },
    synchronizableGetBlocking: (ref: Ref) => cells.get(ref)!.value(runtime),
    synchronizableSetBlocking: (ref: Ref, value: Ref) => void (cells.get(ref)!.value = readerOf(value)),
    synchronizableLock: () => undefined,
    synchronizableUnlock: () => undefined,
    createShareable(hostId: number, initial: Ref, isNow: boolean, decorateHost: Ref, decorateGuest: Ref) {
      const host = once(() => ui.__shareableHostUnpacker(readerOf(initial)(ui), readerOf(decorateHost)(ui)));
      const read: Reader = (to) =>
        to === ui ? host(ui) : to.__shareableGuestUnpacker(hostId, refTo(read), readerOf(decorateGuest)(to));
      if (isNow) host(ui);
      return refTo(read);
    },
    scheduleOnUI: (worklets: Ref) =>
      void clock.add(() => {
        for (const task of readerOf(worklets)(ui) as (() => void)[]) task();
        ui.__callMicrotasks?.();
      }),
    runOnUISync: (ref: Ref) => readerOf(run(ref))(runtime),
    scheduleOnRN: (fun: object, args?: Ref) =>
      void clock.add(() => {
        const given = (readerOf(args)(app) ?? []) as unknown[];
        (readerOf(fun)(app) as (...args: unknown[]) => void)(...given);
      }),
    reportFatalErrorOnJS: reportFault,
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => undefined,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
  });

  /** The animations' own handlers of views' events. */
  const handlers = new Map<number, { name: string; view: number; handle: Reader }>();
  let lastHandler = 0;
  const reanimated = {
    getSettledUpdates: () => [],
    registerEventHandler(handler: Ref, name: string, view: number) {
      handlers.set(++lastHandler, { name, view, handle: readerOf(handler) });
      return lastHandler;
    },
    unregisterEventHandler: (id: number) => void handlers.delete(id),
  };

  function install() {
    const proxy = proxyFor(ui);
    const copiers = Object.entries(proxy).filter(([name]) => name.startsWith('createSerializable'));
    Object.assign(ui, Object.fromEntries(copiers.map(([name, copy]) => [`_${name}`, copy])), {
      global: ui,
      __RUNTIME_KIND: 2,
      __RUNTIME_NAME: 'UI',
      _WORKLET: true,
      __DEV__: false,
      __workletsModuleProxy: proxy,
      performance: { now: clock.now },
      _toString: String,
      __nativeRequestAnimationFrame: (draw: (time: number) => void) => void clock.add(() => draw(clock.now()), 16),
      // What the animations' own package adds.
      _measure(node: object) {
        const view = viewOf.get(node)!;
        const box = views.screen().boxOf(view.tag);
        if (!box) return null;
        const [{ x, y }, { width, height, x: pageX, y: pageY }] = [box.frame, views.boundsOf(view)];
        return { x, y, width, height, pageX, pageY };
      },
      _updateProps(changes: { shadowNodeWrapper: object; updates: ViewNode['props'] }[]) {
        for (const { shadowNodeWrapper, updates } of changes) views.change(viewOf.get(shadowNodeWrapper)!.tag, updates);
      },
      _dispatchCommand: (node: object, name: string, args: never[]) =>
        views.manager.dispatchCommand(viewOf.get(node)!, name, args),
      _getAnimationTimestamp: clock.now,
      _notifyAboutProgress: () => undefined,
      _notifyAboutEnd: () => undefined,
      _maybeFlushUIUpdatesQueue: () => undefined,
    });
    Object.assign(app, {
      __RUNTIME_KIND: 1,
      _WORKLET: false,
      _REANIMATED_IS_REDUCED_MOTION: phone.motion.isReduced,
      __workletsModuleProxy: proxyFor(app),
      __reanimatedModuleProxy: new Proxy(reanimated, {
        get: (own, name) => own[name as keyof typeof own] ?? (() => 1),
      }),
    });
  }

  return {
    modules: {
      WorkletsModule: { installTurboModule: install },
      ReanimatedModule: { installTurboModule: () => (isAwake = true) },
    },
    onEvent(view: ViewNode, eventName: string, payload: object) {
      for (const { name, view: wanted, handle } of [...handlers.values()]) {
        if (name !== eventName || (wanted !== -1 && wanted !== view.tag)) continue;
        (handle(ui) as (time: number, event: object) => void)(clock.now(), { ...payload, eventName });
        ui.__callMicrotasks?.();
      }
    },
    /** Whether the animation library has started. */
    isAwake: () => isAwake,
  };
}
