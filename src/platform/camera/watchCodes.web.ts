import { createCodeReporter } from './createCodeReporter';
import type { PictureRegion } from './decodePicture';
import type { CodeType, ScannedCode } from './types';

const FRAME_PAUSE_MS = 100;
/** A frame that takes longer leaves open whether a code is still there. */
const SLOW_FRAME_MS = 500;
const FAILURE_PAUSE_MS = 1000;

/** The video covers its place: what sticks out on two sides is not looked at. */
async function lookAt(video: HTMLVideoElement): Promise<PictureRegion> {
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video;
  const zoom = Math.max(clientWidth / videoWidth, clientHeight / videoHeight);
  const [width, height] = [Math.round(clientWidth / zoom), Math.round(clientHeight / zoom)];
  // Copying the frame to a bitmap halts the app for a moment.
  const picture = globalThis.VideoFrame ? new VideoFrame(video) : await createImageBitmap(video);
  const [left, top] = [(videoWidth - width) >> 1, (videoHeight - height) >> 1];
  return { picture, left, top, width, height };
}

async function codesIn(video: HTMLVideoElement, types: readonly CodeType[]): Promise<ScannedCode[]> {
  const { readCodes } = await import('./readCodes');
  if (video.readyState < video.HAVE_CURRENT_DATA || !video.clientWidth || !video.clientHeight) return [];
  return readCodes(await lookAt(video), types);
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Reports the codes that a running video shows. The decoder is fetched when it is first needed. A failure is reported
 * once, however often the next tries fail too. Answers how to stop.
 */
export function watchCodes(
  video: HTMLVideoElement,
  types: readonly CodeType[],
  onCode: (code: ScannedCode) => void,
  onError: (error: Error) => void,
): () => void {
  const { report, repeat } = createCodeReporter(onCode);
  let isWatching = true;

  async function watch() {
    let isFailing = false;
    while (isWatching) {
      const waiting = setInterval(() => isWatching && repeat(), SLOW_FRAME_MS);
      try {
        const codes = await codesIn(video, types);
        isFailing = false;
        if (isWatching) report(codes);
      } catch (error) {
        if (isWatching && !isFailing) onError(error as Error);
        isFailing = true;
      }
      await pause(isFailing ? FAILURE_PAUSE_MS : FRAME_PAUSE_MS);
      clearInterval(waiting);
    }
  }

  void watch();
  return () => {
    isWatching = false;
  };
}
