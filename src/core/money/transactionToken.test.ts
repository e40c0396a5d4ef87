import { createHmac } from 'node:crypto';
import { createSandbox } from '#sandbox/sandbox';
import { readSigned } from '#sandbox/signedText';
import { AppConfig } from '../config/AppConfig';
import { ExchangeCurrencyHelper } from './ExchangeCurrencyHelper';
import { decode, encode, getSigningKey } from './transactionToken';

const KEY = 'sécret%$&';
const transaction = { source: { balance_id: 1 }, target: { name: 'Åsa 🥤 >>>???' }, value: { cash: 12.5, points: 0 } };

test('signs with HMAC-SHA-256, as any other implementation checks it', () => {
  const [header, payload, signature] = encode(transaction, KEY).split('.');
  expect(Buffer.from(header!, 'base64url').toString()).toBe('{"alg":"HS256","typ":"JWT"}');
  expect(Buffer.from(payload!, 'base64url').toString()).toBe(JSON.stringify(transaction));
  expect(payload).toMatch(/^[\w-]+$/);
  expect(signature).toBe(createHmac('sha256', KEY).update(`${header}.${payload}`).digest('base64url'));
});

test('signs no payment whose amount got lost', () => {
  const cash = ExchangeCurrencyHelper.moneyToBaseCurrency('100', undefined);
  expect(() => encode({ ...transaction, value: { cash, points: 0 } }, KEY)).toThrow('cash');
  expect(() => encode({ value: { cash: 1 / 0 } }, KEY)).toThrow('cash');
});

test('signs nothing with an empty key', () => {
  expect(() => encode(transaction, '')).toThrow('no key');
});

test('without any setting the sandbox takes what the app signs', () => {
  expect(readSigned(encode(transaction, getSigningKey({})), createSandbox().signingKey)).toEqual(transaction);
});

test('reads what the server sends', () => {
  const { header, payload } = decode(encode({ ...transaction, status: 'FAIL' }, KEY));
  expect(header).toEqual({ alg: 'HS256', typ: 'JWT' });
  expect(payload).toEqual({ ...transaction, status: 'FAIL' });
});

test.each(['', 'text', 'a.b.c', '!.!', `${btoa('null')}.${btoa('7')}`, undefined, null])(
  '%j holds nothing',
  (token) => {
    expect(decode(token)).toEqual({ header: null, payload: null });
  },
);

test('a market without a key of its own signs with that of the build', () => {
  expect(getSigningKey({ client_secret: 'own' })).toBe('own');
  expect(getSigningKey({ client_secret: '' })).toBe(AppConfig.CLIENT_SECRET);
});
