import { renderHook } from '@testing-library/react-native';
import { inStore } from '#test/renderIn';
import { makeStore } from '#test/makeStore';
import { setTimeZone } from '#test/setTimeZone';
import { useDayLabel } from './useDayLabel';

const home = process.env.TZ;
afterEach(() => {
  setTimeZone(home);
  jest.useRealTimers();
});

test.each([
  ['Europe/Stockholm', '2027-03-02T10:00Z', '2027-03-05T23:30:00Z', 'Friday, Mar 5'],
  ['Europe/Stockholm', '2027-03-05T10:00Z', '2027-03-05T23:30:00Z', 'Today'],
  ['Europe/Stockholm', '2027-03-04T23:30Z', '2027-03-05T20:00:00Z', 'Today'],
  ['Europe/Stockholm', '2027-03-05T23:10Z', '2027-03-05T23:30:00Z', 'Today'],
  ['America/Los_Angeles', '2027-03-02T18:00Z', '2027-03-06T03:00:00Z', 'Friday, Mar 5'],
  ['America/Los_Angeles', '2027-03-05T18:00Z', '2027-03-06T03:00:00Z', 'Today'],
])('in %s at %s a chest that expires at %s has its last day on %s', (zone, now, expiry, label) => {
  setTimeZone(zone);
  jest.useFakeTimers({ now: Date.parse(now) });
  const { result } = renderHook(useDayLabel, inStore(makeStore()));
  expect(result.current(expiry)).toBe(label);
});

test.each([
  ['2027-03-04T23:10Z', '2027-03-04T22:50:00Z', 'Yesterday'],
  ['2027-03-05T00:10Z', '2027-03-04T23:10:00Z', 'Today'],
])('at %s in Stockholm a mission that was done at %s was done %s', (now, done, label) => {
  setTimeZone('Europe/Stockholm');
  jest.useFakeTimers({ now: Date.parse(now) });
  const { result } = renderHook(useDayLabel, inStore(makeStore()));
  expect(result.current(done)).toBe(label);
});

test('a date that can’t be read has no name', () => {
  const { result } = renderHook(useDayLabel, inStore(makeStore()));
  expect(result.current('0000-00-00 00:00:00')).toBeUndefined();
});
