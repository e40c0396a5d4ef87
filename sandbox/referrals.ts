import { balanceOf, enter, newEntry } from './ledger';
import type { Sandbox } from './sandbox';
import { referralCampaign } from './seed/markets';
import type { User } from './seed/users';

const COINS_FOR_THE_INVITER = 100;
const COINS_FOR_THE_FRIEND = 50;

/** Both get Coins. The campaign's money goes to the inviter, up to its limit. */
export function rewardReferral(sandbox: Pick<Sandbox, 'state' | 'events'>, inviter: User, friend: User): void {
  const { limit, reward } = referralCampaign;
  const cash = balanceOf(sandbox.state, inviter).referral < limit ? reward : 0;
  enter(sandbox, newEntry(friend.id, 'gift_reward', { points: COINS_FOR_THE_FRIEND }));
  enter(sandbox, newEntry(inviter.id, 'referral', { points: COINS_FOR_THE_INVITER, cash, from: friend.username }));
}
