import assert from 'node:assert/strict';
import { mock } from 'node:test';
import en from '#/i18n/catalogs/en';
import { newEntry } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { textOf } from '../layout/touch';
import type { Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';

const MINUTE = 60_000;
const year = new Date().getFullYear();
const eve = new Date(year, 11, 31, 23, 50).getTime();

const isWritten = ({ views }: RunningApp, end: string) => views.all().some((view) => textOf(view).endsWith(end));

export const newYear: Journeys = ({ test }) => {
  test('screens that stay open live through New Year', async ({ sandbox: { state }, startSignedIn, start }) => {
    const setServiceClock = (now: number) => mock.timers.setTime(now);
    async function passMidnight({ pass, clock }: RunningApp) {
      await pass(eve + 9 * MINUTE - clock.date());
      setServiceClock(eve + 11 * MINUTE);
      await pass(2 * MINUTE);
    }
    mock.timers.enable({ apis: ['Date'], now: eve });
    try {
      const bought = { lottery_name: 'Santa’s lottery', date: new Date(eve).toISOString() };
      state.history.push(newEntry(demoUser.id, 'lottery', bought));
      const lost = state.lotteries.find(({ stage }) => stage === 'Lost')!;
      lost.closedAt = new Date(year, 11, 24, 12).toISOString();

      const first = await startSignedIn({ date: eve });
      await first.press('Profile_tap', 'history_btn');
      await first.find(bought.lottery_name);
      await passMidnight(first);
      await first.find(String(year + 1));
      assert.equal(first.query(bought.lottery_name), undefined);
      await first.putAway();

      setServiceClock(eve);
      const second = start({ date: eve });
      await second.press('Journey_tap', en['app.missionsTab.historyButton']);
      await second.find(lost.name);
      assert.ok(isWritten(second, '– Dec 24'));
      await passMidnight(second);
      assert.ok(isWritten(second, `– Dec 24, ${year}`));
    } finally {
      mock.timers.reset();
    }
  });
};
