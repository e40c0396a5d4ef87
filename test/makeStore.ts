import { combineReducers, configureStore, Tuple, type Action, type Middleware } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { reducers, type RootState } from '#/app/reducers';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { promisifyAction } from '#/core/store/promisifyAction';
import { runWatchers } from '#/core/workflow/runWatchers';
import type { Watcher } from '#/core/workflow/watch';

type Setup = {
  /** Of the app's workflows only these run. */
  watchers?: Watcher[];
  /** Without it, a workflow that fails fails the test. */
  onFailure?: (failure: unknown) => void;
  middleware?: Middleware;
  preloadedState?: Partial<RootState>;
};

type Creator<Data, Result> = (data: Data, resolve: Resolve<Result>, reject: Reject) => Action;

function rethrow(failure: unknown): never {
  throw failure;
}

/** The app's store, with what a test needs of the rest. */
export function makeStore({ watchers = [], onFailure = rethrow, middleware, preloadedState }: Setup = {}) {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers(reducers),
    preloadedState,
    middleware: () => new Tuple(...(middleware ? [middleware] : []), workflows),
  });
  const task = workflows.run(runWatchers, watchers, onFailure);
  /** Sends a request and gives what its caller is told. */
  const ask = <Data, Result>(creator: Creator<Data, Result>, data: Data) =>
    promisifyAction<Data, Result>((...request) => store.dispatch(creator(...request)))(data);
  /** The same, but tells only whether it was refused. */
  const succeeds = <Data, Result>(creator: Creator<Data, Result>, data: Data) =>
    ask(creator, data).then(
      () => true,
      () => false,
    );
  return { ...store, run: workflows.run, end: () => task.cancel(), ask, succeeds };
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
