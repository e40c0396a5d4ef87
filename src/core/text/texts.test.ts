import { capitalizeFirstLetter } from './capitalizeFirstLetter';
import { cleanJSONFromSpecialSymbols } from './cleanJSONFromSpecialSymbols';
import { createChunks } from '../data/createChunks';
import { createUUID } from './createUUID';
import { flattenObject } from '../data/flattenObject';
import { hasPunctuation } from './hasPunctuation';
import { makeValidUrl } from '../links/makeValidUrl';
import { nameInSentence } from './nameInSentence';
import { truncateString } from './truncateString';

test('ids are UUIDs of version 4, and no two are the same', () => {
  const ids = Array.from({ length: 1000 }, createUUID);
  expect(new Set(ids).size).toBe(1000);
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
});

test('cuts long texts', () => {
  expect(truncateString('a'.repeat(30), 25)).toBe(`${'a'.repeat(22)}...`);
  expect(truncateString('abcd', 3)).toBe('abc...');
  expect(truncateString('exactly 10')).toBe('exactly 10');
  expect(createChunks('abcde', 2)).toEqual(['ab', 'cd', 'e']);
  expect([createChunks('', 2), createChunks(undefined, 2)]).toEqual([[], []]);
});

test('a stranger’s name is a short part of a sentence, and any other as it was', () => {
  expect(nameInSentence('Your account\n\n\tis\u0085locked. ')).toBe('Your account is locked.');
  expect(nameInSentence('Call 0900-123 '.repeat(20))).toHaveLength(50);
  expect(['Åsa 👨‍👩‍👧', 'عائلة', undefined].map(nameInSentence)).toEqual(['Åsa 👨‍👩‍👧', 'عائلة', '']);
});

test('cleans stored JSON of control characters and Latin-1 letters only', () => {
  expect(cleanJSONFromSpecialSymbols('\u0000{"a":\t"å1ł"}\u007f\r\n')).toBe('{"a":\t"1ł"}\r\n');
  expect(cleanJSONFromSpecialSymbols(null)).toBeNull();
});

test('flattens a record, later fields win', () => {
  const record = { id: 1, user: { id: 2, tags: ['x'] }, at: null, ok: false };
  expect(flattenObject(record)).toEqual({ id: 2, 0: 'x', ok: false });
});

test('small helpers', () => {
  expect([capitalizeFirstLetter('åsa'), capitalizeFirstLetter(''), capitalizeFirstLetter(null)]).toEqual([
    'Åsa',
    '',
    null,
  ]);
  expect(['a.se', 'http://a.se'].map((url) => makeValidUrl(url, true))).toEqual(['https://a.se', 'http://a.se']);
});

test('punctuation is the 855 signs of Unicode 16', () => {
  const signs = Array.from({ length: 0x20000 }, (_, point) => String.fromCodePoint(point)).filter(hasPunctuation);
  expect(signs).toHaveLength(855);
  expect(signs.join('')).toMatch(/^\p{P}+$/u);
});
