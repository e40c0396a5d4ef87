import { capitalizeFirstLetter } from './capitalizeFirstLetter';
import { cleanJSONFromSpecialSymbols } from './cleanJSONFromSpecialSymbols';
import { createUUID } from './createUUID';
import { hasPunctuation } from './hasPunctuation';
import { nameInSentence } from './nameInSentence';
import { truncateString } from './truncateString';
import { trimCopied } from './trimCopied';

test('ids are UUIDs of version 4, and no two are the same', () => {
  const ids = Array.from({ length: 1000 }, createUUID);
  expect(new Set(ids).size).toBe(1000);
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
});

test('cuts long texts', () => {
  expect(truncateString('a'.repeat(30), 25)).toBe(`${'a'.repeat(22)}...`);
  expect(truncateString('abcd', 3)).toBe('abc...');
  expect(truncateString('exactly 10')).toBe('exactly 10');
});

test('a stranger’s name is a short part of a sentence, and any other as it was', () => {
  expect(nameInSentence('Your account\n\n\tis\u0085locked. ')).toBe('Your account is locked.');
  expect(nameInSentence('Call 0900-123 '.repeat(20))).toHaveLength(65);
  expect(nameInSentence('\u202eAnna\u2066')).toBe('Anna');
  expect(nameInSentence('\u200b\u3164 ')).toBe('');
  expect(nameInSentence(`A${'\u0301'.repeat(9)}nna`)).toHaveLength(10);
  const asTheyAre = ['Åsa 👨‍👩‍👧', 'عائلة\u200f', 'می\u200cرود', 'ශ්\u200dරී'];
  expect(asTheyAre.map(nameInSentence)).toEqual(asTheyAre);
  expect(nameInSentence(undefined)).toBe('');
});

test('an address that was copied is taken without what came along', () => {
  expect(trimCopied('\u200fanna@\u200bexample.com ')).toBe('anna@example.com');
  expect(trimCopied('Anna anna@example.com')).toBe('Anna anna@example.com');
});

test('cleans stored JSON of control characters and Latin-1 letters only', () => {
  expect(cleanJSONFromSpecialSymbols('\u0000{"a":\t"å1ł"}\u007f\r\n')).toBe('{"a":\t"1ł"}\r\n');
  expect(cleanJSONFromSpecialSymbols(null)).toBeNull();
});

test('a first letter is made a capital, if there is one', () => {
  expect([capitalizeFirstLetter('åsa'), capitalizeFirstLetter(''), capitalizeFirstLetter(null)]).toEqual([
    'Åsa',
    '',
    null,
  ]);
});

test('punctuation is the 855 signs of Unicode 16', () => {
  const signs = Array.from({ length: 0x20000 }, (_, point) => String.fromCodePoint(point)).filter(hasPunctuation);
  expect(signs).toHaveLength(855);
  expect(signs.join('')).toMatch(/^\p{P}+$/u);
});
