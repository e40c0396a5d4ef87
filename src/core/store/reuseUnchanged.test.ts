import { combineSlices } from './combineSlices';
import { reuseUnchanged } from './reuseUnchanged';
import { on, sliceReducer } from './sliceReducer';

const oats = { id: 'oats', price: { cash: 2 }, tags: ['new'] };
const rye = { id: 'rye', price: { cash: 3 }, tags: [] };
const again = <Value>(value: Value) => JSON.parse(JSON.stringify(value)) as Value;

test.each<[string, object[]]>([
  ['the same', [oats, rye]],
  ['others before them', [{ id: 'milk' }, oats, rye]],
  ['another order', [rye, oats]],
  ['fewer', [rye]],
])('items are the same objects in a list that brings %s', (_case, list) => {
  const after = reuseUnchanged<object[]>([oats, rye], again(list));
  expect(after).toEqual(list);
  for (const item of [oats, rye]) if (list.includes(item)) expect(after).toContain(item);
});

test.each<[string, object, object]>([
  ['a field', { id: 1, price: { cash: 2 } }, { id: 1, price: { cash: 3 } }],
  ['a field that has come', { id: 1 }, { id: 1, name: undefined }],
  ['a field that has gone', { id: 1, name: undefined }, { id: 1 }],
  ['a list that is shorter', { id: 1, tags: ['a', 'b'] }, { id: 1, tags: ['a'] }],
  ['a list in place of a record', { id: 1, tags: {} }, { id: 1, tags: [] }],
  ['a date', { id: 1, at: new Date(1) }, { id: 1, at: new Date(2) }],
  ['a map', { id: 1, all: new Map([[1, 1]]) }, { id: 1, all: new Map([[1, 2]]) }],
])('an item is new that differs in %s', (_case, before, after) => {
  expect(reuseUnchanged([before], [after])[0]).toStrictEqual(after);
});

describe('in a store', () => {
  const type = 'GET_CHALLENGES_SUCCESS';
  const answer = (...list: object[]) => ({ type, list: again(list) });
  const reduce = combineSlices({
    challenges: sliceReducer(
      { feed: { data: [] as object[] } },
      on(Object.assign(answer, { type }), (state, { list }) => {
        state.feed.data = list;
      }),
    ),
  });
  const first = reduce(undefined, answer(oats, rye));
  const second = reduce(first, answer(oats, { ...rye, price: { cash: 4 } }));
  const [before, after] = [first, second].map(({ challenges }) => challenges.feed.data);

  test('what an answer brings again is there already, and its list tells that it has come', () => {
    expect(after![0]).toBe(before![0]);
    expect(after![1]).toEqual({ ...rye, price: { cash: 4 } });
    expect(reduce(first, answer(oats, rye)).challenges.feed.data).not.toBe(before);
  });

  test('what an answer brings stays frozen for developers', () => expect(() => after!.push(oats)).toThrow());
});
