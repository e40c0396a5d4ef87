import { decodePicture, type PictureRegion } from './decodePicture';
import type { CodeType } from './types';

export type Job = { sight: PictureRegion; types: readonly CodeType[] };

/** This runs in a worker. Each job brings the port that its answer goes to. */
addEventListener('message', async ({ data: { sight, types }, ports: [client] }: MessageEvent<Job>) => {
  try {
    client!.postMessage({ codes: await decodePicture(sight, types) });
  } catch (failure) {
    client!.postMessage({ failure });
  } finally {
    sight.picture.close();
  }
});
