import { allPass } from './allPass';
import { createChunks } from './createChunks';
import { flattenObject } from './flattenObject';
import { getValueFromPath } from './getValueFromPath';
import { pipe } from './pipe';
import { setValueOnPath } from './setValueOnPath';

test.each([
  [{ a: { b: 1 } }, 'a.b', 1],
  [{ a: { b: 1 } }, 'a.c', undefined],
  [{ a: { b: 1 } }, 'x.c', null],
  [{ a: null }, 'a.b', null],
  [[{ currency: 'SEK' }], '0.currency', 'SEK'],
  ['text', 'length', null],
  [{ a: 1 }, undefined, null],
])('%j at "%s" holds %s', (object, path, value) => expect(getValueFromPath(object, path)).toBe(value));

test('writes where every record on the way is there', () => {
  const receipt = { data: { status: {} } };
  expect(setValueOnPath(receipt, 'data.status.status', 'PENDING')).toBe('PENDING');
  expect(setValueOnPath(receipt, 'meta.total', 1)).toBeNull();
  expect(setValueOnPath(receipt, 'id', 7)).toBe(7);
  expect(receipt).toEqual({ data: { status: { status: 'PENDING' } }, id: 7 });
});

test('flattens a record, later fields win', () => {
  const record = { id: 1, user: { id: 2, tags: ['x'] }, at: null, ok: false };
  expect(flattenObject(record)).toEqual({ id: 2, 0: 'x', ok: false });
});

test('cuts into chunks', () => {
  expect(createChunks('abcde', 2)).toEqual(['ab', 'cd', 'e']);
  expect([createChunks('', 2), createChunks(undefined, 2)]).toEqual([[], []]);
});

test('pipes through functions only, and passes unless exactly false', () => {
  expect(
    pipe(
      (x: number) => x + 1,
      5,
      (x: number) => x * 2,
    )(1),
  ).toBe(4);
  expect(allPass(() => undefined)(1)).toBe(true);
  const later = jest.fn();
  expect(allPass(() => false, later)(1)).toBe(false);
  expect(later).not.toHaveBeenCalled();
});
