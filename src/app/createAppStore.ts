import { combineReducers, configureStore, Tuple, type Reducer } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { persistReducer, persistStore, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { scannerReducer, UNSAVED_FIELDS, type ScannerState } from '#/features/scanner/scannerSlice';
import { crashReporter } from '#/platform/crashReporter';
import { persistStorageAdapter } from './persistStorageAdapter';
import { reducers, type RootState } from './reducers';
import { rootSaga } from './rootSaga';

type Given<State> = Pick<PersistConfig<State>, 'key' | 'version' | 'whitelist' | 'blacklist'>;

const snapshot = <State>(given: Given<State>): PersistConfig<State> => ({
  storage: persistStorageAdapter,
  stateReconciler: autoMergeLevel2,
  timeout: 0,
  writeFailHandler: (failure) => crashReporter.notify(failure),
  ...given,
});

const root = snapshot<RootState>({
  key: 'root',
  version: 1,
  whitelist: ['appSettings', 'balance', 'user', 'household', 'overlayGamification'],
});

const scanner = snapshot<ScannerState>({ key: 'scanner2', blacklist: UNSAVED_FIELDS });

/** Makes the one store, starts restoring its snapshot, and starts the background workflows. */
export function createAppStore() {
  const workflows = createSagaMiddleware();
  const reducer = combineReducers({ ...reducers, scanner2: persistReducer(scanner, scannerReducer) });
  const store = configureStore({
    reducer: persistReducer(root, reducer as unknown as Reducer<RootState>),
    // Actions carry callbacks, so the checks for plain values don't apply.
    middleware: () => new Tuple(workflows),
  });
  const persistor = persistStore(store);
  workflows.run(rootSaga);
  return { store, persistor };
}
