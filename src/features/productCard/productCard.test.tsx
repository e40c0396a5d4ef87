import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { Brand } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import type { AppInfoRecord } from '#/core/appInfo/AppInfoRecord';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { UserActions } from '#/core/user/userSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { ChallengeActions, type ChallengeRecord } from '#/features/challenges/challengesSlice';
import { LotteryActions, type LotteryRecord } from '#/features/challenges/lotteriesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { createLanguage } from '#/i18n/createLanguage';
import { LanguageContext } from '#/i18n/messages';
import { simulateAlertPress } from '#/platform/alert';
import { openDatePickers } from '#/platform/datePicker';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { InfoBanner } from './components/InfoBanner';
import { Intent } from './components/Intent';
import { PackageInstruction } from './components/PackageInstruction';
import { ProductCardSheet } from './components/ProductCardSheet';
import { ProductCard } from '#/features/scanner/components/ProductCard';
import { ScannedProductCard } from './components/ScannedProductCard';
import type { ProductScan } from './ProductScan';

jest.mock('#/core/navigation/navigationService', () => ({
  ...jest.requireActual('#/core/navigation/navigationService'),
  navigate: jest.fn(),
  navigateAnotherStackWithParams: jest.fn(),
}));
const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);

const coupons = (...data: Voucher[]) => VouchersActions.getVouchersSuccess({ data, isChanged: true });
const brand = (fields: Partial<Brand>) =>
  BrandsActions.getBrandsSuccess({ data: [{ id: 'havrik', ...fields } as Brand] });

const { actions: dispatched, record } = recordActions();
let store: ReturnType<typeof makeStore>;
const dispatch = (...actions: object[]) => act(() => actions.forEach((action) => store.dispatch(action as Action)));

const grant = (...levels: string[]) =>
  AppInfoActions.setAppInfo(
    {
      accessLevels: Object.fromEntries(levels.map((level) => [level, {}])),
      params: {},
      exchangeRates: { SEK: 1 },
    } as unknown as AppInfoRecord,
    null,
  );

const show = (element: ReactElement) =>
  renderIn(
    store,
    <Window>
      <SheetHost>{element}</SheetHost>
    </Window>,
  );

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(); // the sheet component misses its native scroll view
  dispatched.length = 0;
  store = makeStore({ middleware: record });
  dispatch(
    grant('SHOW_POINTS', 'SHOW_CASH', 'SHOW_SPONSORED_BLOCK'),
    UserActions.updateProfileSuccess({ data: { currency: 'SEK' } }),
  );
});
afterEach(() => jest.useRealTimers());

const oats: ProductScan = {
  id: 's1',
  code: '7310',
  code_type: 'ean13',
  package_id: 'p1',
  name: 'Oat drink',
  brand_id: 'havrik',
  material: {
    _id: 'carton',
    name: 'Carton',
    station_types_id: [],
    recycle_information: [{ data: { title: 'Fold it' } }],
  },
  value: { cash: 0, points: 0, xp: 0, co2: 25 },
  scanReward: [{ data: { xp: 5 } }],
};

const asking = (...ids: string[]): ProductScan => ({
  allowToChange: true,
  packageReviewFields: ids.map((id) => ({ id, active: true, status: 'NO_REVIEW' })),
});

