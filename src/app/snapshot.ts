import type { Store } from '@reduxjs/toolkit';
import { withoutNulls } from '#/api/rest/withoutNulls';
import { isDrawable } from '#/features/rewards/overlayGamificationSlice';
import { UNSAVED_FIELDS } from '#/features/scanner/scannerSlice';
import { appState } from '#/platform/appState';
import { reportingOnce } from '#/services/crashReports/reportingOnce';
import { persistStorageAdapter } from './persistStorageAdapter';
import type { RootState } from './reducers';

type Fields = Record<string, unknown>;

/** An entry of the phone's storage: a text for each saved field of a record. */
interface Entry {
  key: string;
  version: number;
  recordOf(state: RootState): object;
  isKept(field: string): boolean;
  textOf(field: unknown): string;
}

const SLICES = ['appSettings', 'balance', 'user', 'household', 'overlayGamification'] as const;

/** A restart ends all requests. Their flags and errors are known by name, so that a new one can't be forgotten. */
const OF_A_REQUEST = /inProgress|inRefresh|error/i;

/** Named like those, but they tell of something that is still going on, or of a popup that the user has yet to see. */
const LASTING = ['recoverPasswordInProgress', 'emailVerifyInProgress', 'giftError', 'householdErrorCode'];

/** The packages of the last drop-off, which can be hundreds: what follows it is over when the app is. */
const OF_A_DROP_OFF = ['supportedMaterialScans', 'targetPackagesListForRecycle'];

const isTransient = (name: string) =>
  OF_A_DROP_OFF.includes(name) || (OF_A_REQUEST.test(name) && !LASTING.includes(name));

const keep = (fields: object, isKept: Entry['isKept']): Fields =>
  Object.fromEntries(Object.entries(fields).filter(([name]) => isKept(name)));

const ROOT: Entry = {
  key: 'persist:root',
  version: 1,
  recordOf: (state) => state,
  isKept: (name) => (SLICES as readonly string[]).includes(name),
  textOf: (slice) => JSON.stringify(keep(slice as Fields, (name) => !isTransient(name))),
};

const entryOf = (
  name: 'app' | 'scanner2' | 'missions' | 'vouchers' | 'shoppingList',
  isKept: Entry['isKept'],
): Entry => ({
  key: `persist:${name}`,
  version: -1,
  recordOf: (state) => state[name],
  isKept,
  textOf: (field) => JSON.stringify(field),
});

/** Slices with an entry of their own, from which only some fields are kept. */
const OWN_ENTRIES = {
  app: entryOf('app', (field) => field === 'deepLinkReferralCode'),
  scanner2: entryOf('scanner2', (field) => !UNSAVED_FIELDS.includes(field) && !isTransient(field)),
  missions: entryOf('missions', (field) => field === 'tooltipActiveMissionId'),
  vouchers: entryOf('vouchers', (field) => field === 'sharedUrls'),
  shoppingList: entryOf('shoppingList', (field) => field === 'waitingUpdates'),
};

function kindOf(value: unknown) {
  if (value instanceof Date) return 'string'; // as it is saved
  return Array.isArray(value) ? 'list' : typeof (value ?? undefined);
}
const isRecord = (value: unknown): value is Fields => kindOf(value) === 'object';

/** What can't be read counts as absent. */
function parse(text: unknown) {
  try {
    return withoutNulls(JSON.parse(text as string));
  } catch {
    return undefined;
  }
}

/** Another version of the app may have saved more than this one keeps. */
function read({ key, isKept }: Entry) {
  const texts = parse(persistStorageAdapter.getItem(key));
  const kept = isRecord(texts) ? Object.entries(texts).filter(([name]) => isKept(name)) : [];
  return Object.fromEntries(kept.map(([name, text]) => [name, parse(text)]));
}

/** What is missing or of another kind keeps its initial value. Beside an initial null, anything may be right. */
function restoreRecord(stored: unknown, initial: Fields, missing = initial) {
  if (!isRecord(stored)) return initial;
  const restored = { ...missing };
  for (const [name, value] of Object.entries(stored)) {
    const first = initial[name];
    if (value === undefined || isTransient(name)) continue;
    // A record in here stays without what it lacks, but for a request of its own, such as the upload of a picture.
    if (isRecord(first)) restored[name] = restoreRecord(value, first, keep(first, isTransient));
    else restored[name] = ['undefined', kindOf(value)].includes(kindOf(first)) ? value : first;
  }
  return restored;
}

/** The state as the last run has left it. */
export function restoreState(initial: RootState): RootState {
  const restored = (name: keyof RootState, stored: unknown) => [
    name,
    restoreRecord(stored, initial[name] as unknown as Fields),
  ];
  const slices = read(ROOT);
  const state: RootState = {
    ...initial,
    ...Object.fromEntries([
      ...SLICES.map((name) => restored(name, slices[name])),
      ...Object.entries(OWN_ENTRIES).map(([name, entry]) => restored(name as keyof typeof OWN_ENTRIES, read(entry))),
    ]),
  };
  // They lie over all screens, so that one that can't be drawn would take the app down.
  return { ...state, overlayGamification: { items: state.overlayGamification.items.filter(isDrawable) } };
}

/** Only the fields that have changed are put into words again. */
function writerOf({ key, version, recordOf, isKept, textOf }: Entry, first: RootState) {
  const fieldsOf = (state: RootState) => keep(recordOf(state), isKept);
  const texts: Fields = { _persist: JSON.stringify({ version, rehydrated: true }) };
  let last = fieldsOf(first);
  return (state: RootState) => {
    const fields = fieldsOf(state);
    const isChanged = (name: string) => fields[name] !== last[name];
    const names = Object.keys(fields);
    if (!names.some(isChanged)) return;
    for (const name of names) if (isChanged(name) || !(name in texts)) texts[name] = textOf(fields[name]);
    last = fields;
    persistStorageAdapter.setItem(key, JSON.stringify(texts));
  };
}

/** Saves from now on what changes, all changes of a moment at once. */
export function saveChanges({ getState, subscribe }: Store<RootState>) {
  const writers = [ROOT, ...Object.values(OWN_ENTRIES)].map((entry) => writerOf(entry, getState()));
  let due: ReturnType<typeof setTimeout> | undefined;
  const report = reportingOnce();

  function flush() {
    clearTimeout(due);
    due = undefined;
    for (const write of writers) {
      try {
        write(getState());
      } catch (failure) {
        report(failure);
      }
    }
  }
  subscribe(() => {
    due ??= setTimeout(flush);
  });
  // An app that is left may be ended before its timers run again.
  appState.subscribe(flush);
  return { flush };
}
