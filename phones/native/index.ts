import type { Screen } from '../layout/screen';
import { createAnimations } from './animations';
import { answersOf, expoAnswersOf, type Phone } from './answers';
import { createCameras } from './cameras';
import { createClock } from './clock';
import { createDom } from './dom';
import { createExpo, type ExpoModule } from './expo';
import { createFetchModule, type Send } from './fetch';
import { installKeyValueStores } from './keyValueStores';
import { createFront } from './front';
import { createGestures } from './gestures';
import { createKeyboard } from './keyboard';
import type { Field } from './misfit';
import { createMarketing } from './marketing';
import { createModules, type ModuleSpec } from './modules';
import { createQuestions } from './questions';
import { createScreenReader } from './screenReader';
import { createVideos } from './videos';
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
  /** Lays the views out. */
  screen: Screen;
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
  const views = createViews(packages.views, outside.screen, clock, blame, phone.hasGoogle);
  const fetchModule = createFetchModule(outside.send, outside.decode, phone.platform === 'android');
  const cameras = createCameras(phone.platform, views, clock, blame);
  const videos = createVideos();
  const expoAnswers = {
    ...expoAnswersOf(phone),
    ...cameras.answers,
    ExpoFetchModule: fetchModule,
    ExpoVideo: { VideoPlayer: videos.VideoPlayer },
  };
  const expo = createExpo(packages.expo, expoAnswers);
  const callable: Record<string, () => Callable> = {};
  let isAnimationAwake = false;

  function schedule(work: Work, task: Task = { id: 0 }) {
    task.id = clock.add(() => {
      const rest = work();
      if (rest) schedule(rest, task);
    });
    return task;
  }

  const emit = (event: string, payload: unknown) => callable.RCTDeviceEventEmitter!().emit!(event, payload);
  const movement = createAnimations(clock, views.change, emit);
  views.listeners.add(({ tag }, event, payload) => movement.hear(tag, event, payload));

  const gestures = createGestures(phone.platform, views, clock, emit);
  const reader = createScreenReader(phone, views, clock);
  const keyboard = createKeyboard(phone, views, clock, emit);

  const questions = createQuestions(phone, clock, emit);
  const notifications = expo.modules.ExpoNotificationsEmitter!;
  function turn(state: Parameters<typeof questions.turn>[0]) {
    if (state === 'background') videos.pauseAll();
    questions.turn(state);
  }
  const front = createFront(phone, { app, clock, notifications, emit, turn });

  const answers = answersOf(phone);
  for (const [module, own] of Object.entries(front.answers)) answers[module] = { ...answers[module], ...own };
  Object.assign(answers, reader.answers, {
    ...questions.answers,
    RNPermissions: questions.permissionsAfter(answers.RNPermissions!),
    BugsnagReactNative: {
      ...answers.BugsnagReactNative,
      async dispatch({ errors }: CrashReport) {
        for (const { errorClass, errorMessage } of errors) {
          if (FAULT_OF_CODE.test(errorClass)) blame(`${errorClass}: ${errorMessage}`);
        }
      },
    },
    BrazeReactBridge: createMarketing(phone, clock, emit),
    ExceptionsManager: {
      reportException({ message, stack }: Crash) {
        const places = stack.map(({ methodName, lineNumber }) => `\n    at ${methodName}:${lineNumber}`);
        blame(message + places.join(''));
      },
    },
    NativeAnimatedModule: movement.module,
    NativeAnimatedTurboModule: movement.module,
    NativeDOMCxx: createDom(views),
    NativeIdleCallbacksCxx: { requestIdleCallback: schedule },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativePerformanceCxx: { now: clock.now },
    NitroModules: { install: () => installKeyValueStores(app, phone.stores) },
    ReanimatedModule: { installTurboModule: () => (isAnimationAwake = true) },
    RNGestureHandlerModule: gestures.module,
    WorkletsModule: { installTurboModule: () => startWorklets(app, animations, clock, views, blame) },
  });

  const timer =
    (isRepeated: boolean) =>
    (run: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) =>
      clock.add(() => run(...args), delay, isRepeated);
  Object.assign(app, {
    expo,
    Date: clock.Date,
    setTimeout: timer(false),
    setInterval: timer(true),
    requestAnimationFrame: (draw: (time: number) => void) => clock.add(() => draw(clock.now()), 16),
    clearTimeout: clock.cancel,
    clearInterval: clock.cancel,
    cancelAnimationFrame: clock.cancel,
    nativePerformanceNow: clock.now,
    nativeLoggingHook: () => undefined,
    nativeModuleProxy: createModules(packages.modules, answers, blame),
    nativeFabricUIManager: keyboard.listenTo(reader.listenTo(cameras.listenTo(views.manager))),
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
    RN$LegacyInterop_UIManager_getConstants: () => ({
      RNCMaskedView: {},
      AccessibilityEventTypes: { typeWindowStateChanged: 32, typeViewFocused: 8, typeViewClicked: 1 },
    }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$registerCallableModule: (name: string, make: () => Callable) => (callable[name] = make),
  });

  return {
    clock,
    views,
    reader,
    keyboard,
    questions,
    cameras,
    videos,
    gestures,
    expoModules: expo.modules,
    /** Whether native code is moving anything. */
    isMoving: movement.isMoving,
    /** Whether the animation library has started. */
    isAnimationAwake: () => isAnimationAwake,
    emit,
    front,
  };
}
