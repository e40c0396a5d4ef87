import { NavigationContext } from '@react-navigation/native';
import type { Dispatch, Middleware } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { formError } from '#/api/rest/handleError';
import { readRefusal } from '#/api/rest/readRefusal';
import type { Cancelled } from '#/core/workflow/Cancelled';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { makeStore } from '#test/makeStore';
import { useRequest, useRequestSequence } from './useRequest';

type Sent = { resolve: (result: unknown) => void; reject: (refusal: unknown) => void };

const news = () => ({ message: 'You have won' });
const useClaim = () => useRequest(LotteryActions.claimLotteryPrize, news, 'Winter lottery');
const useTwoClaims = () =>
  useRequestSequence(
    async (ask, data: object) => {
      await ask(LotteryActions.claimLotteryPrize, data);
      return ask(LotteryActions.claimLotteryPrize, data);
    },
    news,
    'Winter lottery',
  );

/** Nobody serves the hook's requests but the test. */
function mount(useIt: typeof useClaim = useClaim) {
  const sent: Sent[] = [];
  const record: Middleware = () => (next) => (action) => {
    if ((action as Partial<Sent>).resolve) sent.push(action as Sent);
    return next(action);
  };
  const store = makeStore({ middleware: record });
  const screen = { isInFront: true, isFocused: () => screen.isInFront };
  const hook = renderHook(useIt, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <NavigationContext value={screen as never}>{children}</NavigationContext>
      </Provider>
    ),
  });

  /** What the one who awaits it gets: the result, the refusal's text, or nothing but what was told elsewhere. */
  function press() {
    let told: Promise<unknown> | undefined;
    act(() => {
      told = hook.result.current.run({}).catch((refusal: unknown) => {
        const { isCancelled, message } = readRefusal(refusal);
        return isCancelled ? `nothing ${readRefusal((refusal as Cancelled).cause).message}`.trim() : message;
      });
    });
    return told;
  }
  const answer = (tell: (request: Sent) => void) => act(async () => tell(sent.at(-1)!));
  const notices = () =>
    store.getState().appNotification.notifications.map(({ title, message }) => `${title}: ${message}`);
  return { ...hook, screen, sent, press, answer, notices };
}

const isWon = ({ resolve }: Sent) => resolve('won');
const isRefused = ({ reject }: Sent) => reject(formError({ errorStr: 'Too late' }));

test('takes no second press, and tells who waits', async () => {
  const { press, answer, sent, result, notices } = mount();
  const first = press();
  expect(await press()).toBe('nothing');
  expect(result.current.isRunning).toBe(true);
  await answer(isWon);
  expect([await first, sent.length, result.current.isRunning, notices()]).toEqual(['won', 1, false, []]);

  const second = press();
  await answer(isRefused);
  expect([await second, notices()]).toEqual(['Too late', []]);
});

type Mounted = ReturnType<typeof mount>;
const cover = ({ screen }: Mounted) => void (screen.isInFront = false);
const close = ({ unmount }: Mounted) => unmount();

test.each([
  ['another screen lies in front', cover, isWon, 'nothing', 'You have won'],
  ['another screen lies in front', cover, isRefused, 'nothing Too late', 'Too late'],
  ['the screen has closed', close, isWon, 'nothing', 'You have won'],
  ['the screen has closed', close, isRefused, 'nothing Too late', 'Too late'],
])('when %s, the answer moves nobody, and a notice tells it (case %#)', async (_case, leave, outcome, told, notice) => {
  const screen = mount();
  const answer = screen.press();
  leave(screen);
  await screen.answer(outcome);
  expect([await answer, screen.notices()]).toEqual([told, [`Winter lottery: ${notice}`]]);
});

test('what takes several requests is done to the end, also when its screen closes meanwhile', async () => {
  const screen = mount(useTwoClaims);
  const told = screen.press();
  screen.unmount();
  await screen.answer(isWon);
  expect([screen.sent.length, screen.notices()]).toEqual([2, []]);
  await screen.answer(isWon);
  expect([await told, screen.notices()]).toEqual(['nothing', ['Winter lottery: You have won']]);
});

test('what leads nowhere is sent as often as it is pressed, and tells by notices what nothing else tells', async () => {
  const screen = mount();
  const { result, sent, notices } = screen;
  const isKnown = (refusal: unknown) => readRefusal(refusal).message === 'Known';
  const refuse = (errorStr: string) => formError({ errorStr });
  let told: Promise<unknown> | undefined;
  act(() => void (told = Promise.all([1, 2, 3, 4].map(() => result.current.send({}, isKnown)))));
  expect([sent.length, result.current.isRunning]).toEqual([4, true]);

  await act(async () => {
    sent[0]!.resolve('won');
    sent[1]!.reject(refuse('Known'));
    sent[2]!.reject(refuse('Too late'));
  });
  expect([notices(), result.current.isRunning]).toEqual([['Winter lottery: Too late'], true]);
  cover(screen);
  await act(async () => sent[3]!.resolve('won'));
  expect(await told).toEqual([{ result: 'won' }, undefined, undefined, { result: 'won' }]);
  const both = ['Winter lottery: Too late', 'Winter lottery: You have won'];
  expect([notices(), result.current.isRunning]).toEqual([both, false]);
});

test('the type check lets fetches past it, and no change', () => {
  const dispatch: Dispatch = jest.fn();
  dispatch(LotteryActions.getActiveLotteries());
  // @ts-expect-error -- nobody would tell the user how it ends
  dispatch(LotteryActions.claimLotteryPrize({}));
  expect(dispatch).toHaveBeenCalledTimes(2);
});
