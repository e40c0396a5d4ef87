import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import type { Journeys } from '../playPhone';

const BREAD = 'Money back on rye crispbread';
const REDEEM = 'Add receipt and redeem';
const TOO_LARGE = en['app.coupons.receipt.fileSizeError'];
const MEGABYTE = 1024 * 1024;

export const files: Journeys = ({ test }) => {
  test('a receipt’s picture comes from the library, once one is chosen that isn’t too large', async (played) => {
    const { press, find, look, pass } = await played.startSignedIn();
    const { picks } = played.phone;
    await press('Rewards_tap', 'Cashback', `Add to list, ${BREAD}`, REDEEM, REDEEM);
    picks.size = 11 * MEGABYTE;
    await press(en['app.cashback.addReceiptFlow.chooseFiles']);
    await find(TOO_LARGE);
    picks.size = 0;
    await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
    await pass(2000);
    assert.ok(look(TOO_LARGE));
    picks.size = MEGABYTE;
    await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
    await find('Happy with the receipt?');
    await pass(2000); // a quicker press would belong to the last one
    await press('Continue');
    await find(en['app.cashback.cashOnWay']);
  });
};
