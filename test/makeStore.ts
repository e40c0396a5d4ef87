import { combineReducers, configureStore, Tuple, type Action, type Middleware } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { reducers, type RootState } from '#/app/reducers';
import { runWatchers } from '#/core/workflow/runWatchers';
import type { Watcher } from '#/core/workflow/watch';

type Setup = {
  /** Of the app's workflows only these run. One that fails fails the test. */
  watchers?: Watcher[];
  middleware?: Middleware;
  preloadedState?: Partial<RootState>;
};

/** The app's store, with what a test needs of the rest. */
export function makeStore({ watchers = [], middleware, preloadedState }: Setup = {}) {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers(reducers),
    preloadedState,
    middleware: () => new Tuple(...(middleware ? [middleware] : []), workflows),
  });
  workflows.run(runWatchers, watchers, (failure) => {
    throw failure;
  });
  return { ...store, run: workflows.run };
}

/** Keeps what is dispatched: `makeStore({ middleware: record })`. */
export function recordActions() {
  const actions: Action[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as Action);
    return next(action);
  };
  const timesOf = ({ type }: { type: string }) => actions.filter((action) => action.type === type).length;
  return { actions, record, timesOf };
}
