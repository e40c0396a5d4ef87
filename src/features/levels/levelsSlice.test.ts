import { getInitialState, LevelsActions, levelsReducer } from './levelsSlice';
import type { StreamMessage } from './StreamMessage';

const withLevel = (type: string) =>
  ({ type, payload: { oneofKind: 'levelPayload', levelPayload: { currentLevel: 4 } } }) as StreamMessage;

test('a success of the stream without a message changes nothing', () => {
  const state = getInitialState();
  expect(levelsReducer(state, LevelsActions.getGamificationUpdateStreamSuccess(undefined as never))).toBe(state);
});

test.each([
  ['level', 4],
  ['balance', 0],
])('after a message of the type "%s" the level is %i', (type, level) => {
  const told = LevelsActions.setGamificationUpdateStreamSuccess(withLevel(type));
  expect(levelsReducer(getInitialState(), told).currentLevel).toBe(level);
});
