import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import { OAT_DRINK, signIn, type Journeys } from '../simulatedPhone';

export const mainRoad: Journeys = ({ platform, test }) => {
  test('a package gets from the camera into the bag, and stays there when the system ends the app', async (simulated) => {
    const first = simulated.start();
    await first.press('Continue');
    await first.find('BTN_LOGIN');
    assert.equal(first.worklets.isAwake(), false, 'The first screens should not need the animation library');
    await first.press('BTN_LOGIN');
    await signIn(first);
    await first.scan(OAT_DRINK.code);
    await first.find(OAT_DRINK.name);
    await first.putAway();
    await simulated.start().find('Your bag, 1');
  });

  test('a drop-off whose answer breaks off is paid once', async ({ startSignedIn, sandbox }) => {
    const dropOffs = () => sandbox.state.history.filter(({ owner, receipt_id }) => owner === demoUser.id && receipt_id);
    const before = dropOffs().length;
    const { scan, press, cutAnswerFrom, find, query } = await startSignedIn();
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('scanner_button_doneScanning');
    cutAnswerFrom('/api/scans/recycle');
    await press('Continue');
    await find('Your Rewards');
    assert.equal(dropOffs().length, before + 1);
    assert.equal(query(en['app.app.maintenancePopup.text']), undefined, 'Nothing has failed that the user should know');
  });

  test('a drop-off that a cellar cuts off has its receipt upstairs', async ({ startSignedIn }) => {
    const { scan, press, find, query, pass, network } = await startSignedIn();
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('scanner_button_doneScanning');
    network.turn({ hangs: /scans\/(recycle|pre)$/ });
    await press('Continue');
    await pass(1000);
    network.turn({ isOff: true });
    await find(en['app.form.error.unconfirmed']);
    await pass(60_000);
    network.turn({});
    await find('Your Rewards');
    await pass(1000);
    assert.equal(query('Continue'), undefined);
  });

  test('a drop-off whose answer hangs has its receipt all the same', async ({ startSignedIn }) => {
    const { scan, press, find, pass, network } = await startSignedIn();
    await scan(OAT_DRINK.code);
    await find(OAT_DRINK.name);
    await press('scanner_button_doneScanning');
    network.turn({ hangs: /recycle$/ });
    await press('Continue');
    await pass(10_000);
    await find('Your Rewards');
  });

  test('money is given away', async ({ startSignedIn, sandbox }) => {
    const { press, write, find } = await startSignedIn();
    await press('Rewards_tap', 'donate', 'Clean Coast');
    await write('OrganizationDonation_txtInput_donationAmount', '5');
    await press('OrganizationDonation_btn_donate', 'Continue');
    await find('Thank you for your donation!');
    assert.equal(sandbox.state.history.at(-1)?.cash, -5);
  });

  if (platform === 'android') {
    test('without Google’s services the way in by e-mail is open', async ({ start }) => {
      const fresh = start({ hasGoogle: false });
      await fresh.press('Continue', 'BTN_LOGIN', 'Continue with Google');
      await signIn(fresh);
    });
  }
};
