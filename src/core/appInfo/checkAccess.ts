import { ACCESS_LEVEL_TYPES } from '../constants';
import { dayjs } from '../dates/dayjs';
import { serviceTime } from '../time/serviceClock';
import { checkAgeGTE, checkAgeLTE, USER_RULES, VERSION_RULES } from './accessRules';
import type { AccessLevel } from './AppInfoRecord';

/** Whole local days, both included. A missing bound is today; one that is no date closes the window. */
function checkAccessDates({ startDate, endDate }: AccessLevel): boolean {
  if (!startDate && !endDate) return true;
  const now = serviceTime();
  const [first = now, last = now] = [startDate, endDate];
  return dayjs(first).startOf('day').valueOf() <= now && now <= dayjs(last).endOf('day').valueOf();
}

const LEVEL_RULES: Partial<Record<string, (level: AccessLevel) => boolean>> = {
  [ACCESS_LEVEL_TYPES.CAMPAIGN_REFERRAL]: checkAccessDates,
  ...VERSION_RULES,
};

const AGE_RULES: Partial<Record<string, typeof checkAgeGTE>> = {
  [ACCESS_LEVEL_TYPES.AGE_GTE]: checkAgeGTE,
  [ACCESS_LEVEL_TYPES.AGE_LTE]: checkAgeLTE,
};

/** A missing level is off. One that exists is on, unless its type names a rule that the user fails. */
export function checkAccess(level: AccessLevel | undefined, userId?: number | null, age?: number | null): boolean {
  if (!level) return false;
  const { type = '' } = level;
  const ofLevel = LEVEL_RULES[type];
  if (ofLevel) return ofLevel(level);
  const ofUser = USER_RULES[type];
  if (userId && ofUser) return ofUser(level, userId);
  const ofAge = AGE_RULES[type];
  return age && ofAge ? ofAge(level, age) : true;
}
