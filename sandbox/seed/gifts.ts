/** What a gift link holds. Each account and each device opens it once. */
export type Gift = {
  code: string;
  name: string;
  reward: { points: number; cash: number };
  isExpired?: boolean;
  openedBy: { owner: number; device: string }[];
};

export const gifts: Gift[] = [
  { code: 'WELCOME', name: 'A small gift', reward: { points: 100, cash: 0 }, openedBy: [] },
  { code: 'JACKPOT', name: 'A large gift', reward: { points: 3000, cash: 25 }, openedBy: [] },
  { code: 'LASTYEAR', name: 'An expired gift', reward: { points: 50, cash: 0 }, isExpired: true, openedBy: [] },
];

export const linkTo = ({ code }: Pick<Gift, 'code'>) => `gettobrin://gift?params=${btoa(JSON.stringify({ code }))}`;