describe('right after the scan', () => {
  test.each<[string, ProductScan | undefined, string[], string[]]>([
    ['a known package', oats, ['Oat drink', 'Carton', '~25g CO₂', '5', 'Fold it'], []],
    ['equal packages of one photo', { ...oats, sameMultiItems: 3 }, ['3x Oat drink', '~25g CO₂', '15'], []],
    [
      'an unknown package',
      { ...oats, ...asking('package_name', 'material'), name: '-', material: undefined },
      ['What’s this called?', 'Add name', 'Read on pack.'],
      ['-', 'What material is this?'],
    ],
    [
      'a missing material',
      { ...oats, ...asking('material') },
      ['Oat drink', 'What material is this?', 'Add material'],
      ['Carton', 'Fold it'],
    ],
    [
      'a question that the app does not know',
      { ...oats, ...asking('package_wrapper_type', 'colour') },
      ['Oat drink', 'Fold it'],
      ['TEXT_NOT_FOUND'],
    ],
    ['noise in a sum', { ...oats, value: { ...oats.value!, co2: 0.1 + 0.2 } }, ['~0.3g CO₂'], []],
    ['nothing at all', undefined, ['Read on pack.', 'No data'], []],
  ])('%s', (_what, scan, shown, hidden) => {
    show(<ScannedProductCard scan={scan} />);
    shown.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
    hidden.forEach((text) => expect(screen.queryByText(text)).toBeNull());
  });

  test('a question is handed over with all that is missing, and the card closes in between', async () => {
    jest.useFakeTimers();
    const onClose = jest.fn(() => dispatched.push({ type: 'closed' }));
    const scan = { ...oats, ...asking('package_size', 'package_name') };
    show(<ScannedProductCard scan={scan} onClose={onClose} />);
    dispatched.length = 0;
    fireEvent.press(screen.getByText('Add size'));
    expect(dispatched).toEqual([]);
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(dispatched).toEqual([
      { type: 'CrowdsourcedPackages/SET_PACKAGE_INFO_MISSING', data: scan.packageReviewFields },
      {
        type: 'CrowdsourcedPackages/SET_PACKAGE_DATA',
        data: { code: '7310', code_type: 'ean13', packageId: 'p1' },
      },
      { type: 'CrowdsourcedPackages/SET_ACTIVE_QUESTION_ID', id: 'package_size' },
      { type: 'closed' },
      { type: 'CrowdsourcedPackages/SET_IS_CROWDSOURCED_PACKAGES_MODAL_VISIBLE', value: true },
    ]);
  });

  test('a photo has a screen of its own, which opens at once', async () => {
    jest.useFakeTimers();
    show(<ScannedProductCard scan={{ ...oats, ...asking('image') }} />);
    dispatched.length = 0;
    fireEvent.press(screen.getByRole('button', { name: 'Want to add a photo?' }));
    expect(navigate).toHaveBeenCalledWith('ScannerNewPackagePhoto', { code: '7310' });
    await act(() => jest.advanceTimersByTimeAsync(500));
    expect(dispatched.at(-1)).toMatchObject({ id: 'image' });
    expect(sendEvent.mock.calls).toEqual([
      [ANALYTICS_EVENTS.ADD_PACKAGE_V3_CLICK_ADD_PHOTO, { origin: 'productCard' }],
    ]);
  });
});

