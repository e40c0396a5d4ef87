import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import type { Phone } from '../native/answers';
import type { Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';

const MAYBE = en['app.form.error.transactionUnconfirmed'];

const REDEEM = en['app.moneyVoucher.redeemVoucher'];
const AMOUNT = 'OrganizationDonation_txtInput_donationAmount';

async function give({ press, write }: RunningApp) {
  await press('Rewards_tap', 'donate', 'Clean Coast');
  await write(AMOUNT, '5');
  await press('OrganizationDonation_btn_donate', 'Continue');
}

async function buyPesto({ open, press }: RunningApp) {
  await open({ link: 'gettobrin://coupon?id=pesto' });
  await press('Activate voucher', 'ACTIVATE');
}

async function handReceiptIn({ press, find, pass }: RunningApp) {
  const redeem = en['app.cashback.addReceiptRedeem'];
  await press('Rewards_tap', 'Cashback', 'Add to list, Money back on rye crispbread', redeem, redeem);
  await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
  await find('Happy with the receipt?');
  await pass(2000); // a quicker press would belong to the last one
  await press('Continue');
}

/** When what got lost last has left, or so much later. Time jumps on the phone, but not in the service. */
function lastLeft({ stores }: Phone, later = 0) {
  const all = Object.values<{ firstSentAt: number }>(JSON.parse(stores.device!['api/unsettled']!));
  return new Date(Math.max(...all.map(({ firstSentAt }) => firstSentAt)) + later).toISOString();
}

export const payments: Journeys = ({ platform, test }) => {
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
    sandbox.steer.endDisturbances();
    gifts().at(-1)!.date = lastLeft(phone);

    // The app looks for it whenever it comes to the front, and this time the user leaves before it has found it.
    await first.putAway();
    await first.open();
    await first.pass(5000);
    await first.putAway();
    await first.pass(60_000);
    await first.find('Donation, 5 SEK');
    assert.equal(first.query(MAYBE), undefined, 'The form should not doubt any more');
    assert.equal(first.query(AMOUNT)?.props.text, '', 'Nobody should pay again by mistake');

    const second = start();
    await give(second);
    await second.find('Thank you for your donation!');
    assert.equal(gifts().length, before + 1);
  });

  test('a coupon whose buyer ends the app before its code is bought anew only once that was seen', async ({
    startSignedIn,
    start,
    sandbox: { state },
    phone,
  }) => {
    const before = state.redeems.length;
    let app = await startSignedIn();
    async function buyAndEnd() {
      app.network.turn({ hangs: /vouchers\/redeem$/ });
      await buyPesto(app);
      await app.pass(1000);
      state.redeems.at(-1)!.date = lastLeft(phone, 60_000);
      app = start();
      app.network.turn({});
      await app.find(en['app.form.error.unconfirmedLastTime']);
    }
    await buyAndEnd();
    await app.open({ link: 'gettobrin://history' });
    await app.pass(5000);
    await buyPesto(app);
    await app.find('Mark coupon as used');
    assert.equal(state.redeems.length, before + 1);

    await buyAndEnd();
    await app.press('Rewards_tap', 'Coupons');
    await app.pass(2000);
    await app.open({ link: `gettobrin://redeemed-coupon?id=${state.redeems.at(-1)!.id}` });
    await app.find('Mark coupon as used');
    await buyPesto(app);
    await app.find('Mark coupon as used');
    assert.equal(state.redeems.length, before + 3);
  });

  test('who follows a push while paying goes back to the receipt, not to a filled form', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    app.network.turn({ hangs: /simple/ });
    await give(app);
    await app.open({ push: { uri: 'gettobrin://coupon?id=bun' } });
    await app.find('A cinnamon bun, on the house');
    app.network.turn({});
    await app.find('Donation, 5 SEK');
    await app.press('Close', 'Previous');
    await app.find('Thank you for your donation!');
  });

  test('who follows a push while buying a coupon goes back to its code, not to the button', async (simulated) => {
    const app = await simulated.startSignedIn();
    app.network.turn({ hangs: /vouchers\/redeem$/ });
    await buyPesto(app);
    await app.open({ push: { uri: 'gettobrin://donate-money?email=x' } });
    await app.find('Clean Coast');
    app.network.turn({});
    await app.find('Your voucher is now active for 15 minutes.');
    await app.press('Close', 'Previous');
    await app.find('Mark coupon as used');
  });

  test('nobody finds a button to exchange Coins again that have become money', async ({
    startSignedIn,
    sandbox: { state, steer },
    phone,
  }) => {
    const app = await startSignedIn();
    const exchange = async () => {
      await app.open({ link: 'gettobrin://money-vouchers' });
      await app.press('1 SEK, 100 Coins', REDEEM, 'Confirm');
    };
    const followPush = async () => {
      await app.open({ push: { uri: 'gettobrin://donate-money?email=x' } });
      await app.find('Clean Coast');
    };
    const expectLedBack = async () => {
      await app.find('Turn Coins into money');
      assert.equal(app.query(REDEEM), undefined);
    };
    app.network.turn({ hangs: /vouchers\/redeem$/ });
    await exchange();
    await followPush();
    app.network.turn({});
    await app.find('1 SEK added to your Tobrin account.');
    await app.press('Close', 'Previous');
    await expectLedBack();

    for (const hasLeft of [true, false]) {
      for (const on of ['POST /vouchers/redeem', 'GET /users/history'])
        steer.disturb({ on, drop: true, afterwards: true });
      await exchange();
      if (hasLeft) await followPush();
      await app.find(MAYBE);
      steer.endDisturbances();
      state.history.at(-1)!.date = lastLeft(phone);
      await app.pass(60_000);
      if (hasLeft) await app.press('Close', 'Previous');
      await expectLedBack();
    }
  });

  test('who looks at another charity while a donation is sent stays there', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    app.network.turn({ hangs: /simple/ });
    await give(app);
    await app.open({ push: { uri: 'gettobrin://donate-money?email=x' } });
    await app.press('Old Woods Trust');
    await app.find('old-woods.example.org');
    app.network.turn({});
    await app.find('Donation, 5 SEK');
    await app.pass(1000);
    assert.ok(app.query('old-woods.example.org'));
  });

  test('who has left a payment that got lost goes back to an empty form once it is found', async ({
    startSignedIn,
    sandbox: { state, steer },
    phone,
  }) => {
    const app = await startSignedIn();
    for (const on of ['POST /transactions/simple', 'GET /users/history']) {
      steer.disturb({ on, drop: true, afterwards: true });
    }
    await give(app);
    await app.open({ push: { uri: 'gettobrin://coupon?id=bun' } });
    await app.find(MAYBE);
    steer.endDisturbances();
    state.history.at(-1)!.date = lastLeft(phone);
    await app.pass(60_000);
    await app.find('Donation, 5 SEK');
    await app.press('Close', 'Previous');
    assert.equal((await app.find(AMOUNT)).props.text, '');
  });

  test('who ends the app while a shop’s receipt is on its way hears that it has arrived', async ({
    startSignedIn,
    start,
    sandbox: { state },
    phone,
  }) => {
    const first = await startSignedIn();
    first.network.turn({ hangs: /receipts\/redeem$/ });
    await handReceiptIn(first);
    await first.pass(1000);
    state.receipts.at(-1)!.date = lastLeft(phone);
    const before = state.receipts.length;

    const second = start();
    second.network.turn({});
    await second.find(en['app.cashback.cashOnWay']);
    assert.equal(state.receipts.length, before);
  });

  if (platform === 'ios') {
    test('whoever ends the app before the receipt is in front hears of the payment', async ({
      startSignedIn,
      start,
    }) => {
      const app = await startSignedIn();
      app.network.turn({ hangs: /simple/ });
      await give(app);
      app.appState.turn('inactive'); // a call rings, or the user chooses among the apps
      app.network.turn({});
      await app.pass(1000);
      await start().find(en['app.form.error.unconfirmedLastTime']);
    });
  }
};
