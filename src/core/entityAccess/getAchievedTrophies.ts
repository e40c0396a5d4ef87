import { IMAGE_RECYCLING, RECURRING } from '../constants';
import { dayjs } from '../dates/dayjs';
import type { Trophy } from './Trophy';

function isAchieved({ trophy_type, achievedAt, userLevel = 0, recurringAmount = 0, extraInfo }: Trophy): boolean {
  if (trophy_type === RECURRING) return recurringAmount > 0;
  return Boolean(achievedAt) && (trophy_type === IMAGE_RECYCLING ? userLevel > 1 : (extraInfo?.level ?? 0) > 0);
}

/** 0, so first, for a trophy without a date. */
const achievedTime = ({ achievedAt }: Trophy) => (achievedAt && dayjs(achievedAt).valueOf()) || 0;

/** Oldest first. */
export const getAchievedTrophies = <Item extends Trophy>(trophies: Item[]): Item[] =>
  trophies.filter(isAchieved).sort((a, b) => achievedTime(a) - achievedTime(b));
