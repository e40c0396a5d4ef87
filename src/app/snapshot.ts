import type { Reducer } from '@reduxjs/toolkit';
import { createTransform, persistReducer, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashReporter } from '#/platform/crashReporter';
import { persistStorageAdapter } from './persistStorageAdapter';

type Fields = Record<string, unknown>;

/** A restart ends all requests. Their flags and errors are known by name, so that a new one can't be forgotten. */
const OF_A_REQUEST = /inProgress|inRefresh|error/i;

/** Named like those, but they tell of something that is still going on, or of a popup that the user has yet to see. */
const LASTING = ['recoverPasswordInProgress', 'emailVerifyInProgress', 'giftError', 'householdErrorCode'];

const isPassing = (name: string) => OF_A_REQUEST.test(name) && !LASTING.includes(name);

function kindOf(value: unknown) {
  if (value === null || value === undefined) return 'nothing';
  if (value instanceof Date) return 'string'; // as it is saved
  return Array.isArray(value) ? 'list' : typeof value;
}

const isRecord = (value: unknown): value is Fields => kindOf(value) === 'object';

const keep = (fields: Fields, isKept: (name: string, value: unknown) => boolean) =>
  Object.fromEntries(Object.entries(fields).filter(([name, value]) => isKept(name, value)));

const withoutRequests = (slice: unknown) => (isRecord(slice) ? keep(slice, (name) => !isPassing(name)) : slice);

/** Leaves out what the initial value has to stand in for. Beside an initial null, anything may be right. */
const fitting = (stored: Fields, initial: Fields) =>
  keep(stored, (name, value) => !isPassing(name) && ['nothing', kindOf(value)].includes(kindOf(initial[name])));

/** A record inside a slice comes back whole, but for a request of its own, such as the upload of the user's picture. */
function soundSlice(stored: Fields, initial: Fields) {
  const slice = fitting(stored, initial);
  for (const [name, value] of Object.entries(slice)) {
    const first = initial[name];
    if (isRecord(value) && isRecord(first)) slice[name] = { ...value, ...keep(first, isPassing) };
  }
  return slice;
}

function soundSlices(stored: Fields, initial: Fields) {
  const slices = keep(fitting(stored, initial), (name) => isRecord(initial[name]));
  for (const name of Object.keys(slices)) slices[name] = soundSlice(slices[name] as Fields, initial[name] as Fields);
  return slices;
}

const snapshot = <State>(
  makeSound: typeof soundSlice,
  given: Partial<PersistConfig<State>> & { key: string },
): PersistConfig<State> => ({
  storage: persistStorageAdapter,
  stateReconciler: (stored, initial, reduced, config) =>
    autoMergeLevel2(makeSound(stored as Fields, initial as Fields) as State, initial, reduced, config),
  timeout: 0,
  writeFailHandler: (failure) => crashReporter.notify(failure),
  ...given,
});

/** Saves whole slices of the store. */
export const snapshotOfSlices = <State>(key: string, version: number, slices: (keyof State & string)[]) =>
  snapshot<State>(soundSlices, {
    key,
    version,
    whitelist: slices,
    transforms: [createTransform(withoutRequests, null)],
  });

/** Saves one slice, but for the named fields. */
export const snapshotOfSlice = <State>(key: string, unsaved: string[]) =>
  snapshot<State>(soundSlice, { key, blacklist: unsaved });

/** The library copies the state field by field at every action. It gets only its own, and those that need saving. */
export function withSnapshot<State extends object>(
  config: PersistConfig<State>,
  reducer: Reducer<State>,
): Reducer<State> {
  const saving = persistReducer(config, reducer) as unknown as Reducer<State>;
  const saved = config.whitelist as (keyof State)[] | undefined;
  return (state, action) => {
    if (!state || action.type.startsWith('persist/')) return saving(state, action);
    const next = reducer(state, action);
    const needsSaving = saved ? saved.some((key) => next[key] !== state[key]) : next !== state;
    return needsSaving ? saving(state, action) : next;
  };
}