describe('what not everybody may see', () => {
  const cider: ProductScan = {
    ...oats,
    value: { ...oats.value!, age_restriction_value_token: 'T' },
    gpcCategory: { age_restriction: 18, type: 'COUPON', item_id: 'c1' },
  };
  const coupon = { id: 'c1', active: true, title: 'A free glass' } as Voucher;
  const saveButton = () => screen.getByTestId('button-submit-age');
  async function pick(day: Date) {
    fireEvent.press(screen.getByText('Select your birthday'));
    await act(async () => openDatePickers[0]!.onClose(day));
    fireEvent.press(saveButton());
  }

  beforeEach(() => {
    dispatch(coupons(coupon), brand({ name: 'Havrik', connected: true, packageInstructions: {} }));
    show(<ScannedProductCard scan={cider} />);
    expect(screen.queryByText('A free glass')).toBeNull();
  });

  test('no dialog is called by its name', () => {
    show(<ProductCardSheet scanData={cider} />);
    expect(screen.getByLabelText('Age-restricted content')).toBeTruthy();
  });

  test('a birthday that the user takes back is not sent', async () => {
    expect(saveButton()).toBeDisabled();
    await pick(new Date(1990, 4, 20));
    await act(async () => simulateAlertPress('Cancel'));
    expect(screen.getByText('Select your birthday')).toBeOnTheScreen();
    expect(saveButton()).toBeDisabled();
    expect(dispatched.some(({ type }) => type === UserActions.updateProfile.type)).toBe(false);
  });

  test.each([
    ['old enough', 1990, true],
    ['too young', new Date().getFullYear() - 17, false],
  ])('%s: the card follows the birthday on the spot', async (_who, year, isOldEnough) => {
    await pick(new Date(year, 0, 20));
    await act(async () => simulateAlertPress('Yes'));
    const date = `01-20-${year}`;
    const sent = dispatched.at(-1) as ReturnType<typeof UserActions.updateProfile>;
    expect(sent.data).toEqual({ date_of_birth: date, age_restriction_value_token: 'T' });
    dispatch(UserActions.updateProfileSuccess({ data: { dateOfBirth: date } }));
    await act(async () => sent.resolve?.({}));
    expect(screen.queryByText('Select your birthday')).toBeNull();
    expect(screen.queryAllByText('A free glass')).toHaveLength(isOldEnough ? 1 : 0);
    expect(screen.queryAllByText('Age-restricted content')).toHaveLength(isOldEnough ? 0 : 1);
    const beneathTheVeil = { includeHiddenElements: true };
    for (const name of ['Oat drink', 'Havrik']) {
      expect(screen.queryAllByText(name, beneathTheVeil)).toHaveLength(isOldEnough ? 1 : 0);
    }
  });
});

