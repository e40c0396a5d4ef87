import { combineReducers, configureStore, Tuple, type Reducer } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { persistReducer, persistStore, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashReporter } from '#/platform/crashReporter';
import { persistStorageAdapter } from './persistStorageAdapter';
import { reducers, type RootState } from './reducers';
import { rootSaga } from './rootSaga';

const snapshot: PersistConfig<RootState> = {
  key: 'root',
  version: 1,
  storage: persistStorageAdapter,
  whitelist: ['appSettings', 'balance', 'user', 'household', 'overlayGamification'],
  stateReconciler: autoMergeLevel2,
  timeout: 0,
  writeFailHandler: (failure) => crashReporter.notify(failure),
};

/** Makes the one store, starts restoring its snapshot, and starts the background workflows. */
export function createAppStore() {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: persistReducer(snapshot, combineReducers(reducers) as unknown as Reducer<RootState>),
    // Actions carry callbacks, so the checks for plain values don't apply.
    middleware: () => new Tuple(workflows),
  });
  const persistor = persistStore(store);
  workflows.run(rootSaga);
  return { store, persistor };
}
