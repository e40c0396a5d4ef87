import type { ScanRecord, ScanValue } from '#/api/records/scan';
import { removeDecimals } from '#/core/co2/removeDecimals';
import { sumOf, type RewardEntry } from '#/core/rewards/RewardScheme';
import type { ScanRequest } from './scanRequest';

type Reward = { points: number; cash: number; xp: number };

type RequestFields = Partial<Pick<ScanRequest, 'items' | 'token' | 'type' | 'groupId'>>;

/** What scanning a package brings: its record, and what the request has told. */
export type ScannedPackage = ScanRecord &
  RequestFields & {
    value: ScanValue;
    /** Earned by the scan, and at a station later; none where the service names none. */
    rewards: { scan?: Reward; recycle?: Reward };
    updatedAt: Date;
    extraInfo: object;
    errorCode: null;
    errorCodeData: object;
    /** How many equal packages one photo has shown; the value is that of all. */
    sameMultiItems?: number;
  };

function totalOf(entries?: RewardEntry[]): Reward | undefined {
  const rewards = entries?.flatMap(({ data }) => data ?? []);
  return (
    rewards && {
      points: sumOf(rewards, 'points') + sumOf(rewards, 'connected_points'),
      cash: sumOf(rewards, 'cash'),
      xp: sumOf(rewards, 'xp'),
    }
  );
}

type Merged = Omit<Partial<ScanRecord>, 'location'> & RequestFields & { location?: object };

/** Takes a scan's request with one record of the answer laid over it. */
export function normalizeScanData({ location, value, ...rest }: Merged): ScannedPackage {
  const now = new Date();
  return {
    overLimit: false,
    overLimitMonthLimit: false,
    points: 0,
    cash: 0,
    co2: 0,
    code: '',
    code_type: '',
    name: 'Package',
    codeId: '',
    image: '',
    stationId: '',
    typeId: '',
    createdAt: now,
    updatedAt: now,
    location: { type: 'Point', coordinates: [0, 0], ...location },
    value: value ? { ...value, co2: removeDecimals(value.co2) } : {},
    rewards: { scan: totalOf(value?.scan_reward), recycle: totalOf(value?.recycle_reward) },
    ...rest,
    extraInfo: {},
    errorCode: null,
    errorCodeData: {},
  } as ScannedPackage;
}
