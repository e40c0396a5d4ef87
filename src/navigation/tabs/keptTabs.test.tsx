import { fireEvent, screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { goBack, navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { APP, DASHBOARD, MISSIONS_HISTORY, NEWS_CENTER_DASHBOARD, VOUCHERS_LIST } from '#/core/routes';
import { Journey } from '#/features/journey/screens/Journey';
import { StoreTabs } from '#/features/store/screens/StoreTabs';
import { makeStore } from '#test/makeStore';
import { move, press, start } from '#test/navigators';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');
Object.assign(jest.requireMock('#/platform/lazyComponent').drawn, { Journey, StoreTabs });

test.each([
  ['Rewards_tap', 'Coupons', 'Explore', () => navigate(VOUCHERS_LIST, {})],
  ['Journey_tap', 'Missions', 'Challenges', () => navigate(MISSIONS_HISTORY)],
])('who goes back to %s finds it on "%s", and who presses it on "%s"', (bar, chosen, first, openNext) => {
  const store = makeStore();
  store.dispatch(
    AppInfoActions.setAppInfo({ accessLevels: { SHOW_VOUCHERS: { type: 'access' } }, params: {} } as never, null),
  );
  const isOn = (name: string) => expect(screen.getByRole('tab', { name, selected: true })).toBeTruthy();
  start(APP, { store });
  move(press(bar), () => fireEvent.press(screen.getByRole('tab', { name: chosen })));
  move(openNext, goBack);
  isOn(chosen);
  move(() => navigateAnotherStackWithParams(DASHBOARD, NEWS_CENTER_DASHBOARD), goBack);
  isOn(chosen);
  move(press(bar));
  isOn(first);
  move(() => fireEvent.press(screen.getByRole('tab', { name: chosen })), press('Home_tap'), press(bar));
  isOn(first);
});
