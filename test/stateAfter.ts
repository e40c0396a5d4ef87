import { combineReducers, type Action } from '@reduxjs/toolkit';
import { reducers, type RootState } from '#/app/reducers';

const reducer = combineReducers(reducers);

/** The state that these actions make of another one. No workflow runs. */
export const reduceFrom = (state: RootState, ...actions: Action[]): RootState => actions.reduce(reducer, state);

export const stateAfter = (...actions: Action[]) => reduceFrom(reducer(undefined, { type: 'start' }), ...actions);

/** What a success action carries after an answer that differs from the last one. */
export const changedResult = <Data>(data: Data) => ({ data, etag: 'new', isChanged: true });

/** The failure of a request that the service has refused with this body. */
export const refusedWith = (body: object) => Object.assign(new Error('Bad Request'), { response: { body } });
