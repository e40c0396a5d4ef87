import { inDays } from '../days';
import { newEntry, type HistoryEntry } from '../ledger';
import { newId } from '../newId';
import { redeemEntry } from '../redeeming';
import { dropOffEntry, newScan, scanEntry } from '../scan';
import { coupons, redeems } from './coupons';
import { packages } from './packages';
import { demoUser, euroUser, friendUser, veteranUser } from './users';

const owner = demoUser.id;

const daysAgo = (days: number) => inDays(-days);

/** A bag of packages, scanned and dropped off on the same day. */
function visit(days: number, names: string[], by = owner, status: HistoryEntry['status'] = 'SUCCESS'): HistoryEntry[] {
  const date = daysAgo(days);
  const receipt_id = newId();
  return packages
    .filter(({ name }) => names.some((begin) => name.startsWith(begin)))
    .map((product) => newScan({ owner: by, product, code: product.code, createdAt: date }))
    .flatMap((scan) => [scanEntry(scan), dropOffEntry(scan, { receipt_id, date, status })]);
}

const HOUSEHOLD = [
  'Oat drink',
  'Crushed tomatoes',
  'Strawberry yoghurt',
  'Orange juice',
  'Sea salt crisps',
  'Green pesto',
  'Rye crispbread',
];

/** Every other week for two years, with bags of changing size. */
const fortnightly = Array.from({ length: 52 }, (_, turn) =>
  visit(14 * (turn + 1), HOUSEHOLD.slice(0, 2 + ((turn * 5) % 6)), veteranUser.id),
).flat();

const me = veteranUser.fullname;
const SERVICE = 'Ermolå';
const TEA = { scan_code: '9520009900015', scan: { name: 'Loose tea, 150 g', code: '9520009900015' } };

const KINDS: [type: string, details: Partial<HistoryEntry>][] = [
  ['vouchers', { points: -30, voucher: { title: 'A cinnamon bun for free' } }],
  ['money_vouchers', { points: -200, cash: 2 }],
  ['receipts', { cash: 12.5 }],
  ['donations', { cash: -25, to: 'Old Woods Trust' }],
  ['donation_campaign', { points: -40, to: 'Clean Coast' }],
  ['redeems', { cash: -100 }],
  ['redeems_trustly', { cash: -60 }],
  ['redeems_paypal', { cash: -55 }],
  ['referral', { points: 100, cash: 20, from: friendUser.fullname }],
  ['transfers', { points: -50, from: me, to: 'Robin Rinse' }],
  ['transfers', { cash: 15, from: 'Robin Rinse', to: me }],
  ['system', { points: 75, from: SERVICE, to: me }],
  ['system', { points: -5, from: SERVICE, to: me }],
  [
    'approve_package',
    {
      points: 6,
      xp: 15,
      package_name: TEA.scan.name,
      package: { code: TEA.scan_code },
      rewards_details: [
        { brand_name: { points: 0, cash: 0 } },
        { material: { points: 2, xp: 5 } },
        { image: { points: 4, xp: 10 } },
      ],
    },
  ],
  ['trophy_reward', { cash: 400, achievement: { name: 'A year of sorting' } }],
  [
    'trophy_reward',
    {
      points: 30,
      achievement: { name: 'Cup hunt' },
      extra_challenge_information: {
        image_recycling_id: 'cups',
        reward_per_item: true,
        items_count: 3,
        listOfValidCodes: ['Paper cup'],
      },
    },
  ],
  ['gift_reward', { points: 250 }],
  ['mission', { xp: 40, points: 20, mission_counter: 3 }],
  ['treasure', { xp: 10, points: 25, mission_counter: 3 }],
  ['treasure', { points: 15, extra: { type: 'SCAN_DAILY', streak_in_row: 5 } }],
  ['streak', { xp: 5, streak_extra_data: { type: 'RECYCLE', streak_in_row: 4 } }],
  ['lottery', { points: 200, lottery_name: 'Autumn lottery' }],
  // Over the daily limit, so they earned nothing.
  ['scans', { ...TEA, subtype: 'recycle', co2: 9, receipt_id: newId() }],
  ['pre_scan', { ...TEA, subtype: 'scans' }],
];

/** Three a day, from yesterday back. */
const everyKind = KINDS.map(([type, details], place) =>
  newEntry(veteranUser.id, type, { ...details, date: daysAgo(1 + Math.floor(place / 3) + place / 1e5) }),
);

/** What the demo user did before the first look. Days are counted back from the start of the sandbox. */
export const history: HistoryEntry[] = [
  newEntry(owner, 'gift_reward', { date: daysAgo(40), points: 250 }),
  ...visit(34, ['Oat drink', 'Orange juice', 'Crushed tomatoes']),
  newEntry(owner, 'trophy_reward', { date: daysAgo(28), cash: 200, achievement: { name: 'Spring clean' } }),
  newEntry(owner, 'referral', { date: daysAgo(21), points: 100, cash: 20, from: 'Friendly Neighbour' }),
  ...visit(12, ['Strawberry yoghurt', 'Green pesto', 'Rye crispbread', 'Birch shampoo']),
  newEntry(owner, 'donations', { date: daysAgo(9), cash: -5, to: 'Clean Coast' }),
  ...visit(3, ['Oat drink', 'Sea salt crisps', 'Crushed tomatoes']),
  ...redeems.map((redeem) =>
    redeemEntry(
      redeem,
      coupons.find(({ id }) => id === redeem.couponId)!,
    ),
  ),
  newEntry(euroUser.id, 'gift_reward', { date: daysAgo(15), points: 120, cash: 300 }),
  ...fortnightly,
  ...everyKind,
  ...visit(10, ['Apple cider'], veteranUser.id),
  ...visit(1.01, ['Birch shampoo'], veteranUser.id, 'PENDING'),
];
