import { act, screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { JOURNEY_TABS } from '#/core/constants';
import { goBack, navigate } from '#/core/navigation/navigationService';
import { APP, CHALLENGES_HISTORY } from '#/core/routes';
import { makeStore } from '#test/makeStore';
import { move, press, start } from '#test/navigators';
import { renderScreen } from '#test/renderScreen';
import { Journey, MountTabComponent } from './Journey';

jest.useFakeTimers();
jest.mock('#/platform/lazyComponent');
Object.assign(jest.requireMock('#/platform/lazyComponent').drawn, { Journey });

test('the challenges stay while another screen slides over them, and are drawn again on the way back', () => {
  const areDrawn = () => screen.queryByText('Challenges', { includeHiddenElements: true }) !== null;
  start(APP, { store: makeStore() });
  move(press('Journey_tap'));
  act(() => navigate(CHALLENGES_HISTORY));
  act(() => jest.advanceTimersByTime(300));
  expect(areDrawn()).toBe(true);
  act(() => jest.advanceTimersByTime(1000));
  expect(areDrawn()).toBe(false);
  act(goBack);
  expect(areDrawn()).toBe(true);
  act(press('Home_tap'));
  expect(areDrawn()).toBe(true);
});

test.each(['MISSIONS', 'STREAKS'] as const)(
  'until the %s are there, their tab says that they are on their way',
  (tab) => {
    const store = makeStore();
    const id = `SHOW_${tab}`;
    store.dispatch(AppInfoActions.setParams({ accessLevels: { [id]: { id } } }));
    renderScreen(store, <MountTabComponent activeTabIndex={JOURNEY_TABS[tab]} setActiveTabIndex={() => undefined} />);
    expect(screen.getByText('Fetching information...', { includeHiddenElements: true })).toBeOnTheScreen();
  },
);
