import type { Screen } from '../layout/screen';
import { createAnimations } from './animations';
import { createAnswers, type Phone } from './answers';
import { createAppState } from './appState';
import { createCameras } from './cameras';
import { createClock } from './clock';
import { createDialogs } from './dialogs';
import { createDom } from './dom';
import { createExpo, type ExpoModule } from './expo';
import type { Send } from './fetch';
import { createFiles } from './files';
import { createFront } from './front';
import { createGestures } from './gestures';
import { createKeyboard } from './keyboard';
import { createKeychain } from './keychain';
import { createKeyValueStores } from './keyValueStores';
import { createLocation } from './location';
import { createMaps, OLDER_MAP_VIEWS } from './maps';
import { createMarketing } from './marketing';
import { createNetwork } from './network';
import type { Field } from './misfit';
import { createModules, joinAnswers, type Answers, type ModuleSpec } from './modules';
import { createPermissions } from './permissions';
import { createPickers } from './pickers';
import { createScreenReader } from './screenReader';
import { createVideos } from './videos';
import { createViews, type ViewNode } from './views';
import { createWebPages } from './webPages';
import { createWindow } from './window';
import { createWorklets, type Runtime } from './worklets';

/** The parts of the phone. Each can use those above it. */
const PARTS = {
  clock: createClock,
  views: createViews,
  appState: createAppState,
  window: createWindow,
  animations: createAnimations,
  answers: createAnswers,
  permissions: createPermissions,
  files: createFiles,
  cameras: createCameras,
  dom: createDom,
  network: createNetwork,
  front: createFront,
  gestures: createGestures,
  keyboard: createKeyboard,
  keychain: createKeychain,
  keyValueStores: createKeyValueStores,
  location: createLocation,
  maps: createMaps,
  marketing: createMarketing,
  pickers: createPickers,
  dialogs: createDialogs,
  reader: createScreenReader,
  videos: createVideos,
  webPages: createWebPages,
  worklets: createWorklets,
};
type Parts = { [Name in keyof typeof PARTS]: ReturnType<(typeof PARTS)[Name]> };

/** What stands for some native modules, or for a kind of view. Whatever else it has is for other parts and for the tests. */
export type Part = {
  /** What its modules answer, by module and method; any other method has the emptiest answer of its kind. */
  modules?: Answers;
  /** What React can have a view do. */
  commands?: Record<string, (view: ViewNode, ...given: never[]) => unknown>;
  /** React has made a view. */
  onCreate?(view: ViewNode): void;
  /** What React has done reaches the screen. */
  onMount?(): void;
  /** Something has happened to a view, as `onScroll`. */
  onEvent?(view: ViewNode, event: string, payload: object): void;
  /** The app has left the front. */
  onLeave?(): void;
  /** Its window has another size. */
  onResize?(): void;
};

/** What the linked packages define natively. */
export type Packages = {
  modules: Record<string, ModuleSpec>;
  views: Record<string, { props: Field[] }>;
  expo: Record<string, ExpoModule>;
};

/** What the simulated phone can't do within its engine. */
export type Outside = {
  /** Takes a crash, or something that native code refuses. */
  reportFault(fault: string): void;
  send: Send;
  decode(bytes: Uint8Array): string;
  /** Lays the views out. */
  screen: Screen;
  /** The globals of a second engine, for animations. */
  secondEngine: Runtime;
};

/** What every part is made with. */
export type PartContext = Outside &
  Parts & {
    phone: Phone;
    packages: Packages;
    /** The globals of the app's engine. */
    app: Runtime;
    parts: Part[];
    /** Tells the app of something. */
    emit(event: string, payload: unknown): void;
    /** Has one of Expo's modules tell it. Before the app starts, nobody hears that. */
    emitFrom(module: string, event: string, payload: unknown): void;
  };

type Callable = Record<string, (...args: unknown[]) => void>;

/**
 * Gives the globals of an engine what native code gives to JavaScript on a phone, and nothing else: what a phone lacks
 * is missing here, too.
 */
export function startNative(app: Runtime, packages: Packages, phone: Phone, outside: Outside): Parts {
  const callable: Record<string, () => Callable> = {};
  const parts: Part[] = [];
  const kit = {
    ...outside,
    ...{ app, packages, phone, parts },
    emit: (event, payload) => callable.RCTDeviceEventEmitter!().emit!(event, payload),
    emitFrom: (module, event, payload) => app.expo?.modules[module].emit(event, payload),
  } as PartContext;
  for (const [name, create] of Object.entries(PARTS)) {
    const part = create(kit);
    parts.push(part);
    Object.assign(kit, { [name]: part });
  }
  const answers = joinAnswers(parts);

  Object.assign(app, {
    expo: createExpo(packages.expo, answers),
    nativeModuleProxy: createModules(packages.modules, answers, outside.reportFault),
    // What only acts on the screen is done as soon as it is called.
    nativeFabricUIManager: new Proxy(answers.nativeFabricUIManager!, {
      get: (own, name) => own[name as string] ?? (() => undefined),
    }),
    nativeLoggingHook: () => undefined,
    __nativeComponentRegistry__hasComponent: (name: string) => name !== 'AIRGoogleMap' || !phone.hasAppleMap,
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({
      RNCMaskedView: {},
      ...(phone.platform === 'ios' && OLDER_MAP_VIEWS),
      AccessibilityEventTypes: { typeWindowStateChanged: 32, typeViewFocused: 8, typeViewClicked: 1 },
    }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$registerCallableModule: (name: string, make: () => Callable) => (callable[name] = make),
  });
  return kit;
}
