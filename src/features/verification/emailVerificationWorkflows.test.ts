import { AppActions } from '#/core/app/appSlice';
import { UserActions } from '#/core/user/userSlice';
import { friendUser } from '#sandbox/seed/users';
import { startWholeApp } from '#test/wholeApp';

test('an address that was verified on another device is known when the user comes back', async () => {
  const { sandbox, store, signIn, ask, untilSettled } = await startWholeApp();
  async function comeBack() {
    store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    await untilSettled();
    return store.getState().user.emailVerified;
  }
  signIn(friendUser);
  expect(await ask(UserActions.requestEmailCode, {})()).toBe('done');
  expect(await comeBack()).toBe(false);
  sandbox.state.users.find(({ id }) => id === friendUser.id)!.email_verified = true;
  expect(await comeBack()).toBe(true);
  await sandbox.stop();
});
