import { noteServiceTime } from '#/core/time/serviceClock';
import { HouseholdActions } from '#/features/household/householdSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { openHouseholdInvitation } from './openInvitation';

const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60_000).toISOString();

test.each([
  ['late', 3, 1, 0],
  ['early', -3, -1, 1],
])('a phone whose clock is days %s goes by the service’s day', (_clock, today, lastDay, timesOpened) => {
  noteServiceTime(inDays(today), Date.now());
  const { record, timesOf } = recordActions();
  const link = { text: 'group', params: { code: 'AB12', expired_at: inDays(lastDay) } };
  makeStore({ middleware: record }).run(openHouseholdInvitation, link).cancel();
  expect(timesOf(HouseholdActions.getInviteDetails)).toBe(timesOpened);
});