describe('suggested rewards', () => {
  const cashback = { id: 'c1', active: true, title: 'Half the price', couponMethod: 'kupong' } as Voucher;
  const others = { c2: { amount: 1, data: cashback }, c3: { amount: 1, data: cashback } };
  const redeems = (soldOut: boolean) =>
    RedeemsActions.getNextPossibleRedeemsReceiptsSuccess({ c1: { redeemsLeft: 1, soldOut } });
  const challenge = { id: 'ch1', showInList: true, description: 'Ten cans', goal: 10, extraInfo: { result: 3 } };
  const lottery = { id: 'l1', name: 'A weekend at the sea', userTickets: 2 };

  const suggest = (type: string, item_id?: string) => {
    const onClose = jest.fn();
    show(<Intent scan={{ gpcCategory: { type, item_id, brand_id: 'havrik' } }} onCloseButtonPress={onClose} />);
    return onClose;
  };

  beforeEach(() =>
    dispatch(
      coupons(cashback),
      ReceiptsActions.getVouchersReceiptsSuccess({ data: [cashback], isChanged: true }),
      ReceiptsActions.setCart(others),
      redeems(false),
      brand({ name: 'Havrik' }),
      ChallengeActions.getChallengesSuccess([challenge as ChallengeRecord]),
      LotteryActions.getActiveLotteriesSuccess([lottery as LotteryRecord]),
    ),
  );

  test.each([
    ['CASHBACK', 'c1', 'Half the price', 'Balance', 'Voucher', { id: 'c1', mode: 'receipt' }],
    ['COUPON', 'c1', 'Half the price', 'Balance', 'Voucher', { id: 'c1', mode: 'voucher' }],
    ['CHALLENGE', 'ch1', 'Ten cans', 'JOURNEY_STACK', 'TrophyDetails', { item: challenge, isChallenge: true }],
    ['LOTTERY', 'l1', '2 tickets collected', 'JOURNEY_STACK', 'TrophyDetails', { item: lottery }],
  ])('%s leads to its screen and closes the card', async (type, id, title, stack, screenName, params) => {
    const onClose = suggest(type, id);
    await act(async () => fireEvent.press(screen.getByText(title)));
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(navigateAnotherStackWithParams).toHaveBeenCalledWith(stack, screenName, expect.objectContaining(params));
  });

  test.each([
    ['a cashback sells out', 'CASHBACK', 'c1', () => redeems(true)],
    ['a coupon ends', 'COUPON', 'c1', () => coupons({ ...cashback, active: false })],
    ['the last day of a coupon passes', 'COUPON', 'c1', () => coupons({ ...cashback, redeemEndDate: new Date(0) })],
    [
      'a challenge is reached',
      'CHALLENGE',
      'ch1',
      () => ChallengeActions.getChallengesSuccess([{ ...challenge, extraInfo: { result: 10 } } as ChallengeRecord]),
    ],
    ['a lottery is over', 'LOTTERY', 'l1', () => LotteryActions.getActiveLotteriesSuccess([])],
  ])('when %s, the open card drops it', (_what, type, id, change) => {
    suggest(type, id);
    expect(screen.getByText('Sponsored')).toBeOnTheScreen();
    dispatch(change());
    expect(screen.queryByText('Sponsored')).toBeNull();
  });

  test('a cashback goes on the list and off it, without opening anything', async () => {
    const onClose = suggest('CASHBACK', 'c1');
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Add to list' })));
    expect(dispatched.at(-3)).toMatchObject({ type: 'Receipts/CART_SET_AMOUNT', data: cashback, amount: 1 });
    expect(sendEvent).toHaveBeenCalledWith(ANALYTICS_EVENTS.CASHBACK_LIST_UPDATED, {
      0: 'c2',
      1: 'c3',
      couponId: 'c1',
    });
    expect(store.getState().balance.isRedDotOnRewardsTab).toBe(true);

    dispatch(ReceiptsActions.setCart({ c1: { amount: 1, data: cashback } }));
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Remove from list' })));
    expect(dispatched.at(-2)).toMatchObject({ type: 'Receipts/CART_REMOVE_ITEM', data: cashback });
    expect(sendEvent).toHaveBeenCalledWith(ANALYTICS_EVENTS.CASHBACK_LIST_CLEARED);
    expect(onClose).not.toHaveBeenCalled();
  });

  test('a partner that keeps its name to itself is thanked for in general', () => {
    suggest('OWNER_CATEGORY');
    expect(screen.getByText('Earn more with Havrik')).toBeOnTheScreen();
    dispatch(brand({ name: 'Havrik', showOnProductCard: false }));
    expect(screen.getByText('Thanks for recycling.')).toBeOnTheScreen();
    dispatch(grant());
    expect(screen.queryByText('Thanks for recycling.')).toBeNull();
  });
});

describe('the band tells the best of what a package brings', () => {
  const reward = (data: object) => ({ recycleReward: [{ data }] });
  test.each<[string, ProductScan, string | null]>([
    ['money before coins', reward({ cash: 1.239, points: 5 }), '1.23 SEK'],
    ['one coin', reward({ points: 1 }), '1 Coin'],
    ['coins of both kinds', reward({ points: 2, connected_points: 3 }), '5 Coins'],
    ['experience', reward({ xp: 7 }), '7 XP'],
    ['a limit', { ...reward({ points: 1 }), overLimit: true, overLimitError: { title: 'Enough' } }, 'Enough'],
    ['a limit without a word', { ...reward({ points: 1 }), overLimit: true, overLimitError: {} }, '1 Coin'],
    ['equal packages of one photo', { ...reward({ points: 5 }), sameMultiItems: 3 }, '15 Coins'],
    ['nothing', {}, null],
  ])('%s', (_what, scan, shown) => {
    show(<InfoBanner scanData={scan} />);
    if (shown) expect(screen.getByText(shown)).toBeOnTheScreen();
    else expect(screen.queryByText(/get/)).toBeNull();
  });

  test('where cash is not shown, coins are', () => {
    dispatch(grant('SHOW_POINTS'));
    show(<InfoBanner scanData={reward({ cash: 1, points: 5 })} />);
    expect(screen.getByText('5 Coins')).toBeOnTheScreen();
  });

  test.each([
    ['en', 'row'],
    ['ar', 'row-reverse'],
  ] as const)('in "%s" the amount ends the sentence', (locale, flexDirection) => {
    show(
      <LanguageContext value={createLanguage(locale, {})}>
        <InfoBanner scanData={reward({ xp: 7 })} />
      </LanguageContext>,
    );
    let row = screen.getByText('7 XP').parent;
    while (row && typeof row.type !== 'string') row = row.parent;
    expect(row).toHaveStyle({ flexDirection });
  });
});

