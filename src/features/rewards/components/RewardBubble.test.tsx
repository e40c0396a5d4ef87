import { screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { RewardBubble } from './RewardBubble';

test.each([
  ['shows all that was earned', [], { xp: 5, points: 2 }, [5, 2]],
  ['keeps the experience to itself where a market hides it', ['HIDE_XP_VISIBILITY'], { xp: 5, points: 2 }, [2]],
  ['does not rise for hidden experience alone', ['HIDE_XP_VISIBILITY'], { xp: 5 }, []],
  ['does not rise for that of a hidden journey either', ['HIDE_JOURNEY_TAB'], { xp: 5 }, []],
])('a bubble %s', (_what, levels, reward, amounts) => {
  const store = makeStore();
  const accessLevels = Object.fromEntries(levels.map((id) => [id, { id, type: 'access' }]));
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels } as never, null));
  renderIn(store, <RewardBubble item={{ id: '1', type: 'scan', visible: true, reward }} place={0} />);
  expect(screen.queryAllByText(/\d/).map(({ props }) => props.children)).toEqual(amounts);
  expect(screen.queryByTestId('reward-bubble') !== null).toBe(amounts.length > 0);
});
