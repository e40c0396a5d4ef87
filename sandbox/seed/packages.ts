import type { MaterialName } from './materials';

export type Amounts = { points: number; cash: number; xp: number };

export type Package = {
  /** The text under the barcode, without blanks. */
  code: string;
  name: string;
  brand: string;
  material: MaterialName;
  image: string;
  /** Grams. */
  weight: number;
  /** Grams saved by recycling it. */
  co2: number;
  /** What dropping it off earns; cash in kronor, the service's base currency. */
  reward: Amounts;
  /** Food when absent. */
  category?: string;
  ageLimit?: number;
  /** The id of a coupon that its card suggests. */
  coupon?: string;
  /** The same for a cashback coupon. */
  cashback?: string;
  /** A shop pays for it, so the service refuses it. */
  hasDeposit?: boolean;
};

const COIN: Amounts = { points: 1, cash: 0, xp: 5 };
const PARTNER: Amounts = { points: 5, cash: 0, xp: 10 };
const MONEY: Amounts = { points: 0, cash: 0.5, xp: 10 };

/** Codes begin with 952, which no product in a shop does: the range is set aside for examples. */
export const packages: Package[] = [
  {
    code: '9520001100215',
    name: 'Oat drink, 1 l',
    category: 'Drinks',
    brand: 'havrik',
    material: 'carton',
    image: '/pictures/oat-drink.png',
    weight: 32,
    co2: 14,
    reward: PARTNER,
  },
  {
    code: '9520001100345',
    name: 'Strawberry yoghurt, 500 g',
    brand: 'havrik',
    material: 'plastic',
    image: '/pictures/yoghurt.png',
    weight: 18,
    co2: 27,
    reward: PARTNER,
    coupon: 'oat',
  },
  {
    code: '9520001200175',
    name: 'Orange juice, 1 l',
    category: 'Drinks',
    brand: 'solbrygd',
    material: 'carton',
    image: '/pictures/orange-juice.png',
    weight: 34,
    co2: 15,
    reward: COIN,
  },
  {
    code: '9520001200489',
    name: 'Apple cider 4.5 %, 750 ml',
    category: 'Drinks',
    brand: 'solbrygd',
    material: 'glass',
    image: '/pictures/cider.png',
    weight: 410,
    co2: 96,
    reward: COIN,
    ageLimit: 18,
  },
  {
    code: '9520001300233',
    name: 'Crushed tomatoes, 400 g',
    brand: 'tuvan',
    material: 'metal',
    image: '/pictures/tomatoes.png',
    weight: 52,
    co2: 118,
    reward: MONEY,
  },
  {
    code: '9520001300615',
    name: 'Green pesto, 190 g',
    brand: 'tuvan',
    material: 'glass',
    image: '/pictures/pesto.png',
    weight: 165,
    co2: 41,
    reward: MONEY,
    coupon: 'pesto',
  },
  {
    code: '9520001400155',
    name: 'Sea salt crisps, 200 g',
    brand: 'knapra',
    material: 'plastic',
    image: '/pictures/crisps.png',
    weight: 9,
    co2: 13,
    reward: COIN,
  },
  {
    code: '9520001400827',
    name: 'Rye crispbread, 450 g',
    brand: 'knapra',
    material: 'carton',
    image: '/pictures/crispbread.png',
    cashback: 'cashback-crispbread',
    weight: 26,
    co2: 11,
    reward: COIN,
  },
  {
    code: '9520001500374',
    name: 'Birch shampoo, 250 ml',
    category: 'Personal care',
    brand: 'bjorka',
    material: 'plastic',
    image: '/pictures/shampoo.png',
    weight: 31,
    co2: 46,
    reward: COIN,
  },
  {
    code: '9520001600128',
    name: 'Sparkling lemon, 330 ml',
    category: 'Drinks',
    brand: 'sprudla',
    material: 'metal',
    image: '/pictures/lemon-can.png',
    weight: 13,
    co2: 88,
    reward: COIN,
    hasDeposit: true,
  },
  {
    code: '95201870',
    name: 'Mint pastilles, 25 g',
    brand: 'knapra',
    material: 'metal',
    image: '/pictures/pastilles.png',
    weight: 14,
    co2: 33,
    reward: COIN,
  },
  {
    code: 'paper-cup',
    name: 'Paper cup',
    category: 'Drinks',
    brand: 'rostverk',
    material: 'carton',
    image: '/pictures/trophy-cups.png',
    weight: 9,
    co2: 4,
    reward: COIN,
  },
  {
    code: 'xxekoy_jywl_bbsv',
    name: 'Demo bottle',
    category: 'Drinks',
    brand: 'havrik',
    material: 'plastic',
    image: '/pictures/demo-bottle.png',
    weight: 24,
    co2: 36,
    reward: COIN,
  },
];
