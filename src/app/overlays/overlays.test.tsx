import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setStage } from '#/api/lostAnswers/stages';
import { formError } from '#/api/rest/handleError';
import { offlineRefusal } from '#/api/rest/Refusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { AppActions } from '#/core/app/appSlice';
import { AppErrorNotificationActions } from '#/core/appErrorNotification/appErrorNotificationSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { UserActions } from '#/core/user/userSlice';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import sv from '#/i18n/catalogs/sv';
import { loadLanguage } from '#/i18n/loadLanguage';
import messages, { intlDefualt, setIntl } from '#/i18n/messages';
import { VyCheckNetworkModal } from '#/navigation/VyCheckNetworkModal';
import { simulateAppState } from '#/platform/appState/index.web';
import { simulateBackButton } from '#/platform/backButton';
import { simulateKeyboard } from '#/platform/keyboard/index.web';
import { recordedLinks } from '#/platform/linkOpener';
import { simulateContentCards } from '#/platform/marketing';
import { recordedProductAnalytics } from '#/platform/productAnalytics';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { tellSizes, Window } from '#test/sheetStage';
import { stateAfter } from '#test/stateAfter';
import { HightLevelComponents } from './HightLevelComponents';
import { Notices } from './Notices';

const Stack = createStackNavigator();
let store: ReturnType<typeof makeStore>;

const pass = (ms = 320) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));

/** Lets the popups that come of the actions move into their place. */
async function dispatch(...actions: UnknownAction[]) {
  act(() => actions.forEach((action) => store.dispatch(action)));
  tellSizes();
  await pass();
}

async function press(label: string) {
  fireEvent.press(screen.getByText(label));
  await pass();
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(); // the sheet component misses its native scroll view
  store = makeStore();
  renderIn(
    store,
    <Window>
      <NavigationContainer ref={navigationRef}>
        <SheetHost notices={<Notices />}>
          <Stack.Navigator>
            <Stack.Screen name="Here">{() => null}</Stack.Screen>
            <Stack.Screen name="There">{() => null}</Stack.Screen>
          </Stack.Navigator>
          <VyCheckNetworkModal />
          <HightLevelComponents />
        </SheetHost>
      </NavigationContainer>
    </Window>,
  );
});

afterEach(() => jest.useRealTimers());

const noNetwork = 'Please check your internet connection';
const notice = AppNotificationActions.addNotification;

test('that there is no network can be read over a sheet too', async () => {
  await dispatch(AppActions.setStatusCheckNetworkPopup(true), AppActions.setStatusMaintenancePopup(true));
  expect(screen.getByText(noNetwork)).toBeOnTheScreen();
  await press('Close');
  expect(screen.getAllByText(noNetwork)).toHaveLength(1);
});

test('that there is no network can be read over the keyboard, under which its place lies', async () => {
  await dispatch(AppActions.setStatusCheckNetworkPopup(true));
  const [place] = screen.getAllByText(noNetwork);
  act(() => simulateKeyboard(300));
  expect(screen.getAllByText(noNetwork).filter((bar) => bar !== place)).toHaveLength(1);
  act(() => simulateKeyboard(0));
  expect(screen.getAllByText(noNetwork)).toEqual([place]);
});

test('that there is no network is told for as long as it is true, and for a while after a single lost request', () => {
  jest.useFakeTimers();
  const isToldAfter = (action: UnknownAction) => {
    act(() => [action, AppActions.setStatusCheckNetworkPopup(true)].forEach(store.dispatch));
    act(() => jest.advanceTimersByTime(8000));
    return Boolean(screen.queryByText(noNetwork));
  };
  expect(isToldAfter(AppActions.setIsOffline())).toBe(true);
  expect(isToldAfter(AppActions.setIsOnline({ networkType: 'wifi' }))).toBe(false);
});

test('a notice that there is no network goes when there is one again, also in another language', async () => {
  await dispatch(notice({ message: 'Not sent' }), AppActions.setIsOffline());
  setIntl((await loadLanguage('sv'))!);
  act(() => tellRefusal(store.dispatch)(offlineRefusal(messages.app.check.internetConnection.stations).answer));
  setIntl(intlDefualt);
  await pass();
  const offline = sv['app.check.internetConnection.stations']!;
  expect(screen.getByText(offline)).toBeOnTheScreen();
  await dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  expect(screen.queryByText(offline)).toBeNull();
  expect(screen.getByText('Not sent')).toBeOnTheScreen();
});

