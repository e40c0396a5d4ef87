import type { CodeType, ScannedCode } from './types';

const FRAME_PAUSE_MS = 100;
const REPEAT_MS = 500;

/** Codes are still sharp at this size, and found in a third of the time. */
const LONGEST_SIDE = 1024;

function grabFrame(video: HTMLVideoElement): Promise<ImageBitmap> {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(video.videoWidth, video.videoHeight));
  return createImageBitmap(video, { resizeWidth: Math.round(video.videoWidth * scale) });
}

async function codesIn(video: HTMLVideoElement, read: (frame: ImageBitmap) => Promise<ScannedCode[]>) {
  const frame = await grabFrame(video);
  try {
    return await read(frame);
  } finally {
    frame.close();
  }
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Reports the codes that a running video shows. The decoder is fetched when it is first needed.
 * Answers how to stop.
 */
export function watchCodes(
  video: HTMLVideoElement,
  types: readonly CodeType[],
  onCode: (code: ScannedCode) => void,
  onError: (error: Error) => void,
): () => void {
  const reportedAt = new Map<string, number>();
  let isWatching = true;

  async function watch() {
    const { readCodes } = await import('./readCodes');
    while (isWatching) {
      if (video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) {
        // A frame that can't be read is followed by another.
        for (const code of await codesIn(video, (frame) => readCodes(frame, types)).catch(() => [])) {
          const key = `${code.type} ${code.value}`;
          const now = performance.now();
          if (!isWatching || now - (reportedAt.get(key) ?? -REPEAT_MS) < REPEAT_MS) continue;
          reportedAt.set(key, now);
          onCode(code);
        }
      }
      await pause(FRAME_PAUSE_MS);
    }
  }

  watch().catch((error: Error) => isWatching && onError(error));
  return () => {
    isWatching = false;
  };
}
