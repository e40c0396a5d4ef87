import { configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { persistStore } from 'redux-persist';
import { combineSlices } from '#/core/store/combineSlices';
import { scannerReducer, UNSAVED_FIELDS, type ScannerState } from '#/features/scanner/scannerSlice';
import { reducers, type RootState } from './reducers';
import { rootSaga } from './rootSaga';
import { snapshotOfSlice, snapshotOfSlices, withSnapshot } from './snapshot';

const root = snapshotOfSlices<RootState>('root', 1, [
  'appSettings',
  'balance',
  'user',
  'household',
  'overlayGamification',
]);
const scanner = snapshotOfSlice<ScannerState>('scanner2', UNSAVED_FIELDS);

/** Makes the one store, starts restoring its snapshot, and starts the background workflows. */
export function createAppStore() {
  const workflows = createSagaMiddleware();
  const reducer = combineSlices<RootState>({ ...reducers, scanner2: withSnapshot(scanner, scannerReducer) });
  const store = configureStore({
    reducer: withSnapshot(root, reducer),
    // Actions carry callbacks, so the checks for plain values don't apply.
    middleware: () => new Tuple(workflows),
  });
  const persistor = persistStore(store);
  workflows.run(rootSaga);
  return { store, persistor };
}
