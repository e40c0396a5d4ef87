import { ACCESS_LEVEL_TYPES } from '../constants';
import { checkIsAppVersionGTE, checkIsAppVersionLTE } from '../versions/checkIsAppVersion';

/** What the server asks of a user before a feature or an entity shows. `extra` carries the rule's value. */
export type AccessRule = {
  type?: string;
  extra?: {
    /** One id, or several joined by commas. */
    user_id?: string;
    app_version?: string;
    age?: number | string;
  };
};

type Age = number | null | undefined;

/** NaN where the server names none: nobody passes then. */
const bound = (value: unknown) => (value === null || value === '' ? NaN : Number(value));

const userIds = ({ extra }: AccessRule) => String(extra?.user_id).split(',');

export const checkAccessUserEndWith = (rule: AccessRule, userId: number): boolean =>
  userIds(rule).some((ending) => String(userId).endsWith(ending));

export const checkAccessUserList = (rule: AccessRule, userId: number): boolean =>
  userIds(rule).some((id) => Number(id) === userId);

export const checkAccessUserGTE = ({ extra }: AccessRule, userId: number): boolean => userId >= bound(extra?.user_id);
export const checkAccessUserLTE = ({ extra }: AccessRule, userId: number): boolean => userId <= bound(extra?.user_id);

export const checkAccessAppVersionGTE = ({ extra }: AccessRule): boolean => checkIsAppVersionGTE(extra?.app_version);
export const checkAccessAppVersionLTE = ({ extra }: AccessRule): boolean => checkIsAppVersionLTE(extra?.app_version);

/** Users who gave no date of birth pass both age rules. */
export const checkAgeGTE = ({ extra }: AccessRule, age: Age): boolean => !age || age >= bound(extra?.age);
export const checkAgeLTE = ({ extra }: AccessRule, age: Age): boolean => !age || age <= bound(extra?.age);

type Rules<Subject extends unknown[]> = Partial<Record<string, (rule: AccessRule, ...subject: Subject) => boolean>>;

export const VERSION_RULES: Rules<[]> = {
  [ACCESS_LEVEL_TYPES.APP_VERSION_GTE]: checkAccessAppVersionGTE,
  [ACCESS_LEVEL_TYPES.APP_VERSION_LTE]: checkAccessAppVersionLTE,
};

export const USER_RULES: Rules<[userId: number]> = {
  [ACCESS_LEVEL_TYPES.USER_ID_ENDS_WITH]: checkAccessUserEndWith,
  [ACCESS_LEVEL_TYPES.USER_ID_GTE]: checkAccessUserGTE,
  [ACCESS_LEVEL_TYPES.USER_ID_LTE]: checkAccessUserLTE,
  [ACCESS_LEVEL_TYPES.USER_ID_EXACT_LIST]: checkAccessUserList,
};
