import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectCountryCode, selectSelectedLanguage } from '#/core/appSettings/appSettingsSelectors';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { getInitialState } from '#/core/user/UserState';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { selectIsGettingStartedAchieved } from '#/features/challenges/combinedSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import { marketing } from '#/platform/marketing';
import { simulateContentCards } from '#/platform/marketing/index.web';
import { SafeAreaProvider } from '#/platform/safeArea';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { stateAfter } from '#test/stateAfter';
import { OnboardingCampaignModal } from './prompts/OnboardingCampaignModal';
import { selectGettingStartedStage } from './selectGettingStartedStage';
import { useFetchedTopCards } from './useFetchedTopCards';

jest.mock('#/features/challenges/combinedSelectors');
let hasGotStarted = false;
jest.mocked(selectIsGettingStartedAchieved).mockReturnValue((() => hasGotStarted) as never);

const CHALLENGES = ChallengeActions.getChallengesFail;
const RECYCLINGS = UserActions.getUserRecycleHistoryFail;
const BAG = ScannerActions2.getRecyclingBagFail;
const STATIONS = StationsActions.getMyStationsError;

test.each([
  [false, 0, 0, 1, [CHALLENGES, RECYCLINGS, BAG], 'scanning'],
  [false, 0, 2, 0, [CHALLENGES, RECYCLINGS, STATIONS], 'station'],
  [false, 0, 2, 1, [CHALLENGES, RECYCLINGS, STATIONS], 'between'],
  [false, 1, 0, 0, [CHALLENGES], 'between'],
  [true, 0, 0, 0, [CHALLENGES], 'achieved'],
  [true, 1, 0, 0, [], 'achieved'],
  [true, 0, 0, 0, [RECYCLINGS, BAG, STATIONS], undefined],
  [false, 0, 0, 0, [CHALLENGES, RECYCLINGS], undefined],
  [false, 0, 2, 0, [CHALLENGES, RECYCLINGS], undefined],
])('achieved %s, recycled %i, in the bag %i, own stations %i (%#)', (isAchieved, times, inBag, own, ended, stage) => {
  hasGotStarted = isAchieved;
  const start = stateAfter(...ended.map((end) => end()));
  const state: RootState = {
    ...start,
    user: getInitialState({ recycleHistory: [{ amountTimes: times }] as never }),
    scanner2: { ...start.scanner2, recyclingBag: Array(inBag).fill({}) },
    stations: { ...start.stations, myStations: Array(own).fill({}) },
  };
  expect(selectGettingStartedStage()(state)).toBe(stage);
});

test('one answer that doesn’t come hides the cards for a moment only', async () => {
  jest.useFakeTimers();
  hasGotStarted = false;
  const store = makeStore();
  store.dispatch(TokenActions.setAuthTokenSuccess());
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useFetchedTopCards, { wrapper });
  expect(result.current.phase).toBe('awaited');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current.phase).toBe('ready');
  jest.useRealTimers();
});

describe('the onboarding campaign', () => {
  const access = AppInfoActions.setAppInfo(
    { accessLevels: { SHOW_CONTENT_CARD_ONBOARDING: { id: 'a', type: 'access' } } } as never,
    null,
  );
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent');
  const reports = () => sendEvent.mock.calls.flatMap(([, payload]) => payload ?? []);
  beforeEach(() => void sendEvent.mockReset());

  const card = (page: number, extras = {}) => ({
    id: `page ${page}`,
    extras: {
      ONBOARDING_CAMPAIGN: 'yes',
      CAMPAIGN_TYPE: 'default',
      COUNTRIES: JSON.stringify([selectCountryCode()(stateAfter())]),
      LANGUAGE: JSON.stringify([selectSelectedLanguage()(stateAfter())?.value]),
      CURRENT_PAGE: `${page}`,
      TOTAL_PAGES: '10',
      POSITIVE_BUTTON_TYPE: 'next',
      POSITIVE_BUTTON_TEXT: 'Next',
      ...extras,
    },
  });

  async function show({ socialWasRegistered = true, isReady = true } = {}) {
    const store = makeStore({
      preloadedState: { ...stateAfter(access), user: getInitialState({ socialWasRegistered }) },
    });
    renderIn(
      store,
      <SafeAreaProvider>
        <SheetHost>
          <OnboardingCampaignModal isReadyToShowOnboardingModal={isReady} />
        </SheetHost>
      </SafeAreaProvider>,
    );
    await act(async () => undefined);
    return () => store.getState().appSettings.onboardingRegistrationModalSeen;
  }

  test('shows the pages meant for the user, in their order', async () => {
    simulateContentCards([card(10), card(1, { CAMPAIGN_TYPE: 'spring' }), card(2, { COUNTRIES: '[' }), card(9)]);
    const isSeen = await show();
    await act(async () => fireEvent.press(screen.getByText('Next')));
    expect(isSeen()).toBe(false);
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000); // no double tap
    await act(async () => fireEvent.press(screen.getByText('Next')));
    clock.mockRestore();
    expect(reports()).toMatchObject([{ pageID: '9' }, { pageID: '10' }]);
    expect(isSeen()).toBe(true);
  });

  test('counts a user without cards to the control group', async () => {
    simulateContentCards([]);
    expect((await show())()).toBe(true);
    expect(reports()).toEqual([{ onboardingCampaignTitle: 'CONTROL_GROUP', data: null }]);
  });

  test('keeps its chance when the marketing service fails', async () => {
    jest.spyOn(marketing, 'getContentCards').mockRejectedValueOnce(new Error('down'));
    expect((await show())()).toBe(false);
    expect(reports()).toEqual([]);
  });

  test.each([{ socialWasRegistered: false }, { isReady: false }])('stays away with %o', async (given) => {
    simulateContentCards([card(1)]);
    expect((await show(given))()).toBe(false);
    expect(screen.queryByText('Next')).toBeNull();
  });
});
