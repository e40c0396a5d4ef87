import assert from 'node:assert/strict';
import en from '#/i18n/catalogs/en';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { screenOf, signIn, type Journeys } from '../playPhone';

const SETTINGS = { link: 'gettobrin://settings' };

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

  test('each way in stands above a low phone’s own buttons', async ({ start }) => {
    const screen = screenOf(platform, 360, 640);
    const { press, find, views } = start({ screen });
    await press('Continue');
    const { y, height } = views.boundsOf(await find('BTN_LOGIN'));
    assert.ok(y + height <= screen.height - screen.insets.bottom, 'The system’s bar covers it');
  });

  if (platform === 'ios') {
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
    test('on a phone that is set up from another one, the user signs in at once', async ({ startSignedIn, start }) => {
      await startSignedIn();
      const { look, pass } = start({ isRestored: true });
      await pass(3000);
      assert.ok(look('BTN_LOGIN'));
    });

    test('who has refused notifications is led to the phone’s settings', async ({ startSignedIn }) => {
      const refused = /NOTIFICATIONS/;
      const { open, press, questions, pass } = await startSignedIn({ asksFor: refused, refused });
      await open(SETTINGS);
      await press('Notifications', 'Push notifications', 'button-submit', 'Yes');
      await pass(2000);
      await press('button-submit', 'Yes');
      await pass(2000);
      assert.equal(questions.dialog()?.title, en['app.pushNotificationsSettings.modal.title']);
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
