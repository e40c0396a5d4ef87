import { decodePicture, type PictureRegion } from './decodePicture';
import type { CodeType } from './types';

export type Job = { region: PictureRegion; types: readonly CodeType[] };

/** This runs in a worker. Each job brings the port that its answer goes to. */
addEventListener('message', async ({ data: { region, types }, ports: [client] }: MessageEvent<Job>) => {
  try {
    client!.postMessage({ codes: await decodePicture(region, types) });
  } catch (failure) {
    client!.postMessage({ failure });
  } finally {
    region.picture.close();
  }
});
