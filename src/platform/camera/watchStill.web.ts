import { toError } from '../shared/toError';
import type { CodeType, ScannedCode } from './types';

/** The user sees what the camera is about to read. */
const GLANCE_MS = 500;
/** A code that comes again was out of view in between, as long as a hand takes to bring the next package. */
const AWAY_MS = 2000;
const REPEAT_MS = 500;
/** Time to take a photo of a picture without a code. */
const LINGER_MS = 4000;
/** The longer side of what is read, in pixels. Phones take photos on which the decoder would sit for a minute. */
const LONGEST_SIDE = 4000;

interface Listeners {
  /** Answers whether the code was taken. */
  onCode: (code: ScannedCode) => boolean | void;
  /** Answers whether the picture has served. */
  onNoCode: () => boolean;
  onError: (error: Error) => void;
  /** The picture has served: its code was taken, or it has none. */
  onDone: () => void;
}

const reported = new Set<string>();

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function openPicture(file: Blob) {
  const picture = await createImageBitmap(file);
  const scale = LONGEST_SIDE / Math.max(picture.width, picture.height);
  if (scale >= 1) return picture;
  const smaller = await createImageBitmap(picture, { resizeWidth: Math.round(picture.width * scale) });
  picture.close();
  return smaller;
}

async function codesIn(file: Blob, types: readonly CodeType[]) {
  const [{ readCodes }, picture] = await Promise.all([import('./readCodes'), openPicture(file)]);
  const { width, height } = picture;
  return readCodes({ picture, left: 0, top: 0, width, height }, types);
}

/** Reports the codes of a still picture as a camera would that is pointed at it. Answers how to stop. */
export function watchStill(file: Blob, types: readonly CodeType[], listeners: Listeners): () => void {
  let isWatching = true;
  let isTaken = false;

  /** Answers whether the picture has served. */
  async function watch() {
    const [codes] = await Promise.all([codesIn(file, types), pause(GLANCE_MS)]);
    if (codes.some(({ value }) => reported.has(value))) await pause(AWAY_MS - GLANCE_MS);
    if (isWatching && !codes.length) {
      const hasServed = listeners.onNoCode();
      if (hasServed) await pause(LINGER_MS);
      return hasServed;
    }
    while (isWatching && !isTaken) {
      for (const code of codes) {
        reported.add(code.value);
        isTaken = listeners.onCode(code) || isTaken;
      }
      await pause(REPEAT_MS);
    }
    return true;
  }

  function fail(error: unknown) {
    if (isWatching) listeners.onError(toError(error));
    return true;
  }

  void watch()
    .catch(fail)
    .then((hasServed) => hasServed && isWatching && listeners.onDone());
  return () => {
    isWatching = false;
    if (isTaken) listeners.onDone();
  };
}
