import assert from 'node:assert/strict';
import type { Store } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { SCANNER_NEW_PACKAGE_PHOTO_BACK } from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

type Inside = ReturnType<typeof insideOf> & { store: Store<RootState> };

const BREAD = 'Money back on rye crispbread';
const REDEEM = 'Add receipt and redeem';
const TOO_LARGE = en['app.coupons.receipt.fileSizeError'];
const MEGABYTE = 1024 * 1024;
const DAY = 24 * 60 * 60_000;
const TAKE_PHOTO = en['app.cashback.takePhoto'];

export const files: Journeys = ({ test }) => {
  test('no photo is left on the phone of a user who takes them all day, but the one that they see', async (simulated) => {
    const app = await simulated.startSignedIn();
    const { press, find, query, pass, files, clock } = app;
    const { navigation, store } = insideOf(app) as Inside;
    await press(en['app.commons.camera']);
    for (let taken = 0; taken < 10; taken++) {
      await press(TAKE_PHOTO);
      await pass(5000);
      if (query('Close')) await press('Close');
    }
    assert.equal(files.list().join(), '');

    navigation.navigate(SCANNER_NEW_PACKAGE_PHOTO_BACK, { code: OAT_DRINK.code });
    await press(TAKE_PHOTO);
    await pass(10_000);
    assert.equal(files.list().join(), '');

    await app.open({ link: 'gettobrin://settings' });
    await press('Profile information', 'button-change-image');
    await pass(10_000);
    // It is shown until the service's own is there.
    const { source = '' } = store.getState().user.img;
    const shown = files.list();
    assert.equal(shown.join(), /Image(Picker|Manipulator).+/.exec(source)?.[0] ?? '');

    await press('Rewards_tap', 'Cashback', `Add to list, ${BREAD}`, REDEEM, REDEEM);
    await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
    await find('Happy with the receipt?');
    assert.equal(files.list().length, shown.length + 1);
    // What the packages of the share sheet and the PDF viewer leave.
    const shared = files.write('Download', 'png');
    simulated.phone.files[shared.replace(/Download.+/, `${'0a'.repeat(20)}.pdf`)] = clock.date();
    const next = simulated.start({ date: clock.date() + DAY + 1000 });
    await next.find('Home_tap');
    await next.pass(10_000);
    assert.equal(next.files.list().join(), '');
  });

  test('a receipt’s document can be too large, and a photo of the library becomes smaller', async (simulated) => {
    const { press, find, query, pass, files } = await simulated.startSignedIn();
    const { pickedFile } = simulated.phone;
    await press('Rewards_tap', 'Cashback', `Add to list, ${BREAD}`, REDEEM, REDEEM);
    pickedFile.size = 11 * MEGABYTE;
    await press(en['app.cashback.addReceiptFlow.chooseFiles']);
    await find(TOO_LARGE);
    pickedFile.size = 0;
    await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
    await pass(2000);
    assert.ok(query(TOO_LARGE));
    pickedFile.size = 12 * MEGABYTE;
    await press(en['app.cashback.addReceiptFlow.chooseLibrary']);
    await find('Happy with the receipt?');
    await pass(2000); // a quicker press would belong to the last one
    await press('Continue');
    await find(en['app.cashback.cashOnWay']);
    assert.equal(files.list().join(), '');
  });
};
