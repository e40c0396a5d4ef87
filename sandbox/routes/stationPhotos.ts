import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import { fields, type FieldsProvider } from '../fields';
import { readCodes } from '../readCodes';
import type { Sandbox } from '../sandbox';
import { allTypes } from '../seed/stationTypes';
import { MAX_PICTURE_BYTES, receiveUpload } from '../uploads';
import type { Routes } from './Routes';

/** Longer than the app waits, in milliseconds. */
const SILENCE = 15_000;

/**
 * The classifier of station photos. No trained eye: it knows a kind by the sticker on the page's photos, and takes any
 * other picture for the kind that was last asked about. How sure it is can be steered.
 */
export function registerStationClassifier(app: FastifyInstance, { state }: Sandbox): void {
  const options = { bodyLimit: 2 * MAX_PICTURE_BYTES, schema: { body: fields({ instances: 'records' }) } };
  app.withTypeProvider<FieldsProvider>().post('/ml/classify', options, async ({ body }) => {
    const { mode, lastKind } = state.stationClassifier;
    if (mode === 'Silent') await sleep(SILENCE, undefined, { ref: false });
    const [sticker] = await readCodes(Buffer.from(String(body.instances[0]?.data), 'base64')).catch(() => []);
    const label = mode === 'Errs' ? 'garden_gnome' : (sticker ?? lastKind);
    const [seen, nothing] = mode === 'Refuses' ? [0.05, 0.95] : mode === 'Doubts' ? [0.6, 0.4] : [0.95, 0.05];
    return { results: [Object.entries({ [label]: seen, no_station: nothing })] };
  });
}

/** Finds the materials in a photo: all of them, or half when it doubts. */
export const binClassifierRoutes: Routes = (app, { state }) => {
  app.post('/station_mlmixer/prediction', async (request) => {
    await receiveUpload(request, state);
    const { mode } = state.stationClassifier;
    if (mode === 'Silent') await sleep(SILENCE, undefined, { ref: false });
    if (mode === 'Refuses' || mode === 'Errs') return { result: { station_status: 'invalid', material_types: [] } };
    return { result: { station_status: 'valid', material_types: mode === 'Doubts' ? allTypes.slice(0, 2) : allTypes } };
  });
};
