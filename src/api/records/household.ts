import { colors } from '#/assets/colors';
import { RECYCLING_GROUPS } from '#/core/constants';
import type { UserImage } from '#/core/user/User';
import { withLists } from './lists';
import { fromListAnswer, type ItemAnswer, type ListAnswer } from './normalizer';

export type HouseholdMember = {
  accountId: number;
  fullname: string;
  email: string;
  img?: UserImage | null;
  creator?: boolean;
};

/** A recycling bag that several users share, as the service sends it. */
export type HouseholdAccount = {
  _id: string;
  data: {
    name: string;
    type: string;
    color: string;
    members: HouseholdMember[];
  };
  /** The owner is the account id of its creator. */
  meta?: { owner: string; timestamp?: { createdAt: string } };
};

export type HouseholdInvite = {
  /** Of the household. */
  _id: string;
  data: { name: string; color: string; creator?: { fullname: string; img?: UserImage | null } | null };
};

export type InviteLink = { data: { invite_link: string } };

/** Screens mix a bag's colour with others, which only "#rrggbb" can be. */
const toColor = (color: string) => (!color || /^#[\da-f]{6}$/i.test(color) ? color : colors.BACKGROUND_CONFIRM_LIGHT);

export const toHousehold = (account: HouseholdAccount): HouseholdAccount => ({
  ...account,
  data: { ...withLists(account.data, 'members'), color: toColor(account.data.color) },
});

/** Keeps the shared bags under `results`, where the households' workflows read them. */
export const normalizeHouseholdAccounts = fromListAnswer(
  ({ success, meta, results }: ListAnswer<HouseholdAccount>) => ({
    success,
    meta,
    results: results.filter(({ data }) => data.type === RECYCLING_GROUPS.HOUSEHOLD).map(toHousehold),
  }),
);

/** One household. */
export const normalizeHousehold = ({ result, ...envelope }: ItemAnswer<HouseholdAccount>) => ({
  ...envelope,
  result: toHousehold(result),
});

/** Whoever has made the bag may be gone. */
export const normalizeHouseholdInvite = ({
  result,
  ...envelope
}: ItemAnswer<{ _id: string; data: Partial<HouseholdInvite['data']> & { name: string; color: string } }>) => ({
  ...envelope,
  result: { ...result, data: { ...result.data, creator: result.data.creator ?? { fullname: '' } } },
});
