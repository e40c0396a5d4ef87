import { answersOf, expoAnswersOf, type Phone } from './answers';
import { createClock } from './clock';
import { createExpo, type ExpoModule } from './expo';
import { createFetchModule, type Send } from './fetch';
import { installKeyValueStores } from './keyValueStores';
import type { Field } from './misfit';
import { createModules, type ModuleSpec } from './modules';
import { createViews } from './views';
import { startWorklets, type Runtime } from './worklets';

/** What the linked packages define natively. */
export type Packages = {
  modules: Record<string, ModuleSpec>;
  views: Record<string, { props: Field[] }>;
  expo: Record<string, ExpoModule>;
};

/** What the played phone can't do within its engine. */
export type Outside = {
  /** Takes a crash, or something that native code refuses. */
  blame(fault: string): void;
  send: Send;
  decode(bytes: Uint8Array): string;
  /** The globals of a second engine. */
  animations: Runtime;
};

type Task = { id: number };
type Work = () => Work | void;
type Crash = { message: string; stack: { methodName: string; lineNumber: number }[] };
type CrashReport = { errors: { errorClass: string; errorMessage: string }[] };
type Callable = Record<string, (...args: unknown[]) => void>;

const FAULT_OF_CODE = /^(Type|Range|Reference|Syntax)Error$/;

/**
 * Gives the globals of an engine what native code gives to JavaScript on a phone, and nothing else: what a phone lacks
 * is missing here, too.
 */
export function startNative(app: Runtime, packages: Packages, phone: Phone, outside: Outside) {
  const { blame, animations } = outside;
  const clock = createClock();
  const views = createViews(packages.views, clock, blame);
  const fetchModule = createFetchModule(outside.send, outside.decode, phone.platform === 'android');
  const expo = createExpo(packages.expo, { ...expoAnswersOf(phone), ExpoFetchModule: fetchModule });
  const callable: Record<string, () => Callable> = {};
  /** The handler that listens to a view's gestures, by the view's tag. */
  const gestures = new Map<number, number>();
  let isAnimationAwake = false;

  function schedule(work: Work, task: Task = { id: 0 }) {
    task.id = clock.add(() => {
      const rest = work();
      if (rest) schedule(rest, task);
    });
    return task;
  }

  const answers = answersOf(phone);
  Object.assign(answers, {
    BugsnagReactNative: {
      ...answers.BugsnagReactNative,
      async dispatch({ errors }: CrashReport) {
        for (const { errorClass, errorMessage } of errors) {
          if (FAULT_OF_CODE.test(errorClass)) blame(`${errorClass}: ${errorMessage}`);
        }
      },
    },
    ExceptionsManager: {
      reportException({ message, stack }: Crash) {
        const places = stack.map(({ methodName, lineNumber }) => `\n    at ${methodName}:${lineNumber}`);
        blame(message + places.join(''));
      },
    },
    NativeIdleCallbacksCxx: { requestIdleCallback: schedule },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativePerformanceCxx: { now: clock.now },
    NitroModules: { install: () => installKeyValueStores(app, phone.stores) },
    ReanimatedModule: { installTurboModule: () => (isAnimationAwake = true) },
    RNGestureHandlerModule: {
      attachGestureHandler: (handler: number, view: number) => void gestures.set(view, handler),
    },
    WorkletsModule: { installTurboModule: () => startWorklets(app, animations, clock, blame) },
  });

  const timer =
    (isRepeated: boolean) =>
    (run: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) =>
      clock.add(() => run(...args), delay, isRepeated);
  Object.assign(app, {
    expo,
    setTimeout: timer(false),
    setInterval: timer(true),
    requestAnimationFrame: (draw: (time: number) => void) => clock.add(() => draw(clock.now()), 16),
    clearTimeout: clock.cancel,
    clearInterval: clock.cancel,
    cancelAnimationFrame: clock.cancel,
    nativePerformanceNow: clock.now,
    nativeLoggingHook: () => undefined,
    nativeModuleProxy: createModules(packages.modules, answers, blame),
    nativeFabricUIManager: views.manager,
    nativeRuntimeScheduler: {
      unstable_ImmediatePriority: 1,
      unstable_UserBlockingPriority: 2,
      unstable_NormalPriority: 3,
      unstable_LowPriority: 4,
      unstable_IdlePriority: 5,
      unstable_scheduleCallback: (_priority: number, work: Work) => schedule(work),
      unstable_cancelCallback: ({ id }: Task) => clock.cancel(id),
      unstable_shouldYield: () => false,
      unstable_requestPaint: () => undefined,
      unstable_now: clock.now,
      unstable_getCurrentPriorityLevel: () => 3,
    },
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({ RNCMaskedView: {} }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$registerCallableModule: (name: string, make: () => Callable) => (callable[name] = make),
  });

  return {
    clock,
    views,
    gestures,
    expoModules: expo.modules,
    /** Whether the animation library has started. */
    isAnimationAwake: () => isAnimationAwake,
    emit: (event: string, payload: object) => callable.RCTDeviceEventEmitter!().emit!(event, payload),
    /** Opens the app's one screen. */
    open: () => app.RN$AppRegistry.runApplication('main', { rootTag: 1 }),
  };
}
