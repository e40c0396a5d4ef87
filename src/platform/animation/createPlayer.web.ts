import { DotLottie } from '@lottiefiles/dotlottie-web';
import engine from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import type { VectorAnimationProps } from './types';

let fetchingEngine: Promise<void> | undefined;

/** Fetched here, so that no player is made for a view that has gone meanwhile: it couldn't be ended before it loads. */
async function fetchEngine() {
  const answer = await fetch(engine);
  if (!answer.ok) throw new Error('The animation engine did not arrive');
  DotLottie.setWasmUrl(URL.createObjectURL(new Blob([await answer.arrayBuffer()], { type: 'application/wasm' })));
}

/** Gives a player that stands at its first frame, and lasts until `signal` ends it. */
export async function createPlayer(
  canvas: HTMLCanvasElement,
  source: VectorAnimationProps['source'],
  fit: 'contain' | 'cover',
  signal: AbortSignal,
) {
  await (fetchingEngine ??= fetchEngine().catch((failure) => {
    fetchingEngine = undefined;
    throw failure;
  }));
  signal.throwIfAborted();
  const renderConfig = { devicePixelRatio, autoResize: true, freezeOnOffscreen: true };
  const player = new DotLottie({ canvas, data: JSON.stringify(source), loop: true, layout: { fit }, renderConfig });
  const end = () => player.destroy();
  return new Promise<DotLottie>((resolve, reject) => {
    player.addEventListener('loadError', reject);
    player.addEventListener('load', () => {
      // Not before: a player that is ended while it loads goes on loading.
      if (signal.aborted) return end();
      signal.addEventListener('abort', end);
      resolve(player);
    });
  });
}
