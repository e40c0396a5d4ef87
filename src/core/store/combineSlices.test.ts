import type { Reducer } from '@reduxjs/toolkit';
import { combineSlices } from './combineSlices';
import { sliceReducer } from './sliceReducer';

const counting = (...types: string[]) =>
  sliceReducer(0, Object.fromEntries(types.map((type) => [type, (count: number) => count + 1])));
const countsAll: Reducer<number> = (count = 0) => count + 1;

const reducer = combineSlices({ scans: counting('scan', 'both'), drops: counting('both'), all: countsAll });

test.each([
  ['no state yet', undefined, 'other', { scans: 0, drops: 0, all: 1 }],
  ['a state that lacks a slice', { scans: 5, all: 1 }, '@@redux/INIT', { scans: 5, drops: 0, all: 2 }],
  ["one slice's action", { scans: 0, drops: 0, all: 0 }, 'scan', { scans: 1, drops: 0, all: 1 }],
  ['an action of two slices', { scans: 0, drops: 0, all: 0 }, 'both', { scans: 1, drops: 1, all: 1 }],
])('every slice that is concerned is reached: %s', (_case, state, type, expected) => {
  expect(reducer(state as never, { type })).toEqual(expected);
});
