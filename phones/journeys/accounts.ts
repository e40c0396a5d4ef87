import assert from 'node:assert/strict';
import { setImmediate } from 'node:timers/promises';
import en from '#/i18n/catalogs/en';
import { demoUser, friendUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import type { Phone } from '../native/answers';
import { screenOf, signIn, signInFirst, type Journeys } from '../simulatedPhone';
import type { RunningApp } from '../startApp';
import { expectInSight } from './expectInSight';

const SETTINGS = { link: 'gettobrin://settings' };
const EXPIRED = en['app.app.tokenExpiredPopup.title'];
const UNCONFIRMED = en['app.form.error.unconfirmedLastTime'];

export const accounts: Journeys = ({ platform, test }) => {
  test('two people who sign in after each other have a push token each', async ({ startSignedIn, sandbox }) => {
    const running = await startSignedIn();
    await running.open(SETTINGS);
    await running.press('btn-logout', 'Use another account');
    await signIn(running, friendUser);
    const tokens = [demoUser, friendUser].map(
      ({ id }) => sandbox.state.users.find((user) => user.id === id)!.push_notification_token,
    );
    assert.deepEqual(tokens, ['push token 1', 'push token 2']);
  });

  test('who signs out without a network leaves no push token to the next user, though the app has ended', async (simulated) => {
    const { network, open, press, pass } = await simulated.startSignedIn();
    network.turn({ isOff: true });
    await open(SETTINGS);
    await press('btn-logout');
    await pass(3000);
    const next = simulated.start({ network: {} });
    await next.press('Use another account');
    await signIn(next, friendUser);
    const { push_notification_token } = simulated.sandbox.state.users.find(({ id }) => id === friendUser.id)!;
    assert.equal(push_notification_token, 'push token 2');
  });

  test('on a phone that is set up from another one, the user signs in at once', async ({ startSignedIn, start }) => {
    await startSignedIn();
    const { query, pass } = start({ isRestored: true });
    await pass(3000);
    assert.ok(query('BTN_LOGIN'));
  });

  test('pushes come to the phone on which the app was started last', async ({ startSignedIn, start, sandbox }) => {
    await startSignedIn();
    const user = sandbox.state.users.find(({ id }) => id === demoUser.id)!;
    user.preferences.enable_push = true;
    user.push_notification_token = 'another phone';
    await start().pass(3000);
    assert.equal(user.push_notification_token, 'push token 1');
  });

  test('a build without Facebook’s key has no button for it', async ({ start }) => {
    const { press, find, query } = start();
    await press('Continue', 'Create account');
    await find(en['app.auth.main.google']);
    assert.ok(!query(en['app.auth.main.facebook']));
  });

  test('a new code is typed into empty boxes, and stays there', async ({ start, sandbox }) => {
    const running = start();
    const { open, press, write, query, find, pass, network, keyboard } = running;
    const box = (position: number) => `Digit ${position} of 4`;
    async function type(code: string) {
      for (const [index, digit] of [...code].entries()) await write(box(index + 1), digit);
    }
    await signInFirst(running, friendUser);
    await open(SETTINGS);
    await press('Email', 'button-verify', 'Enter code manually');
    await type('0000');
    network.turn({ hangs: /email/ });
    await press(en['app.settings.verifyemailNew.enterpin.resendText']);
    await find(box(1));
    assert.equal(keyboard.focused(), query(box(1))?.tag);
    await type(sandbox.state.messages.at(-1)!.code);
    network.turn({});
    await pass(1000);
    await press('Continue');
    await find('Email address verified');
  });

  test('who has opened the e-mail’s link on another device has nothing left to verify', async ({ start, sandbox }) => {
    const running = start();
    const { open, press, find, putAway } = running;
    await signInFirst(running, friendUser);
    await open(SETTINGS);
    await press('Email', 'button-verify');
    await find('Enter code manually');
    await putAway();
    sandbox.state.users.find(({ id }) => id === friendUser.id)!.email_verified = true;
    await open();
    await find('Email address verified');
    await find('Verified');
  });

  test('who has left the screen for the phone’s code comes back to it', async ({ start, sandbox }) => {
    const running = start();
    const { open, press, write, find } = running;
    await signInFirst(running, friendUser);
    await open(SETTINGS);
    await press('Phone');
    await write('Phone number', '701740699');
    await press('btn-phone-submit');
    await find('Digit 1 of 4');
    await press('Previous');
    await open(SETTINGS);
    await press('Phone', 'btn-phone-submit');
    assert.equal(sandbox.state.messages.length, 1);
    for (const [index, digit] of [...sandbox.state.messages[0]!.code].entries()) {
      await write(`Digit ${index + 1} of 4`, digit);
    }
    await press('Submit');
    await find('Phone number verified');
  });

  const isDeleted = (sandbox: RunningSandbox) => !sandbox.state.users.some(({ id }) => id === demoUser.id);
  async function deleteAccount({ open, press }: RunningApp) {
    await open(SETTINGS);
    await press(en['app.settings.button.deleteAccount'], en['app.deleteAccount.button']);
    await press(en['app.deleteAccount.confirm.option']);
  }

  test('an account is gone for who ended the app before they heard so', async ({ startSignedIn, start, sandbox }) => {
    const isOffline = platform === 'ios';
    const running = await startSignedIn();
    sandbox.hold({ on: 'POST /users/deleteAccount', times: 1, afterwards: true });
    await deleteAccount(running);
    while (!isDeleted(sandbox)) await setImmediate();
    const { find, query, network, pass } = start({ network: { isOff: isOffline } });
    if (isOffline) {
      await find(en['app.app.check.internetConnection']);
      network.turn({});
    }
    await find('Create account');
    await pass(15_000);
    assert.equal(query(EXPIRED), undefined);
  });

  test('who ended the app before a deletion had left is still signed in', async ({ startSignedIn, start, sandbox }) => {
    const running = await startSignedIn();
    sandbox.hold({ on: 'POST /users/deleteAccount', times: 1 });
    await deleteAccount(running);
    const { find, query, pass } = start();
    await find('Home_tap');
    await pass(15_000);
    assert.deepEqual([EXPIRED, UNCONFIRMED].map(query), [undefined, undefined]);
    assert.ok(query('Home_tap') && !isDeleted(sandbox));
  });

  test('each way in stands above a low phone’s own buttons, also after a change of language', async ({ start }) => {
    const app = start({ screen: screenOf(platform, 360, 640) });
    await app.press('Continue');
    await expectInSight(app, 'BTN_LOGIN');
    await app.press('Sweden / EN', 'Change', 'Poland', 'Polish', 'Continue');
    await expectInSight(app, 'BTN_LOGIN');
  });

  if (platform === 'ios') {
    test('who wants pushes is asked for them on a new iPhone, once', async ({ startSignedIn, sandbox }) => {
      const user = sandbox.state.users.find(({ id }) => id === demoUser.id)!;
      user.preferences.enable_push = true;
      const { pass } = await startSignedIn({ asksFor: /NOTIFICATIONS/ });
      await pass(1000);
      assert.equal(user.push_notification_token, 'push token 1');
    });

    test('who refuses pushes on a new iPhone is left alone', async ({ startSignedIn, sandbox }) => {
      const user = sandbox.state.users.find(({ id }) => id === demoUser.id)!;
      user.preferences.enable_push = true;
      user.push_notification_token = 'old iPhone';
      const refused = /NOTIFICATIONS/;
      const { pass, dialogs } = await startSignedIn({ asksFor: refused, refused });
      await pass(1000);
      assert.equal(dialogs.inFront(), undefined);
      assert.equal(user.push_notification_token, 'old iPhone');
    });

    test('who installs the app anew is in nobody’s account', async ({ phone, startSignedIn, start }) => {
      await startSignedIn();
      const { press, find, pass, requests } = start({ stores: {} });
      await press('Continue');
      await find('BTN_LOGIN');
      await pass(5000);
      assert.ok(!requests.includes('GET /api/users/profile'));
      assert.deepEqual(phone.keychain, {});
    });

    test('the number on the icon goes as soon as the user looks', async ({ phone, start }) => {
      const { icon } = phone;
      const badgeAfter = async (time: number) => {
        await pass(time);
        return icon.badge;
      };
      icon.badge = 1;
      const { pass, open, putAway } = start();
      assert.equal(await badgeAfter(1000), 0);
      await putAway();
      icon.badge = 2;
      assert.equal(await badgeAfter(1000), 2);
      await open();
      assert.equal(await badgeAfter(1000), 0);
    });
  }

  if (platform === 'android') {
    test('a phone without any free room keeps its user signed in', async ({ startSignedIn, start }) => {
      const full = new Proxy<Record<string, string>>({}, { set: () => assert.fail('No space left on device') });
      const stores = new Proxy<Phone['stores']>({}, { get: () => full });
      const refused = /CAMERA/;
      await startSignedIn({ stores, asksFor: refused, refused });
      await start({ stores }).find('Home_tap');
    });

    test('back closes why a number can’t be changed, and leaves the settings open', async ({ startSignedIn }) => {
      const { open, press, pressBack, pass, query, unusable } = await startSignedIn();
      await open(SETTINGS);
      await press('Phone', 'Phone number verified');
      unusable.clear(); // the number is covered on purpose
      await pass(1000);
      await pressBack();
      await pass(1000);
      assert.ok(query('Change password'));
    });

    test('who has refused notifications is led to the phone’s settings', async ({ startSignedIn }) => {
      const refused = /NOTIFICATIONS/;
      const { open, press, dialogs, pass } = await startSignedIn({ asksFor: refused, refused });
      await open(SETTINGS);
      await press('Notifications', 'Push notifications', 'button-submit', 'Yes');
      await pass(2000);
      await press('Push notifications', 'button-submit', 'Yes');
      await pass(2000);
      assert.equal(dialogs.inFront()?.title, en['app.pushNotificationsSettings.modal.title']);
    });

    test('a question that is left open comes again', async ({ startSignedIn }) => {
      const { press, pass, open, putAway } = await startSignedIn({ asksFor: /CAMERA/, leavesQuestions: true });
      await press('Continue');
      await pass(2000);
      await putAway();
      await open();
      await pass(1000);
      await press('Continue');
    });
  }
};
