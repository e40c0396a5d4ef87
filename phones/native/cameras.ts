// Follows ExpoCameraView.kt, BarcodeAnalyzer.kt, ResizeTransformer.kt, CameraViewModule.swift
// Follows CameraView.swift, CameraSessionManager.swift, CameraPhotoCapture.swift, MetaDataDelegate.swift
import type { PartContext } from '.';
import type { ViewNode } from './views';

type Size = { width: number; height: number };

/** Something with a code on it, as the decoder names it: `{ type: 'ean13', data: '9520001100215' }`. */
export type Code = { type: string; data: string };

type Camera = { isRunning: boolean; isReader: boolean; types: string[] };

/** In milliseconds: what a camera needs to start, and from one picture to the next. */
const START_DELAY = 1000;
const FRAME_INTERVAL = 100;
const PHOTO = { width: 3024, height: 4032 };

const isCamera = ({ viewName }: ViewNode) => /ExpoCamera/.test(viewName);
const wantsOf = ({ props }: ViewNode): Omit<Camera, 'isRunning'> => ({
  isReader: Boolean(props.barcodeScannerEnabled),
  types: (props.barcodeScannerSettings as { barcodeTypes: string[] }).barcodeTypes,
});

/** A picture that is worked on, of which only the size is known. */
function edit(size: Size, save: () => string) {
  const makeIt = ({ width, height = Math.floor((width * size.height) / size.width) }: Size) =>
    void (size = { width, height });
  return {
    crop: makeIt,
    resize: makeIt,
    rotate: () => undefined,
    renderAsync: async () => ({ ...size, saveAsync: async () => ({ uri: save(), ...size }) }),
  };
}

/** The camera, as `expo-camera` shares it among its views, and what becomes of its photos. */
export function createCameras({ phone, views, clock, reportFault, permissions, files }: PartContext) {
  const isAndroid = phone.platform === 'android';
  /** By the tags of their views. */
  const cameras = new Map<number, Camera>();
  const awake = new Set<string>();
  let codes: Code[] = [];
  let looking: number | undefined;
  /** No hand is quite still, so no two sights are the same. */
  let shake = 0;

  const shown = () => views.all().filter(isCamera);

  /** Android has one camera for all views, and learns what to look for when it starts. */
  function start(view: ViewNode) {
    if (isAndroid) cameras.clear();
    const camera = { isRunning: false, ...wantsOf(view) };
    cameras.set(view.tag, camera);
    clock.add(() => {
      const latest = shown().find(({ tag }) => tag === view.tag);
      if (!latest || cameras.get(view.tag) !== camera) return;
      if (!permissions.isAllowed(isAndroid ? 'android.permission.CAMERA' : 'ios.permission.CAMERA')) {
        cameras.delete(view.tag);
        return views.tell(latest, 'topMountError', {
          message: 'Camera permissions not granted - component could not be rendered.',
        });
      }
      camera.isRunning = true;
      views.tell(latest, 'topCameraReady', {});
    }, START_DELAY);
  }

  let known: ViewNode[] = [];
  /** What React has done reaches the screen. */
  function onMount() {
    const now = shown();
    for (const { tag } of known.filter((view) => !now.some(({ tag: other }) => other === view.tag))) {
      if (isAndroid) cameras.clear();
      else cameras.delete(tag);
    }
    known = now;
    for (const view of now) {
      const camera = cameras.get(view.tag);
      if (!camera) continue;
      if (!isAndroid) Object.assign(camera, wantsOf(view));
      else if (camera.isReader !== wantsOf(view).isReader) start(view);
    }
  }

  function look() {
    for (const view of shown()) {
      const { isRunning, isReader, types } = cameras.get(view.tag) ?? {};
      if (!isRunning || !isReader) continue;
      const seen = codes.filter(({ type }) => types?.includes(type));
      // Android's analyzer hands on the first.
      for (const code of isAndroid ? seen.slice(0, 1) : seen) {
        const sight = { ...code, cornerPoints: [{ x: shake++, y: 0 }] };
        views.tell(view, 'topBarcodeScanned', isAndroid ? { ...sight, raw: code.data } : sight);
      }
    }
  }

  return {
    modules: {
      ExpoCamera: {
        async takePicture(this: { nativeTag: number }) {
          if (cameras.get(this.nativeTag)?.isRunning) return { uri: files.write('Camera'), ...PHOTO };
          if (!isAndroid) reportFault('An iPhone ends an app that takes a photo before its camera runs');
          return new Promise(() => undefined);
        },
      },
      ExpoImageManipulator: {
        manipulate(address: string) {
          files.expectThere(address);
          return edit(PHOTO, () => files.write('ImageManipulator'));
        },
      },
      ExpoKeepAwake: {
        activate: async (tag: string) => void awake.add(tag),
        deactivate: async (tag: string) => void awake.delete(tag),
      },
    },
    /** A camera is started before its view reaches the screen. */
    onCreate: (view: ViewNode) => isCamera(view) && start(view),
    onMount,

    /** Holds these before the camera, in place of what was there. */
    hold(...held: Code[]) {
      codes = held;
      clock.cancel(looking ?? 0);
      looking = held.length ? clock.add(look, FRAME_INTERVAL, true) : undefined;
    },
    /** The user sees what the camera sees. */
    isRunning: () => shown().some(({ tag }) => cameras.get(tag)?.isRunning),
    /** The display stays on. */
    isAwake: () => awake.size > 0,
  };
}
