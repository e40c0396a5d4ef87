import { getValueFromPath } from './getValueFromPath';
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
