import type { LotteryStage } from '../lotteryStages';
import { demoUser } from './users';

export type Lottery = {
  id: string;
  name: string;
  art: string;
  /** Each of its packages that is dropped off is a ticket. */
  brand: string;
  days: [first: number, last: number];
  stage: LotteryStage;
  /** When it stopped giving tickets, where that was before its last day. */
  closedAt?: string;
  /** A prize with a text is sent by post. */
  prizes: { winners: number; prize: { points?: number; cash?: number; text?: string } }[];
  /** Of the prize that those who take part get, when it is won. */
  wonLevel?: number;
  /** Tickets from before the history begins, by user. */
  tickets?: Record<number, number>;
  claimedBy: number[];
};

const MONEY = [
  { winners: 1, prize: { cash: 500 } },
  { winners: 10, prize: { points: 200 } },
  { winners: 50, prize: { points: 20 } },
];
const past = () => ({ brand: 'havrik', tickets: { [demoUser.id]: 4 }, claimedBy: [] });

export const lotteries: Lottery[] = [
  {
    id: 'lottery-spring',
    name: 'Havrik lottery',
    art: 'tickets',
    brand: 'havrik',
    days: [-1, 20],
    stage: 'Running',
    prizes: MONEY,
    claimedBy: [],
  },
  {
    id: 'lottery-spa',
    name: 'Spa box lottery',
    art: 'gift',
    brand: 'bjorka',
    days: [-14, 9],
    stage: 'Running',
    prizes: [{ winners: 3, prize: { text: 'A box of birch soaps' } }],
    claimedBy: [],
  },
  {
    ...past(),
    id: 'lottery-picnic',
    name: 'Picnic lottery',
    art: 'gift',
    days: [-30, -2],
    stage: 'Drawing',
    prizes: MONEY,
  },
  {
    ...past(),
    id: 'lottery-autumn',
    name: 'Autumn lottery',
    art: 'tickets',
    days: [-50, -10],
    stage: 'Won',
    wonLevel: 2,
    prizes: MONEY,
  },
  {
    ...past(),
    id: 'lottery-winter',
    name: 'Winter lottery',
    art: 'bike',
    days: [-80, -20],
    stage: 'Won',
    prizes: [{ winners: 1, prize: { text: 'A cargo bicycle' } }],
  },
  {
    ...past(),
    id: 'lottery-summer',
    name: 'Summer lottery',
    art: 'coast',
    days: [-140, -100],
    stage: 'Lost',
    prizes: MONEY,
  },
];
