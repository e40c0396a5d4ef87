import { inDays } from '../days';
import { demoUser } from './users';

export type Coupon = {
  id: string;
  /** "kupong" is shown at a till, "url" is used in a web shop, "receipt" is cashback. */
  method: 'kupong' | 'url' | 'money' | 'receipt';
  brand?: string;
  title: string;
  description: string;
  picture: string;
  /** Its price. */
  points: number;
  /** What it pays, in the service's base currency. */
  cash?: number;
  /** How many are left for all users together. */
  stock: number;
  /** How often one user gets it at all. */
  userLimit?: number;
  /** One user gets it once in so many days. */
  everyDays?: number;
  start: string;
  end: string;
  isShareable?: boolean;
  stores?: string[];
  notice?: string;
};

/** A coupon that a user has taken. */
export type Redeem = {
  id: string;
  owner: number;
  couponId: string;
  code: string;
  date: string;
  isUsed: boolean;
  isShared: boolean;
};

const season = { stock: 500, start: inDays(-30), end: inDays(90) };

type Details = Pick<Coupon, 'title' | 'description' | 'points'> & Partial<Coupon>;

const coupon = (id: string, brand: string, details: Details): Coupon => ({
  id,
  brand,
  method: 'kupong',
  picture: `/pictures/coupon-${id}.png`,
  ...season,
  ...details,
});

const money = (cash: number, points: number, details?: Partial<Coupon>): Coupon => ({
  id: `money-${cash}`,
  method: 'money',
  title: 'Coins into money',
  description: 'The money goes to your balance at once. Your account has to be a week old.',
  picture: `/pictures/money-${cash}.png`,
  points,
  cash,
  ...season,
  ...details,
});

const cashback = (name: string, brand: string, details: Omit<Details, 'description'>): Coupon =>
  coupon(`cashback-${name}`, brand, {
    method: 'receipt',
    description: 'Buy it in any shop, send us the receipt, and the money comes back to your balance.',
    picture: `/pictures/cashback-${name}.png`,
    ...details,
  });

/** Every kind in every state. Days are counted from the start of the sandbox. */
export const coupons: Coupon[] = [
  coupon('bun', 'degboden', {
    title: 'A cinnamon bun, on the house',
    description: 'Still warm if you come before nine.',
    points: 60,
    everyDays: 1,
    isShareable: true,
    stores: ['All Degboden bakeries'],
  }),
  coupon('cinema', 'filmljus', {
    title: 'Two cinema tickets for the price of one',
    description: 'For any film from Monday to Thursday. Enter your code when you book.',
    method: 'url',
    points: 150,
    stock: 4,
    userLimit: 2,
  }),
  coupon('ice-cream', 'frostbar', {
    title: 'A second scoop for free',
    description: 'Cloudberry, bilberry or whatever the forest gave this week.',
    points: 40,
    end: inDays(2),
    isShareable: true,
    stores: ['Frostbär at the harbour', 'Frostbär in the market hall'],
  }),
  coupon('oat', 'havrik', {
    title: '30 % off any oat drink',
    description: 'Plain, barista or chocolate.',
    points: 25,
    everyDays: 7,
    stores: ['All grocers that sell Havrik'],
  }),
  coupon('bike', 'ekerhjul', {
    title: 'A day on a hired bicycle',
    description: 'With helmet, lock and a map of the coast road.',
    points: 200,
    userLimit: 1,
    stores: ['Ekerhjul at the central station'],
    notice: 'Bring an identity card.',
  }),
  coupon('pesto', 'tuvan', {
    title: 'Three jars of pesto for two',
    description: 'Green, red, or both.',
    points: 35,
    stores: ['All grocers that sell Tuvan'],
  }),
  coupon('seeds', 'grodda', {
    title: 'A packet of meadow seeds',
    description: 'Enough for a balcony box, and for the bees that find it.',
    method: 'url',
    points: 30,
    isShareable: true,
  }),
  coupon('beans', 'rostverk', {
    title: '20 % off a bag of beans',
    description: 'Whole, or ground while you wait.',
    points: 80,
    stores: ['All Rostverk coffee bars'],
  }),
  coupon('tent', 'fjallsteg', {
    title: 'Borrow a tent for a weekend',
    description: 'For two people and any weather.',
    method: 'url',
    points: 2500,
  }),
  coupon('coffee', 'rostverk', {
    title: 'A coffee in your own cup',
    description: 'Bring a cup, and we fill it. Once a day.',
    points: 0,
    everyDays: 1,
    stores: ['All Rostverk coffee bars'],
  }),
  coupon('book', 'bladvik', {
    title: 'A paperback to welcome you',
    description: 'Any book from the green shelf.',
    points: 0,
    userLimit: 1,
    stores: ['Bladvik in the old town'],
  }),
  coupon('soap', 'loddra', {
    title: 'A free refill of hand soap',
    description: 'Up to half a litre, in any bottle.',
    points: 50,
    stock: 0,
    stores: ['All Löddra refill stations'],
  }),
  coupon('last-summer', 'frostbar', {
    title: 'Last summer’s sundae',
    description: 'Its time is over, so the store leaves it out.',
    picture: '/pictures/coupon-ice-cream.png',
    points: 40,
    start: inDays(-200),
    end: inDays(-100),
  }),
  money(1, 100),
  money(2, 190, { everyDays: 1 }),
  money(5, 450, { stock: 3 }),
  money(10, 850, { end: inDays(2) }),
  money(25, 2000),
  money(50, 3800, { stock: 0 }),
  cashback('crispbread', 'knapra', { title: 'Money back on rye crispbread', points: 20, cash: 8 }),
  cashback('juice', 'solbrygd', { title: 'Half of your orange juice is on us', points: 30, cash: 12.5, everyDays: 7 }),
  cashback('tomatoes', 'tuvan', { title: 'Try crushed tomatoes for free', points: 0, cash: 15, userLimit: 1 }),
  cashback('oat', 'havrik', { title: 'Money back on an oat drink', points: 15, cash: 5, stock: 3, end: inDays(2) }),
  cashback('shampoo', 'bjorka', { title: 'A year of birch shampoo', points: 900, cash: 240 }),
  cashback('crisps', 'knapra', { title: 'Money back on sea salt crisps', points: 10, cash: 6, stock: 0 }),
];

const taken = { owner: demoUser.id, isShared: false };

export const redeems: Redeem[] = [
  { ...taken, id: 'redeem-book', couponId: 'book', code: '952700418263', date: inDays(-15), isUsed: true },
  {
    ...taken,
    id: 'redeem-coffee',
    couponId: 'coffee',
    code: '952700731954',
    // Good for minutes, from each start of a service.
    get date() {
      return inDays(0);
    },
    isUsed: false,
  },
];