test('a notice of requests that may have been done goes when it is known of all', async () => {
  ['one', 'other'].forEach((key) => setStage(key, 'doubted'));
  await dispatch(notice({ message: 'Not confirmed', doubtedKeys: ['one', 'other'] }));
  act(() => setStage('one', 'shown'));
  expect(screen.getByText('Not confirmed')).toBeOnTheScreen();
  act(() => setStage('other', 'shown'));
  expect(screen.queryByText('Not confirmed')).toBeNull();
});

test('who has left two forms reads no longer that they may have gone through than anybody wonders', async () => {
  for (const key of ['left', 'left too']) {
    setStage(key, 'doubted');
    act(() => tellRefusal(store.dispatch)(formError({ errorStr: 'Not confirmed', key })));
    await pass();
  }
  act(() => setStage('left too', 'shown'));
  expect(screen.getByText('Not confirmed')).toBeOnTheScreen();
  act(() => setStage('left', 'shown'));
  expect(screen.queryByText('Not confirmed')).toBeNull();
});

test("a link closes the mission's sheet, a package's card and the choice of bags", () => {
  const { missions, scanner2, stations } = stateAfter(
    MissionsActions.showMissionBottomSheet(true),
    ScannerActions2.setScanDetails({ id: 'can' } as never),
    StationsActions.setRecyclingBagChangeModalVisible(true),
    AppActions.deepLinkRedirect('settings'),
  );
  expect(missions.showMissionBottomSheet).toBe(false);
  expect(scanner2.scanDetails).toBeNull();
  expect(stations.isRecyclingBagChangeModalVisible).toBe(false);
});

test('a service that is switched off leaves only what the system has to say', async () => {
  await dispatch(notice({ message: 'Coupon added' }), AppActions.setStatusCheckNetworkPopup(true));
  expect(screen.getByText('Coupon added')).toBeOnTheScreen();
  await dispatch(AppActions.setIsAppServerDisabled(true));
  expect(screen.queryByText('Coupon added')).toBeNull();
  expect(screen.getByText(noNetwork)).toBeOnTheScreen();
});

