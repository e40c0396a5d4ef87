import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, type Journeys } from '../playPhone';

const ACTIVATE = en['app.voucher.activate.button'];

export const questions: Journeys = ({ platform, test }) => {
  test('a question that comes while the user is elsewhere waits for them', async ({ startSignedIn, sandbox }) => {
    const { press, open, putAway, find, pass, pressBack, questions: asked } = await startSignedIn();
    await press('Rewards_tap', 'Coupons', 'A cinnamon bun, on the house, 60 Coins');
    const release = sandbox.hold({ on: 'POST /vouchers/validate/:id', times: 1 });
    await press(ACTIVATE);
    await putAway();
    release();
    await pass(2000);
    await open();
    await pass(500);
    const names = asked.dialog()?.buttons.map(({ name }) => name);
    assert.equal(String(names), `${en['app.commons.navigation.cancel']},${en['app.voucher.activate.confirm']}`);
    if (platform === 'android') {
      await pressBack();
      assert.equal(asked.dialog(), undefined, 'Back should close the question');
      await press(ACTIVATE);
    }
    await press(en['app.voucher.activate.confirm']);
    await find(en['app.redeem.buttons.markAsDone']);
  });

  test('who allows the camera scans at once', async ({ startSignedIn }) => {
    const { press, scan, find } = await startSignedIn({ asksFor: /CAMERA/ });
    await press('Continue');
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
  });

  if (platform === 'android') {
    test('who refuses the camera for good is led to the phone’s settings', async ({ startSignedIn, start }) => {
      const refused = /CAMERA/;
      const { press, pass, find } = await startSignedIn({ asksFor: refused, refused });
      await press('Continue');
      await pass(1000); // the system's question
      await press('Continue');
      await find('Open Settings');
      const later = start({ refused });
      await later.press('Continue');
      await later.find('Open Settings');
    });

    test('a birthday is chosen with the system’s own wheels', async ({ startSignedIn, sandbox }) => {
      const user = sandbox.state.users.find(({ id }) => id === demoUser.id)!;
      user.date_of_birth = null;
      const { open, press, find } = await startSignedIn();
      await open({ link: 'gettobrin://settings' });
      await press('Profile information', 'Select your birthday', 'OK', 'Update profile information', 'Yes');
      await find(en['app.settings.info.success']);
      assert.ok(user.date_of_birth);
    });
  }
};
