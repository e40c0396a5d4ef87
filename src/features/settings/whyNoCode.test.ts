import { formatMessage } from '#/i18n/messages';
import { whyNoCode } from './whyNoCode';

const NOW = Date.parse('2026-03-01T12:02:00.000Z');
const NUMBER = '46701234567';

beforeAll(() => jest.useFakeTimers({ now: NOW }));
afterAll(() => jest.useRealTimers());

test.each([
  ['no request so far', NUMBER, null, undefined],
  ['a request exactly two minutes ago', NUMBER, NOW - 120_000, 'Please wait'],
  ['a request two minutes and a millisecond ago', NUMBER, NOW - 120_001, undefined],
  ['a time that was saved as a text', NUMBER, '2026-03-01T12:01:00.000Z', 'Please wait'],
  ['a request in the future', NUMBER, NOW + 1, undefined],
  ['13 digits', '4670123456789', null, undefined],
  ['14 digits', '46701234567890', null, 'Too long'],
  ['13 digits and the zero that is not dialled', '49015123456789', null, undefined],
  ['the calling code twice', '44447712345678', null, undefined],
  ['4 national digits', '467012', null, 'Too short'],
  ['5 national digits', '4670123', null, undefined],
])('%s', (_case, phone, lastRequest, begin) => {
  const objection = whyNoCode(phone, lastRequest);
  expect(objection && formatMessage(objection)).toEqual(begin && expect.stringMatching(`^${begin}`));
});