test.each([
  ['Your session has expired, please sign in again.', AppActions.setStatusTokenExpiredPopup],
  [/^You've been flagged/, AppActions.setStatusUserBlockedPopup],
  [/^We couldn’t find an email address/, AppActions.setStatusSocialEmptyEmailPopup],
  [/^We’re currently working on the app/, AppActions.setStatusMaintenancePopup],
  ['Scanning limit has been reached', AppSettingsActions.setIsOverlimitInfoModal],
])('"%s" closes for good', async (title, show) => {
  await dispatch(show(true));
  expect(screen.getByText(title)).toBeOnTheScreen();
  await press('Close');
  expect(screen.queryByText(title)).toBeNull();
  expect(JSON.stringify(store.getState())).not.toMatch(/"(show\w+Popup|isOverlimitInfoModal)":true/);
});

test('the address of the support opens a mail and leaves the popup open', async () => {
  recordedLinks.length = 0;
  await dispatch(AppActions.setStatusUserBlockedPopup(true));
  fireEvent.press(screen.getByText(/@/));
  await pass();
  const [, mail] = recordedLinks[0] as [string, string];
  expect(decodeURIComponent(mail)).toMatch(/^mailto:\S+@\S+\?subject=Hello!&body=.*Phone: \n/s);
  expect(store.getState().app.showUserBlockedPopup).toBe(true);
});

test('an update that is put off is remembered; one that must be made stays', async () => {
  const version = { soft_android: '9.0.0' };
  await dispatch(
    AppInfoActions.setAppInfo({ accessLevels: {}, params: {}, version }, null),
    AppActions.setShowSoftUpdatePopup(true),
  );
  await press('Close');
  expect(store.getState().app.showSoftUpdatePopup).toBe(false);
  expect(store.getState().appInfo.softVersion.android).toBe('9.0.0');

  await dispatch(AppActions.setStatusUpdatePopup(true));
  act(() => void simulateBackButton());
  await press('Update');
  expect(screen.getByText('New update available!')).toBeOnTheScreen();
});

describe('notices', () => {
  const shown = () => store.getState().appNotification.notifications.map(({ message }) => message);

  test('stay until they are closed, or by themselves as long as it takes to read them', async () => {
    const long = 'The shared bag Family was deleted. Your packages are now in your private bag.';
    await dispatch(notice({ message: 'First' }));
    await dispatch(notice({ message: long, autoClose: true }));
    await dispatch(notice({ message: 'Short', autoClose: true }));
    await dispatch(notice({ message: 'Last', toaster: true, variant: 'nonsense' }));
    await pass(500);
    expect(shown()).toEqual(['First', long, 'Last']);
    expect(screen.getByText(long).props).toMatchObject({ numberOfLines: 5 });
    const [first, , last] = screen.getAllByRole('button', { name: 'Close' });
    fireEvent.press(last!);
    expect(shown()).toEqual(['First', long]);
    fireEvent.press(first!);
    expect(shown()).toEqual(['First', long]);
    await pass();
    expect(shown()).toEqual([long]);
  });

  test('give the header free: good news by itself, the rest once it is read and the user has moved on', () => {
    jest.useFakeTimers();
    const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
    const move = (name: string) => act(() => navigationRef.navigate(name));
    function tell(...notices: Parameters<typeof notice>) {
      act(() => void store.dispatch(notice(...notices)));
      wait(1); // those of one millisecond share their id
    }
    tell({ message: 'Bought, see here', icon: 'check', link: 'coupon' });
    tell({ message: 'Refused' });
    tell({ message: 'Verified', icon: 'check-circle' });
    wait(3998);
    expect(shown()).toHaveLength(3);
    wait(1);
    expect(shown()).toEqual(['Bought, see here', 'Refused']);
    move('There');
    expect(shown()).toEqual(['Bought, see here']);
    tell({ message: 'Not sent' });
    move('Here');
    wait(3998);
    expect(shown()).toEqual(['Bought, see here', 'Not sent']);
    wait(1);
    expect(shown()).toEqual(['Bought, see here']);
    wait(3000);
    expect(shown()).toEqual([]);
  });

  test('count as read once they have been in front for long enough', () => {
    jest.useFakeTimers();
    const isReadAfter = (ms: number) => {
      act(() => jest.advanceTimersByTime(ms));
      return Boolean(store.getState().appNotification.notifications[0]!.isRead);
    };
    act(() => simulateAppState('background'));
    act(() => void store.dispatch(notice({ message: 'Paid', link: 'history' })));
    expect(isReadAfter(60_000)).toBe(false);
    act(() => simulateAppState('active'));
    expect([isReadAfter(9999), isReadAfter(1)]).toEqual([false, true]);
  });

  test('of a failure show the newest first, and run its action without closing', async () => {
    const { addErrorNotification } = AppErrorNotificationActions;
    const onPrimaryPress = jest.fn();
    await dispatch(addErrorNotification({ title: 'Old', body: '' }));
    await dispatch(addErrorNotification({ title: 'New', body: '', buttonPrimaryText: 'Help', onPrimaryPress }));
    expect(screen.queryByText('Old')).toBeNull();
    await press('Help');
    expect(onPrimaryPress).toHaveBeenCalledTimes(1);
    await press('Close');
    expect(screen.queryByText('New')).toBeNull();
    expect(screen.getByText('Old')).toBeOnTheScreen();
  });
});

describe('a campaign for users', () => {
  const card = (page: string, languages = '["en"]', place = 'cans') => ({
    id: page,
    extras: {
      [place]: 'yes',
      COUNTRIES: '["SE"]',
      LANGUAGE: languages,
      CURRENT_PAGE: page,
      TOTAL_PAGES: '10',
      POSITIVE_BUTTON_TYPE: 'next',
      POSITIVE_BUTTON_TEXT: `After ${page}`,
      CLOSE_BUTTON_TEXT: 'No, thanks',
    },
  });
  const begin = () =>
    dispatch(
      AppSettingsActions.setCountry('SE'),
      AppSettingsActions.setLocale('en'),
      AppSettingsActions.setAppFlyerExistingUserCampaignId('cans'),
      UserActions.loginSuccess({ id: 7 } as never),
    );
  const campaign = () => store.getState().appSettings.appFlyerExistingUserCampaignId;

  test('shows its pages in order, and once', async () => {
    simulateContentCards([card('10'), card('2'), card('9', '["sv"]'), card('3', 'broken')]);
    await begin();
    await press('After 2');
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000); // no double tap
    await press('After 10');
    clock.mockRestore();
    expect(campaign()).toBeNull();
    expect(screen.queryByText(/After/)).toBeNull();
  });

  test('begins with its own first page when it follows another', async () => {
    simulateContentCards([card('1'), card('2'), ...['3', '4'].map((page) => card(page, '["en"]', 'cups'))]);
    await begin();
    await press('After 1');
    await dispatch(AppSettingsActions.setAppFlyerExistingUserCampaignId('cups'));
    expect(screen.getByText('After 3')).toBeOnTheScreen();
  });

  test('without a page for this user is dropped', async () => {
    recordedProductAnalytics.length = 0;
    simulateContentCards([card('1', '["sv"]')]);
    await begin();
    expect(campaign()).toBeNull();
    expect(recordedProductAnalytics).toContainEqual([
      'track',
      'AppFlyer: Campaign card',
      expect.objectContaining({ onboardingCampaignTitle: 'NO_AVAILABLE_CARDS', campaignId: 'cans' }),
    ]);
  });
});
