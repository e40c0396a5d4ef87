import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Action, Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import type { ComponentType } from 'react';
import { normalizeChallenge, normalizeLotteries, normalizeLotteriesHistory } from '#/api/grpc/normalizers';
import { ChallengePayload } from '#/api/proto/tobrin/gamification/v1/challenge';
import {
  Lottery_LotteryStatusEnum,
  LotteryHistory_LotteryStatusEnum,
} from '#/api/proto/tobrin/gamification/v1/lottery';
import { GetLotteriesHistoryResponse, GetLotteriesResponse } from '#/api/proto/tobrin/gamification/v1/service';
import { formError } from '#/api/rest/handleError';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { TROPHY_DETAILS } from '#/core/routes';
import { TokenActions } from '#/core/token/tokenSlice';
import { Challenges as JourneyChallenges } from '#/features/journey/components/Challenges';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { mutate } from '#/navigation/mutate';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { ChallengeActions, type ChallengeRecord } from '../challengesSlice';
import { LotteryActions } from '../lotteriesSlice';
import { Trophies } from '../screens/Trophies';
import { TrophyDetails } from '../screens/TrophyDetails';
import { TrophiesActions } from '../trophiesSlice';
import { Challenges } from './Challenges';
import { ChallengesTab } from './ChallengesTab';
import { TriggerChallengeBottomSheet } from './TriggerChallengeBottomSheet';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));
const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);

type Fields = Parameters<typeof ChallengePayload.create>[0];

const challenge = (id: string, fields?: Fields) =>
  normalizeChallenge(
    ChallengePayload.create({
      id,
      name: id,
      goal: 4,
      trophyType: 'package_challenge',
      showInList: true,
      showInRewardPage: true,
      ...fields,
    }),
  );
const listed = (...challenges: ChallengeRecord[]) => ChallengeActions.getChallengesSuccess(challenges);

const NO_LOTTERIES = LotteryActions.getActiveLotteriesSuccess([]);

const SIGNED_IN = TokenActions.setAuthTokenSuccess();

const SHOW_POINTS = AppInfoActions.setAppInfo(
  { accessLevels: { SHOW_POINTS: { type: 'access' } }, params: {} } as never,
  null,
);

type Request = Action & { data?: unknown; resolve: () => void; reject: (refusal: unknown) => void };

const Stack = createStackNavigator();

const Details = mutate(TrophyDetails);

