import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, type Journeys } from '../simulatedPhone';

const ACTIVATE = en['app.voucher.activate.button'];
const PUSHES = en['app.notificationsSettings.fields.pushNotifications.label'];

export const questions: Journeys = ({ platform, test }) => {
  test('a question that comes while the user is elsewhere waits for them', async ({ startSignedIn, sandbox }) => {
    const { press, open, putAway, find, pass, pressBack, dialogs } = await startSignedIn();
    await press('Rewards_tap', 'Coupons', 'A cinnamon bun, on the house, 60 Coins');
    const release = sandbox.hold({ on: 'POST /vouchers/validate/:id', times: 1 });
    await press(ACTIVATE);
    await putAway();
    release();
    await pass(2000);
    await open();
    await pass(500);
    const names = dialogs.inFront()?.buttons.map(({ name }) => name);
    assert.equal(String(names), `${en['app.commons.navigation.cancel']},${en['app.voucher.activate.confirm']}`);
    if (platform === 'android') {
      await pressBack();
      assert.equal(dialogs.inFront(), undefined, 'Back should close the question');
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

  test('pushes stay off for who refuses them, and go on once the phone allows them', async (simulated) => {
    const user = simulated.sandbox.state.users.find(({ id }) => id === demoUser.id)!;
    const refused = /NOTIFICATIONS/;
    const app = await simulated.startSignedIn({ asksFor: refused, refused });
    async function switchOn(answer?: string) {
      await app.press(PUSHES, 'button-submit', 'Yes');
      await app.pass(2000); // the system may ask, too
      if (answer) await app.press(answer);
      const { accessibilityState } = (await app.find(PUSHES)).props;
      return (accessibilityState as { checked: boolean }).checked;
    }
    await app.open({ link: 'gettobrin://settings' });
    await app.press('Notifications');
    assert.equal(await switchOn(), false);
    assert.equal(await switchOn('Cancel'), false);
    assert.equal(await switchOn('Open Settings'), false);
    app.permissions.choose(refused, 'granted');
    assert.equal(await switchOn(), true);
    assert.equal(user.preferences.enable_push, true);
  });

  if (platform === 'ios') {
    test('who is forbidden the camera by a parent is led to the phone’s settings', async ({ startSignedIn }) => {
      const { permissions, putAway, open, find } = await startSignedIn();
      await putAway();
      permissions.choose(/CAMERA/, 'unavailable');
      await open();
      await find('Open Settings');
    });
  }

  if (platform === 'android') {
    test('who refuses the camera for good, and then chooses to be asked every time, is asked again', async ({
      phone,
      startSignedIn,
    }) => {
      const refused = /CAMERA/;
      const { press, pass, putAway, open } = await startSignedIn({ asksFor: refused, refused });
      for (const onwards of ['Continue', 'Continue', 'Open Settings']) {
        await press(onwards);
        await pass(1000); // the system's question
      }
      await putAway();
      phone.asked.clear(); // “Ask every time”
      await open();
      await press('Continue');
      await pass(1000);
      assert.equal(phone.asked.size, 1);
    });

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
