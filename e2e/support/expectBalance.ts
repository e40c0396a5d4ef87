import { expect, type Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { readSnapshot } from './readSnapshot';

/** The phone's balance is that of the ledger. */
export async function expectBalance(page: Page, { state }: RunningSandbox, user = demoUser) {
  const { cash, points, co2 } = balanceOf(state, user);
  await expect
    .poll(async () => (await readSnapshot(page)).balance)
    .toMatchObject({ accountId: user.id, cash, points, co2 });
}
