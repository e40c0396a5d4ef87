import { ACCESS_LEVEL_TYPES } from '../constants';
import { checkAgeGTE, checkAgeLTE, USER_RULES, VERSION_RULES, type AccessRule } from '../appInfo/accessRules';

/** One entry of the `accessAndCampaign` list that vouchers, brands, guides and challenges carry. */
export type EntityAccessRule = AccessRule & { type: string };

/** Null for a user without a date of birth. */
export type UserAge = number | null | undefined;

type Check = (rule: AccessRule, userId: number, age: UserAge) => boolean;

const CHECKS: { readonly [type: string]: Check | undefined } = {
  ...USER_RULES,
  ...VERSION_RULES,
  [ACCESS_LEVEL_TYPES.AGE_GTE]: (rule, _userId, age) => checkAgeGTE(rule, age),
  [ACCESS_LEVEL_TYPES.AGE_LTE]: (rule, _userId, age) => checkAgeLTE(rule, age),
  // Despite its name it asks for an age.
  [ACCESS_LEVEL_TYPES.AGE_UNDEFINED]: (_rule, _userId, age) => age !== null && age !== undefined,
};

/** Whether this user may see an entity: every rule must pass. Other types of rules, and no rules, refuse nobody. */
export const checkEntityAccess = (
  rules: EntityAccessRule[] | null | undefined,
  userId: number,
  age: UserAge,
): boolean => (rules ?? []).every((rule) => CHECKS[rule.type]?.(rule, userId, age) ?? true);
