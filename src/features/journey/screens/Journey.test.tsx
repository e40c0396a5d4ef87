import { act, screen } from '@testing-library/react-native';
import { goBack, navigate } from '#/core/navigation/navigationService';
import { APP, CHALLENGES_HISTORY } from '#/core/routes';
import { makeStore } from '#test/makeStore';
import { move, press, start } from '#test/navigators';
import { Journey } from './Journey';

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