test("a brand's instructions come in the user's language or not at all", async () => {
  const packageInstructions = {
    how: { en: { title: 'Twist', name: 'Then press.' }, sv: { title: 'Vrid' } },
    law: { en: { name: '<p>Fees <b>apply</b></p>' } },
    swedish: { sv: { title: 'Vrid' } },
  };
  dispatch(brand({ packageInstructions }));
  const data = { ...oats, packageInstructionId: 'how', legalInstructionId: 'law' };
  show(
    <>
      <PackageInstruction data={data} />
      <PackageInstruction data={data} isLegalInstruction />
      <PackageInstruction data={{ ...oats, packageInstructionId: 'swedish' }} />
    </>,
  );
  expect(screen.getByText('Twist')).toBeOnTheScreen();
  expect(await screen.findByText('Fees apply', {}, { timeout: 20_000 })).toBeOnTheScreen();
  expect(screen.queryByText('Vrid')).toBeNull();
});

describe('the card that opens anywhere', () => {
  const open = (scan: object | null) => dispatch(ScannerActions2.setScanDetails(scan as never));
  const report = () => screen.queryByRole('button', { name: 'Report a problem' });

  test('shows the package that was stored last, with its own values', () => {
    show(<ProductCard />);
    expect(screen.queryByRole('dialog')).toBeNull();
    open({ ...oats, co2: 12, recycleReward: [{ data: { points: 2 } }] });
    expect(screen.getByText('~12g CO₂')).toBeOnTheScreen();
    open({ id: 's2', code: 'BR:1', name: '-', co2: 40, recycleReward: [{ data: { points: 9 } }] });
    ['BR:1', '~40g CO₂', '9 Coins'].forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
    expect(report()).toBeNull();
  });

  test('a report closes it first', () => {
    const onClose = jest.fn();
    show(<ProductCard onClose={onClose} />);
    open(oats);
    fireEvent.press(report()!);
    expect(store.getState().scanner2.scanDetails).toBeNull();
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(navigate).toHaveBeenCalledWith('REPORT_PACKAGE', { packageId: 'p1' });
  });

  test.each([
    ['to a screen closes it', 'app_navigation', 'rewards', false],
    ['to a tab of one closes it', 'app_navigation', 'EXPLORE_TAB_REWARDS', false],
    ['to a place of later versions leaves it open', 'app_navigation', 'moon', true],
    ['out of the app leaves it open', 'external_web', 'https://example.com', true],
  ])('a link %s', async (_what, web_button_type, web_link_for_button, isOpen) => {
    const en = { web_button_type, web_link_for_button, web_button_label: 'Read more' };
    dispatch(brand({ packageInstructions: { how: { en } } }));
    show(<ProductCard />);
    open({ ...oats, packageInstructionId: 'how' });
    await act(async () => void fireEvent.press(screen.getByText('Read more')));
    expect(Boolean(store.getState().scanner2.scanDetails)).toBe(isOpen);
  });

  test('the demo offers neither reward nor report', () => {
    show(<ProductCard isDemoScan scanData={{ ...oats, xp: 0, recycleReward: [{ data: { points: 2 } }] }} />);
    expect(screen.getByText('0')).toBeOnTheScreen();
    expect(screen.queryByText('2 Coins')).toBeNull();
    expect(report()).toBeNull();
  });
});
