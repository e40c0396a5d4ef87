import type { Action } from '@reduxjs/toolkit';
import { useDispatch } from 'react-redux';
import type { Reject, Resolve } from './fetchState';
import { promisifyAction } from './promisifyAction';

/** An asynchronous action as a function to await: `await useRequest(StationActions.createStation)(station)`. */
export function useRequest<Data, Result>(creator: (data: Data, resolve: Resolve<Result>, reject: Reject) => Action) {
  const dispatch = useDispatch();
  return promisifyAction<Data, Result>((...request) => dispatch(creator(...request)));
}
