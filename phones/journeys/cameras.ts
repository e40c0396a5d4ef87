import assert from 'node:assert/strict';
import {
  APP,
  BALANCE,
  CONFIRM_SCAN,
  RECEIPT_FORM_PHOTO,
  SCANNER,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
  SCANNER_INIT,
  SCANNER_NEW_PACKAGE_PHOTO,
  SCANNER_NEW_PACKAGE_PHOTO_BACK,
  STATION_REPORT_TAKE_PHOTO,
} from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';
import { insideOf } from '../tour';

const WIFI = { type: 'qr', data: 'WIFI:S:home;T:WPA;P:S3CRET;;' };
const BARCODE = { type: 'ean13', data: OAT_DRINK.code };

/** A camera has started by then, and a card with a package is still there. */
const SHORT_WHILE = 2000;

/** What the scanner's tab shows its camera on. Others have that of the photos. */
const SCREENS = [
  SCANNER_INIT,
  CONFIRM_SCAN,
  SCANNER_NEW_PACKAGE_PHOTO,
  SCANNER_NEW_PACKAGE_PHOTO_BACK,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
  STATION_REPORT_TAKE_PHOTO,
];

export const cameras: Journeys = ({ test }) => {
  test('a camera runs, whichever was there before it', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    const { navigation } = insideOf(app);
    async function expectPicture(road: string) {
      await app.pass(SHORT_WHILE);
      assert.ok(app.cameras.isRunning(), `Black: ${road}`);
    }
    async function show(...names: string[]) {
      const routes = names.map((name) => ({ name, params: { code: OAT_DRINK.code } }));
      navigation.resetRoot({ routes: [{ name: APP, state: { routes: [{ name: SCANNER, state: { routes } }] } }] });
      await expectPicture(names.join(' > '));
    }
    for (const [index, below] of SCREENS.entries()) {
      await show(below);
      for (const above of SCREENS.slice(index + 1)) {
        await show(below, above);
        await show(below);
      }
    }

    await show(SCANNER_INIT);
    navigation.navigate(APP, { screen: BALANCE, params: { screen: RECEIPT_FORM_PHOTO } });
    await expectPicture('the receipt after the scanner');
    await app.press('Scanner_tap');
    await expectPicture('the scanner after the receipt');
  });

  test('a press on the shutter takes a photo, also before the camera runs', async ({ startSignedIn }) => {
    const app = await startSignedIn();
    insideOf(app).navigation.navigate(SCANNER_NEW_PACKAGE_PHOTO_BACK, { code: OAT_DRINK.code });
    await app.press(en['app.cashback.takePhoto']);
    await app.pass(SHORT_WHILE);
    assert.ok(app.requests.includes(`PATCH /api/packages/image/${OAT_DRINK.code}/back`));
  });

  test('the display stays on while the scanner is in front, and not for longer', async ({ startSignedIn }) => {
    const { press, pass, putAway, cameras } = await startSignedIn();
    await pass(SHORT_WHILE);
    assert.equal(cameras.isAwake(), true);
    await press('Home_tap');
    assert.equal(cameras.isAwake(), false);
    await press('Scanner_tap');
    assert.equal(cameras.isAwake(), true);
    await putAway();
    assert.equal(cameras.isAwake(), false);
  });

  test('a QR code that is refused hides no barcode', async ({ startSignedIn }) => {
    const { press, find, cameras } = await startSignedIn();
    cameras.hold(WIFI);
    await press('Close');
    cameras.hold(WIFI, BARCODE);
    await find(OAT_DRINK.name);
  });

  test('of equal packages that are shown one after another each goes into the bag', async ({
    startSignedIn,
    sandbox,
  }) => {
    const { pass, cameras } = await startSignedIn();
    await pass(SHORT_WHILE);
    const { length } = sandbox.state.scans;
    const counts = [];
    for (let shown = 1; shown <= 10; shown++) {
      cameras.hold(BARCODE);
      await pass(4000);
      cameras.hold();
      await pass(1000);
      counts.push(sandbox.state.scans.length - length);
    }
    assert.deepEqual(counts, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  });
};
