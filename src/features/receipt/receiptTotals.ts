import type { ScanRecord } from '#/api/records/scan';
import { RECYCLING_GROUPS } from '#/core/constants';
import { getSinglePluralLocale } from '#/core/locale/getSinglePluralLocale';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { sumOf, type RewardEntry } from '#/core/rewards/RewardScheme';
import type { LotteryRecord } from '#/features/challenges/lotteriesSlice';
import type { ReceiptPayloads } from '#/features/levels/levelsSlice';
import messages from '#/i18n/messages';
import { calculatePersonalTickets } from '#/features/challenges/lotteryTickets';

/** Cash is in the service's base currency, CO2 in grams. */
export type ReceiptRewardSums = { points: number; cash: number; co2: number; xp: number; tickets: number };

type StreamReward = NonNullable<ReceiptPayloads>[number]['reward'];

/** A recycled package, or an entry of the update stream. */
type Item = { recycleReward?: RewardEntry[]; reward?: StreamReward; co2?: number };

export function getRewards(items: Item[], market: string): ReceiptRewardSums {
  const rewards = items.flatMap(
    ({ recycleReward, reward }) => aggregateCountryBasedRewards(recycleReward ?? reward, market) ?? [],
  );
  return {
    points: sumOf(rewards, 'points') + sumOf(rewards, 'connectedPoints'),
    cash: sumOf(rewards, 'cash'),
    co2: sumOf(items, 'co2'),
    xp: sumOf(rewards, 'xp'),
    tickets: sumOf(rewards, 'tickets'),
  };
}

const { text: privateText } = messages.app.scannerReceipt.card.title;
const { plural, single } = messages.app.scannerReceipt.card.group.title.text;

/** What the user tells others of the drop-off. */
export const getCardText = (co2: number, isGroup: boolean, packagesAmount: number): string =>
  getSinglePluralLocale({
    value: packagesAmount,
    ...(isGroup ? { single, plural } : { single: privateText.single, plural: privateText }),
    options: { packagesAmount, co2 },
  });

type DropOff = {
  scans?: ScanRecord[];
  userId: number;
  market: string;
  treasures: ReceiptPayloads;
  challenges: ReceiptPayloads;
  lotteries: Pick<LotteryRecord, 'actionsData'>[];
};

/** What a drop-off has brought the user and, from a shared bag, all its members together. */
export function getTotals({ scans, userId, market, treasures, challenges, lotteries }: DropOff) {
  if (!scans) return undefined;
  const isGroup = scans.some(({ recycle_bag_type }) => recycle_bag_type === RECYCLING_GROUPS.HOUSEHOLD);
  const own = scans.filter(({ addedPerson }) => addedPerson === String(userId));
  const personal = getRewards([...own, ...(treasures ?? []), ...(challenges ?? [])], market);
  const { tickets: _tickets, ...group } = getRewards(scans, market);
  const inLotteries = (isGroup ? scans : own).filter(({ overLimit }) => !overLimit);
  return {
    personal: { ...personal, tickets: lotteries.reduce(calculatePersonalTickets(inLotteries), personal.tickets) },
    group: isGroup ? group : undefined,
    cardText: getCardText(isGroup ? group.co2 : personal.co2, isGroup, scans.length),
  };
}
