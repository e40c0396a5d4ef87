import { fireEvent, screen } from '@testing-library/react-native';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { getInitialState } from '#/core/user/UserState';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { checkSymbol } from '../checkSymbol';
import { HistoryListItem } from './HistoryListItem';

function show(entry: Partial<HistoryEntry>) {
  const store = makeStore({
    preloadedState: { user: getInitialState({ currency: 'EUR', first_name: 'Ada', last_name: 'Berg' }) },
  });
  store.dispatch(AppInfoActions.setAppInfo({ exchangeRates: { EUR: 0.1 } } as never, null));
  const item = { id: '1', type: '', date: '2026-01-05', rewards_details: [], ...entry };
  renderIn(store, <HistoryListItem item={item} index={0} shouldBorderRender />);
  return store;
}

const read = () =>
  screen
    .queryAllByText(/./)
    .map(({ children }) => children.join(''))
    .join(' | ');

const cups = { image_recycling_id: 'cups', reward_per_item: true, items_count: 2, listOfValidCodes: ['Cup'] };

test.each<[Partial<HistoryEntry>, string]>([
  [{ type: 'vouchers', points: 200, co2: 5 }, '(No info about name) | Coupon | -200'],
  [{ type: 'donation_campaign', points: -40, to: 'Coast' }, 'Coast | Donation | -40'],
  [{ type: 'redeems_paypal', cash: 25 }, 'Withdrawal | -€2.50'],
  [{ type: 'referral', from: 'Bo', points: 50, cash: 250, xp: 3 }, 'Bo | Referral | 50 Coins | 25 €'],
  [{ type: 'transfers', from: 'Ada Berg', to: 'Bo', points: 50 }, 'Transfer | To: Bo | -50'],
  [{ type: 'transfers', from: 'Bo', to: 'Ada Berg', points: 50 }, 'Transfer | From: Bo | 50'],
  [{ type: 'transfers', from: 'Support\n\nCall 0900', points: 1 }, 'Transfer | From: Support Call 0900 | 1'],
  [{ type: 'transfers', from: 'Ada Before', to: 'Bo', cash: -25 }, 'Transfer | To: Bo | -€2.50'],
  [{ type: 'transfers', from: 'Ada Berg', to: 'Ada Berg', points: 50 }, 'Transfer | From: Ada Berg | 50'],
  [{ type: 'transfers', from: 'Ada Berg', to: 'Ada Berg', points: -50 }, 'Transfer | To: Ada Berg | -50'],
  [{ type: 'system', to: 'Ermolå', cash: 100 }, 'Transfer | To: Ermolå | -€10'],
  [{ type: 'system', from: 'Ermolå', to: 'Ada Berg', points: -50 }, 'Transfer | To: Ermolå | -50'],
  [
    { type: 'pre_scan', subtype: 'recycle', scan: { name: '-', code: '42' }, co2: 15, cash: 4, points: 1, xp: 5 },
    '42 | Dropped off | 5 | 1 | €0.40 | ~15',
  ],
  [{ type: 'scans', subtype: 'scans', scan: { name: '-' }, xp: 2 }, 'Scanned | 2'],
  [{ type: 'scans', scan: { name: 'Cider' }, gpcCategory: { age_restriction: 18 }, points: 1 }, '1'],
  [
    {
      type: 'approve_package',
      package_name: '-',
      package: { code: '42' },
      cash: 3,
      currency: 'SEK',
      rate: 1,
      rewards_details: [{ brand_name: { points: 0, cash: 0, xp: 1 } }, { material: {} }, { image: { xp: 5 } }],
    },
    'Barcode: 42 | 3 SEK | Added brand name | Added photo | 5',
  ],
  [{ type: 'constructor', subtype: '__proto__', points: 5 }, ''],
  [{ type: 'trophy_reward', achievement: { name: 'Hunt' }, points: 5 }, 'Hunt | Challenge | 5'],
  [{ type: 'trophy_reward', points: 5, extra_challenge_information: cups }, '5 | Cup | +2.5 | Cup | +2.5'],
  [{ type: 'trophy_reward', points: 5, extra_challenge_information: { ...cups, items_count: -1 } }, '5'],
  [{ type: 'treasure', extra: { type: 'RECYCLE', streak_in_row: 1 } }, '1 weeks | Treasure chest'],
  [{ type: 'treasure', mission_counter: 3 }, 'Mission 3 | Treasure chest'],
  [{ type: 'streak', streak_extra_data: { type: 'SCAN_DAILY', streak_in_row: 1 } }, '1 day | Daily scan streak'],
  [{ type: 'streak', streak_extra_data: { type: 'WEEKLY_SCANS', streak_in_row: 3 } }, '3 | WEEKLY SCANS'],
  [{ type: 'unheard_of', points: 5 }, ''],
])('%j reads "%s"', (entry, texts) => {
  show(entry);
  expect(read()).toBe(texts);
});

test.each(['scans', 'recycle'])('a name that the user may not read is not even beneath the veil (%s)', (subtype) => {
  show({ type: 'scans', subtype, scan: { name: 'Cider' }, gpcCategory: { age_restriction: 18 } });
  expect(screen.queryByText('Cider', { includeHiddenElements: true })).toBeNull();
});

test('what has earned nothing offers the reason if it has a barcode or none; another code does not', () => {
  const unpaid = { type: 'scans', points: 0, cash: 0 };
  const store = show({ ...unpaid, scan_code: '7310' });
  fireEvent.press(screen.getByRole('button'));
  expect(store.getState().appSettings.isOverlimitInfoModal).toBe(true);
  const offers = (scan_code?: string | null) => {
    show({ ...unpaid, scan_code });
    return screen.queryByRole('button') !== null;
  };
  expect([offers(null), offers('QR-1'), offers()]).toEqual([true, false, false]);
});

test.each([
  ['10.00', '', 'kr', '10kr'],
  ['-3.00', '+', 'SEK', '-3 SEK'],
  ['12.50', '-', 'XYZ', '-12.50'],
])('%s with the sign "%s" in %s reads %s', (value, sign, currency, text) => {
  expect(checkSymbol(value, sign, currency)).toBe(text);
});
