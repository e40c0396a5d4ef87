import { hide } from 'expo-splash-screen';
import { splash } from './index.native';

jest.mock('expo-splash-screen');

test('the launch screen goes only after the task that has drawn the app', async () => {
  splash.hide();
  await Promise.resolve();
  expect(hide).not.toHaveBeenCalled();
  await new Promise(requestAnimationFrame);
  expect(hide).toHaveBeenCalledTimes(1);
});
