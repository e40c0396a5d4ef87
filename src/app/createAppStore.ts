import { configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { combineSlices } from '#/core/store/combineSlices';
import { reducers, type RootState } from './reducers';
import { rootSaga } from './rootSaga';
import { restoreState, saveChanges } from './snapshot';

/** Makes the one store with what the last run has saved, and starts the background workflows. */
export function createAppStore() {
  const workflows = createSagaMiddleware();
  const reducer = combineSlices<RootState>(reducers);
  const store = configureStore({
    reducer,
    preloadedState: restoreState(reducer(undefined, { type: '@@initial' })),
    // Actions carry callbacks, so the checks for plain values don't apply.
    middleware: () => new Tuple(workflows),
  });
  const persistor = saveChanges(store);
  workflows.run(rootSaga);
  store.dispatch(AppActions.setAppStateLoaded());
  return { store, persistor };
}
