import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import type { Journeys } from '../playPhone';
import type { RunningApp } from '../startApp';

const MAYBE = en['app.form.error.transactionUnconfirmed'];

const AMOUNT = 'OrganizationDonation_txtInput_donationAmount';

async function give({ press, write }: RunningApp) {
  await press('Rewards_tap', 'donate', 'Clean Coast');
  await write(AMOUNT, '5');
  await press('OrganizationDonation_btn_donate', 'Continue');
}

export const payments: Journeys = ({ test }) => {
  test('a lost payment moves money once until somebody has read of it', async ({
    startSignedIn,
    start,
    sandbox,
    phone,
  }) => {
    const gifts = () =>
      sandbox.state.history.filter(({ owner, type }) => owner === demoUser.id && type === 'donations');
    const before = gifts().length;
    const first = await startSignedIn();
    for (const on of ['POST /transactions/simple', 'GET /users/history']) {
      sandbox.steer.disturb({ on, drop: true, afterwards: true });
    }
    await give(first);
    await first.find(MAYBE);
    await first.pass(5000);
    sandbox.steer.calm();
    // Time jumps on the phone, but not in the service.
    const [lost] = Object.values<{ since: number }>(JSON.parse(phone.stores.device!['api/unsettled']!));
    gifts().at(-1)!.date = new Date(lost!.since).toISOString();

    // The app looks for it whenever it comes to the front, and this time the user leaves before it has found it.
    await first.putAway();
    await first.open();
    await first.pass(5000);
    await first.putAway();
    await first.pass(60_000);
    await first.find('Donation, 5 SEK');
    assert.equal(first.look(MAYBE), undefined, 'The form should not doubt any more');
    assert.equal(first.look(AMOUNT)?.props.text, '', 'Nobody should pay again by mistake');

    const second = start();
    await give(second);
    await second.find('Thank you for your donation!');
    assert.equal(gifts().length, before + 1);
  });
};
