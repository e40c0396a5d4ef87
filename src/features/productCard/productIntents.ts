import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import type { GpcCategory } from '#/api/records/scan';
import type { Voucher } from '#/api/records/voucher';
import { challengeProgressStatus, IMAGE_RECYCLING, RECURRING, SCAN_RECURRING } from '#/core/constants';
import { isSameId } from '#/core/data/isSameId';
import { keyMirror } from '#/core/data/keyMirror';

/** What the service may suggest with a product. */
export const TYPES = keyMirror('CASHBACK', 'LOTTERY', 'COUPON', 'CHALLENGE', 'OWNER_CATEGORY');

type Challenge = {
  id: string;
  systemId?: string;
  name?: string;
  showInList?: boolean;
  trophyType?: string;
  challengeStatus?: string;
  goal?: number;
  reward?: { cash?: number; points?: number };
  extraInfo?: { result?: number; isLocked?: boolean };
};

type TrophyEntry<Item> = {
  challengeData: Item;
  data: {
    id?: string;
    title?: string;
    progress: number;
    rewardAmount: number | null;
    rewardType: 'cash' | 'points' | null;
    locked: boolean;
  };
};

/** The service looks at the photos or packages of these before they count. */
const REVIEWED: (string | undefined)[] = [IMAGE_RECYCLING, RECURRING, SCAN_RECURRING];

const isUnderReview = ({ trophyType, challengeStatus, extraInfo }: Challenge) =>
  REVIEWED.includes(trophyType) &&
  challengeStatus === challengeProgressStatus.underReview &&
  (extraInfo?.isLocked || trophyType === IMAGE_RECYCLING);

const isReached = ({ extraInfo, goal = NaN }: Challenge) => (extraInfo?.result ?? NaN) >= goal;

function toTrophyEntry<Item extends Challenge>(challengeData: Item): TrophyEntry<Item> {
  const { systemId, name, goal, reward: { cash, points } = {}, extraInfo: { result } = {} } = challengeData;
  return {
    challengeData,
    data: {
      id: systemId,
      title: name,
      progress: (result ?? NaN) / (goal || 1),
      rewardAmount: cash || (points ?? null),
      rewardType: (cash && 'cash') || (points && 'points') || null,
      locked: !result || !goal,
    },
  };
}

/** The challenges that the user can still get on with. No hook, for all its name: it keeps nothing. */
export const useTrophiesList = <Item extends Challenge>(list: (Item | undefined)[]): TrophyEntry<Item>[] | null =>
  list.length
    ? list
        .filter((item) => item !== undefined)
        .filter((item) => item.showInList && !isUnderReview(item) && !isReached(item))
        .map(toTrophyEntry)
    : null;

type Suggestions<Item, Lottery> = {
  cashbacks: Voucher[];
  coupons: Voucher[];
  nextPossibleRedeems: NextPossibleRedeems;
  trophies: TrophyEntry<Item>[] | null;
  lotteries: Lottery[];
  /** The user is too young for the product, or may be. */
  isUnderAgeRestriction: boolean;
};

/** The one suggestion to show with a product; null when it can't be had any more, or not yet. */
export function findIntent<Item extends Challenge, Lottery extends { id: string }>(
  { type, item_id }: GpcCategory = {},
  { cashbacks, coupons, nextPossibleRedeems, trophies, lotteries, isUnderAgeRestriction }: Suggestions<Item, Lottery>,
) {
  if (isUnderAgeRestriction) return null;
  const isMeant = ({ id }: { id: string }) => isSameId(id, item_id);
  const findActive = (vouchers: Voucher[]) => vouchers.find((voucher) => isMeant(voucher) && voucher.active);

  if (type === TYPES.OWNER_CATEGORY) return { type };
  if (type === TYPES.CASHBACK) {
    const voucher = findActive(cashbacks);
    const { redeemsLeft, soldOut } = (voucher && nextPossibleRedeems[voucher.id]) ?? {};
    return voucher && redeemsLeft && !soldOut ? { type, voucher } : null;
  }
  if (type === TYPES.COUPON) {
    const voucher = findActive(coupons);
    return voucher ? { type, voucher } : null;
  }
  if (type === TYPES.CHALLENGE) {
    const trophy = trophies?.find(({ challengeData }) => isMeant(challengeData));
    return trophy ? { type, trophy } : null;
  }
  if (type === TYPES.LOTTERY) {
    const lottery = lotteries.find(isMeant);
    return lottery ? { type, lottery } : null;
  }
  return null;
}