/** No workflow runs: a test answers the requests itself. */
async function open(Screen: typeof Details | ComponentType, start: Action[], params?: object) {
  const sent: Request[] = [];
  const log: Middleware = () => (next) => (action) => (sent.push(action as Request), next(action));
  const store = makeStore({ middleware: log });
  [SHOW_POINTS, ...start].forEach(store.dispatch);
  sent.length = 0;
  await showSheet(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="First" component={Screen} initialParams={params} />
        <Stack.Screen name={TROPHY_DETAILS} component={Details} />
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  return {
    state: store.getState,
    dispatch: (action: Action) => act(async () => void store.dispatch(action)),
    requests: (name: string) => sent.filter(({ type }) => type.endsWith(`/${name}`)),
  };
}

const press = (name: string | RegExp, role = 'button') =>
  act(async () => void fireEvent.press(screen.getByRole(role, { name })));
const shows = (words: string | RegExp) => screen.queryAllByText(words).length > 0;

describe('the lists', () => {
  test('the dashboard puts favourites first, and counts what it leaves out', async () => {
    const favourite = { extraInfo: { isFavorit: true } };
    const ended = { checkDate: true, endDate: '2020-01-01', extraInfo: { unlockDate: '2020-01-02' } };
    await open(Challenges, [
      NO_LOTTERIES,
      listed(
        challenge('A', favourite),
        challenge('B'),
        challenge('C', favourite),
        challenge('D', { checkDate: true, endDate: '2020-01-01', extraInfo: { unlockDate: '' } }),
        challenge('E', { soldOut: true }),
        challenge('F', { extraInfo: { isHidden: true } }),
        challenge('G', ended),
      ),
    ]);
    // The row draws its later cards once it knows its width.
    const row = screen.UNSAFE_getByType(ScrollView);
    fireEvent(row, 'layout', { nativeEvent: { layout: { width: 390, height: 300 } } });
    fireEvent(row, 'contentSizeChange', 900, 300);
    await screen.findByText('D');
    expect(screen.getAllByText(/^[A-G]$/).map(({ props }) => props.children)).toEqual(['C', 'A', 'B', 'D']);
    expect(shows('View all (7)')).toBe(true);
  });

  test('the row has its first card at once, however many before it are left out', async () => {
    const soldOut = { soldOut: true };
    await open(Challenges, [NO_LOTTERIES, listed(challenge('A', soldOut), challenge('B', soldOut), challenge('C'))]);
    expect(shows('C')).toBe(true);
  });

  test.each<[string, Fields]>([
    ['hidden', { extraInfo: { isHidden: true } }],
    ['sold out', { soldOut: true }],
  ])('with all %s there are no more challenges', async (_which, fields) => {
    await open(Challenges, [NO_LOTTERIES, listed(challenge('A', fields))]);
    expect([shows('No more challenges'), shows('View all (1)')]).toEqual([true, true]);
  });

  test('the journey leaves out what is sold out: a group begins with the next one, or goes', async () => {
    const within = (id: string, category: string, fields?: Fields) =>
      challenge(id, { category: { id: category, name: category }, ...fields });
    await open(JourneyChallenges, [
      NO_LOTTERIES,
      listed(within('A', 'Glass', { soldOut: true }), within('B', 'Glass'), within('C', 'Cans', { soldOut: true })),
    ]);
    expect(screen.getAllByText(/^(A|B|C|Glass|Cans)$/).map(({ props }) => props.children)).toEqual(['Glass', 'B']);
    expect(screen.getByRole('button', { name: /^B/ })).toHaveStyle({ borderTopWidth: 1 });
  });

  test('the row says what is there once both lists have answered', async () => {
    const app = await open(Challenges, [listed()]);
    expect(shows('No more challenges')).toBe(false);
    await app.dispatch(LotteryActions.getActiveLotteriesFail());
    expect([shows('No more challenges'), shows('This couldn’t be loaded')]).toEqual([false, true]);
    await press('Try again');
    expect(app.requests('GET_ACTIVE_LOTTERIES')).toHaveLength(1);
    await app.dispatch(NO_LOTTERIES);
    expect(shows('No more challenges')).toBe(true);
  });

  const locked = { isLocked: true, unlockDate: '2031-03-10T12:00:00' };
  test.each<[Fields, string | RegExp]>([
    [{ typeInterval: 'WEEK', extraInfo: locked }, /the weekly challenge this week\. Come back in after March 10 /],
    [{ typeInterval: 'MONTH', extraInfo: locked }, /the daily challenge this day/],
    [{ unlockDescription: 'Ask a friend', extraInfo: locked }, 'Ask a friend'],
    [{ extraInfo: { isLocked: true } }, 'Come back later to take on this challenge.'],
    [{ blockBeforeScan: true }, 'Scan one of its products to unlock this challenge.'],
  ])('a locked challenge says why: %j', async (fields, reason) => {
    await open(ChallengesTab, [listed(challenge('Cans', fields))]);
    await press(/Cans/);
    expect(shows(reason)).toBe(true);
  });

  test.each([
    ['the store', ChallengesTab, false, 1],
    ['its own page', Details, true, 1],
    ['the page of its trophy', Details, false, 0],
  ])('once its lock has opened, %s asks for a challenge', async (_place, Screen, isChallenge, times) => {
    const item = challenge('Cans', { extraInfo: { isLocked: true, unlockDate: '2020-03-10T12:00:00' } });
    const app = await open(Screen, [SIGNED_IN, listed(item)], { item, isChallenge });
    expect(app.requests('GET_CHALLENGES')).toHaveLength(times);
  });

  test('a cell reports its progress, and the lack of any as locked', async () => {
    const reward = { points: 5 };
    await open(ChallengesTab, [listed(challenge('Cans', { reward, blockBeforeScan: true, extraInfo: { result: 3 } }))]);
    await press(/Cans/);
    expect(sendEvent).toHaveBeenCalledWith(ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE, {
      brandId: '',
      data: { id: 'Cans', title: 'Cans', progress: 0.75, rewardAmount: 5, rewardType: 'points', locked: false },
    });
  });

  test('the trophy case holds what is earned, and opens it as a trophy', async () => {
    const trophy = (id: string, trophyType: string, level: number, order: string, achievedAt = '2025-05-04T12:00:00') =>
      challenge(id, {
        trophyType,
        order,
        achievedAt,
        showInUserTrophies: true,
        category: { id: 'c' },
        extraInfo: { level },
      });
    await open(Trophies, [
      listed(
        trophy('A', 'package_challenge', 1, '10'),
        trophy('B', 'recurring', 1, '9', ''),
        trophy('C', 'image_recycling', 1, '1'),
        trophy('D', 'image_recycling', 2, '11'),
        trophy('E', 'package_challenge', 0, '2'),
      ),
    ]);
    expect(screen.getAllByText(/^[A-E]$/).map(({ props }) => props.children)).toEqual(['B', 'A', 'D']);
    await press('A');
    expect([shows('Done'), shows('Earned 2025-05-04')]).toEqual([true, true]);
    expect(screen.queryByRole('button', { name: 'Hide challenge' })).toBeNull();
  });
});

describe('the details', () => {
  const details = (item: object, start: Action[] = [], isChallenge = true) =>
    open(Details, start, { item, isChallenge });

  test('name, price and bar follow the chosen level', async () => {
    const levelsData = [1, 2, 3].map((level) => ({ level, name: `Step ${level}`, price: { points: level * 10 } }));
    const extraInfo = { level: 1, result: 2, achievedAtLevel0: '2025-01-01' };
    await details(challenge('Steps', { trophyType: 'level_based', hasReward: true, levels: 3, levelsData, extraInfo }));
    expect([shows('Step 2'), shows('20 Coins'), shows('2/4')]).toEqual([true, true, true]);
    await press('Level 1', 'radio');
    expect([shows('Step 1'), shows('10 Coins'), shows('2/4')]).toEqual([true, true, false]);
  });

  test.each<[string, number, string | undefined]>([
    ['image_recycling', 0, 'Get started'],
    ['image_recycling', 1, 'Drop off your waste'],
    ['image_recycling', 2, 'Get started'],
    ['image_recycling', -1, 'Go'],
    ['recurring', 4, undefined],
    ['scan_recurring', 4, 'Go'],
  ])('a challenge of the type %s at %i offers %s', async (trophyType, result, label) => {
    const cta = { showCtaButton: true, ctaButtonLink: 'SCANNER', ctaButtonText: 'Go' };
    await details(challenge('Cans', { ...cta, trophyType, extraInfo: { result } }));
    expect(screen.queryByText(/^(Get started|Drop off your waste|Go)$/)?.props.children).toBe(label);
  });

  test('a locked challenge, which a link can open, says so in place of its bar and its button', async () => {
    const extraInfo = { result: 0, isLocked: true, unlockDate: '2031-03-03T12:00:00' };
    await details(challenge('Cans', { trophyType: 'image_recycling', extraInfo }));
    expect(screen.getByText(/^Unlocks on March\s3$/i)).toBeTruthy();
    expect([shows('Get started'), screen.queryByText(/^0\//)]).toEqual([false, null]);
  });

  test.each([
    [0, '0 ticket collected'],
    [2, '2 tickets collected'],
  ])('a lottery with %i of the user’s tickets says "%s"', async (userTickets, words) => {
    await details(normalizeLotteries(GetLotteriesResponse.create({ results: [{ id: 'bike', userTickets }] }))[0]!);
    expect(shows(words)).toBe(true);
  });

  test('a challenge follows the list, and one that has left it is no longer offered', async () => {
    const cups = (result: number) => challenge('Cups', { trophyType: 'image_recycling', extraInfo: { result } });
    const app = await details(cups(1), [listed(cups(0))]);
    const offers = () => ['Get started', 'Drop off your waste'].filter(shows);
    expect(offers()).toEqual(['Drop off your waste']); // the stream is ahead of the list
    await app.dispatch(listed(cups(0)));
    expect(offers()).toEqual(['Get started']);
    await app.dispatch(listed());
    expect([shows('Cups'), offers()]).toEqual([true, []]);
  });

  test('a trophy stays as it was earned while its challenge begins anew', async () => {
    const round = (result: number) => challenge('Jars', { trophyType: 'recurring', extraInfo: { result } });
    const app = await details(round(3), [listed(round(0))], false);
    await app.dispatch(listed(round(1)));
    expect(shows('You’ve completed this challenge 3 times.')).toBe(true);
  });

  test('a lottery follows the list, and goes on in the history', async () => {
    const running = (userTickets: number) =>
      normalizeLotteries(GetLotteriesResponse.create({ results: [{ id: 'bike', userTickets }] }));
    const app = await details(running(1)[0]!, [SIGNED_IN, LotteryActions.getActiveLotteriesSuccess(running(1))]);
    await app.dispatch(LotteryActions.getActiveLotteriesSuccess(running(2)));
    expect(shows('2 tickets collected')).toBe(true);
    expect(app.requests('GET_LOTTERIES_HISTORY')).toHaveLength(0);
    await app.dispatch(NO_LOTTERIES);
    expect(app.requests('GET_LOTTERIES_HISTORY')).toHaveLength(1);
    const results = [{ id: 'bike', status: LotteryHistory_LotteryStatusEnum.DONE, prizesData: [{ isWinner: true }] }];
    const answer = normalizeLotteriesHistory(GetLotteriesHistoryResponse.create({ results }));
    await app.dispatch(LotteryActions.getLotteriesHistorySuccess(answer));
    expect(screen.getByRole('button', { name: 'Claim prize' })).toBeTruthy();
  });

  test.each([
    ['the draw was on', { status: LotteryHistory_LotteryStatusEnum.DRAW_IN_PROGRESS }],
    ['it was running', { endDate: '2020-01-01T00:00:00Z' }],
  ])('who has won a lottery is told so, though %s when the app last asked', async (_when, fields) => {
    const history = (entry: object) =>
      normalizeLotteriesHistory(GetLotteriesHistoryResponse.create({ results: [{ id: 'bike', ...entry }] }));
    const older = history(fields);
    const app = await details(older[0]!, [SIGNED_IN, LotteryActions.getLotteriesHistorySuccess(older)]);
    expect(app.requests('GET_LOTTERIES_HISTORY')).toHaveLength(1);
    const won = history({ status: LotteryHistory_LotteryStatusEnum.DONE, prizesData: [{ isWinner: true }] });
    await app.dispatch(LotteryActions.getLotteriesHistorySuccess(won));
    expect(screen.getByRole('button', { name: 'Claim prize' })).toBeTruthy();
  });

  test('the status of another challenge does not count', async () => {
    const status = (achievementId: string, data: object) => [
      TrophiesActions.getTrophyStatus({ achievementId, deviceUID: '' }),
      TrophiesActions.getTrophyStatusSuccess({ data, achievementId }),
    ];
    const app = await details(challenge('Cans', { trophyType: 'recurring' }), status('Jars', { passed: true }));
    expect(shows('Can’t complete')).toBe(false);
    for (const action of status('Cans', { limit_user: 10, register_user: 4 })) await app.dispatch(action);
    expect(shows('6 people')).toBe(true);
    for (const action of status('Cans', { passed: true })) await app.dispatch(action);
    expect([shows('Can’t complete'), shows('6 people')]).toEqual([true, false]);
  });

  test('a refusal that came late is shown for no other challenge', async () => {
    const body = { error_code: 'full', extra_info: { title: 'All places are taken' } };
    const refusal = TrophiesActions.validateTrophyError({ response: { body } });
    const app = await details(challenge('Cans', { trophyType: 'image_recycling', extraInfo: { result: 0 } }), [
      TrophiesActions.validateTrophy({ item: challenge('Jars'), deviceUID: '' }),
      refusal,
    ]);
    await untilAtRest();
    expect(shows('All places are taken')).toBe(false);
    await press('Get started');
    expect(shows('All places are taken')).toBe(false);
    await app.dispatch(refusal);
    await untilAtRest();
    expect(shows('All places are taken')).toBe(true);
  });

  test('a heart flips at once, and back when its request fails', async () => {
    const app = await details(challenge('Cans'));
    const isLiked = () => Boolean(screen.queryByRole('checkbox', { name: 'Favourite', checked: true }));
    await press('Favourite', 'checkbox');
    expect(isLiked()).toBe(true);
    await act(async () => app.requests('LIKE_HIDE_TROPHY')[0]!.reject(new Error()));
    expect(isLiked()).toBe(false);
  });

  test('a heart that the service has not kept flips back with its next answer', async () => {
    const app = await details(challenge('Cans'), [listed(challenge('Cans'))]);
    const isLiked = () => Boolean(screen.queryByRole('checkbox', { name: 'Favourite', checked: true }));
    await press('Favourite', 'checkbox');
    await act(async () => app.requests('LIKE_HIDE_TROPHY')[0]!.resolve());
    await app.dispatch(ChallengeActions.getChallenges());
    expect(isLiked()).toBe(true);
    await app.dispatch(listed(challenge('Cans')));
    expect(isLiked()).toBe(false);
  });

  test('a hidden challenge cannot be liked, and stays hidden when unhiding fails', async () => {
    const app = await details(challenge('Cans', { extraInfo: { isHidden: true } }));
    await press('Favourite', 'checkbox');
    expect(openAlerts.at(-1)?.title).toBe('Can’t favourite');
    simulateAlertPress('Close');

    await act(async () => fireEvent.press(screen.getByText('Unhide')));
    expect(shows('Hidden')).toBe(false);
    const requests = app.requests('LIKE_HIDE_TROPHY');
    expect(requests.map(({ data }) => data)).toEqual([{ challengeId: 'Cans', action: 'hide', prevState: true }]);
    await act(async () => requests[0]!.reject(new Error()));
    expect(shows('Hidden')).toBe(true);
  });

  test.each([
    ['won', [{ isWinner: true }]],
    ['lost', [{ isWinner: false }]],
    ['without the user', undefined],
  ])('a drawn lottery waits for the history (%s)', async (outcome, prizesData) => {
    const results = [{ id: 'bike', status: Lottery_LotteryStatusEnum.DONE }];
    const app = await details(normalizeLotteries(GetLotteriesResponse.create({ results }))[0]!, [SIGNED_IN]);
    expect(shows('No prize this time')).toBe(false);

    const [request] = app.requests('GET_LOTTERIES_HISTORY');
    expect(request?.data).toEqual({ page: 1, limit: 1000 });
    const entry = { id: 'bike', status: LotteryHistory_LotteryStatusEnum.DONE, prizesData };
    const answer = GetLotteriesHistoryResponse.create({ results: prizesData ? [entry] : [] });
    await app.dispatch(LotteryActions.getLotteriesHistorySuccess(normalizeLotteriesHistory(answer)));
    expect(shows('No prize this time')).toBe(outcome !== 'won');
  });

  test.each([
    [{ item: challenge('Cans', { trophyType: 'of_tomorrow' }) }, 'Please update the app'],
    [undefined, 'We couldn’t find this challenge.'],
  ])('what cannot be shown says so', async (params, words) => {
    await open(Details, [], params);
    expect(shows(words)).toBe(true);
  });
});

test('a scanned challenge can be tried again after any failure, and its refusal goes with the sheet', async () => {
  const app = await open(TriggerChallengeBottomSheet, [
    listed(challenge('Cans', { levelsData: [{ name: 'First can' }, { name: 'Second can' }] })),
    ScannerActions2.setTriggerChallengeId('Cans'),
    ScannerActions2.setIsTriggerChallengeModalVisible(true),
  ]);
  expect([shows('First can'), shows('Second can')]).toEqual([true, false]);
  await press('Continue');
  await press('Continue');
  expect(app.requests('VALIDATE_TROPHY')).toHaveLength(1);
  await act(async () => app.requests('VALIDATE_TROPHY')[0]!.reject(new Error()));
  await press('Continue');
  expect(app.requests('VALIDATE_TROPHY')).toHaveLength(2);

  const body = { error_code: 'full', extra_info: { title: 'All places are taken' } };
  await app.dispatch(TrophiesActions.validateTrophyError({ response: { body } }));
  expect([shows('All places are taken'), shows('First can')]).toEqual([true, false]);
  await app.dispatch(TrophiesActions.validateTrophyError({ response: { body: { error_code: 'wordless' } } }));
  expect(shows('This challenge isn’t available right now.')).toBe(true);
  await press('Close');
  await untilAtRest();
  expect(app.state().trophies.trophyValidationStatusError).toBeNull();
  expect(app.state().scanner2.isTriggerChallengeModalVisible).toBe(false);
});

test.each(['accepted', 'refused'])('a start that is %s after the sheet was closed changes nothing', async (answer) => {
  const app = await open(TriggerChallengeBottomSheet, [
    listed(challenge('Cans', { levelsData: [{ name: 'First can' }] })),
    ScannerActions2.setTriggerChallengeId('Cans'),
    ScannerActions2.setIsTriggerChallengeModalVisible(true),
  ]);
  const move = jest.spyOn(navigationRef, 'dispatch').mockReturnValue();
  await press('Continue');
  await press('Close');
  await untilAtRest();
  const [request] = app.requests('VALIDATE_TROPHY');
  if (answer === 'accepted') await act(async () => request!.resolve());
  else {
    await app.dispatch(TrophiesActions.validateTrophyError({ response: { body: { error_code: 'full' } } }));
    await act(async () => request!.reject(formError({ errorCode: 'full' })));
  }
  expect(move).not.toHaveBeenCalled();
  expect(app.state().trophies.trophyValidationStatusError).toBeNull();
  move.mockRestore();
});

test('a scanned challenge that is newer than the list is fetched, and opens as one to act on', async () => {
  const app = await open(TriggerChallengeBottomSheet, [
    SIGNED_IN,
    listed(),
    ScannerActions2.setTriggerChallengeId('Cans'),
    ScannerActions2.setIsTriggerChallengeModalVisible(true),
  ]);
  expect(app.requests('GET_CHALLENGES')).toHaveLength(1);
  expect(shows('This challenge isn’t available right now.')).toBe(false);
  await app.dispatch(NO_LOTTERIES);
  await app.dispatch(listed(challenge('Cans', { levelsData: [{ name: 'First can' }] })));

  const move = jest.spyOn(navigationRef, 'dispatch').mockReturnValue();
  await press('Continue');
  await act(async () => app.requests('VALIDATE_TROPHY')[0]!.resolve());
  expect(move.mock.lastCall).toMatchObject([
    { payload: { params: { screen: TROPHY_DETAILS, params: { item: { id: 'Cans' }, isChallenge: true } } } },
  ]);
  move.mockRestore();
});
