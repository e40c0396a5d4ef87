import type { PictureRegion } from './decodePicture';
import type { Job } from './decodingWorker';
import type { CodeType, ScannedCode } from './types';

let worker: Worker | undefined;

/** The codes of the wanted types in a picture, which is used up. Decoding it here would halt the app. */
export function readCodes(region: PictureRegion, types: readonly CodeType[]): Promise<ScannedCode[]> {
  const decoder = (worker ??= new Worker(new URL('./decodingWorker', location.href)));
  const { port1: answer, port2: client } = new MessageChannel();
  const job: Job = { region, types };

  return new Promise<ScannedCode[]>((resolve, reject) => {
    answer.onmessage = ({ data: { codes, failure } }) => (codes ? resolve(codes) : reject(failure));
    // Its script did not arrive. The next picture gets another worker.
    decoder.onerror = () => {
      worker = undefined;
      reject(new Error('The code reader did not start'));
    };
    decoder.postMessage(job, [region.picture, client]);
  }).finally(() => answer.close());
}
