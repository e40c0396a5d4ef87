import { balanceOf, bookEntries, newEntry, type Books } from './ledger';
import { grants, marketOf } from './markets';
import { referralCampaign } from './seed/markets';
import type { User } from './seed/users';

const COINS_FOR_THE_INVITER = 100;
const COINS_FOR_THE_FRIEND = 50;

/** Both get Coins. Where the market has the campaign, its money goes to the inviter, up to its limit. */
export function rewardReferral(books: Books, inviter: User, friend: User): void {
  const { state } = books;
  const { limit, reward } = referralCampaign;
  const hasCampaign = grants(marketOf(state, inviter.id), 'SHOW_REFERRAL');
  const cash = hasCampaign && balanceOf(state, inviter).referral < limit ? reward : 0;
  bookEntries(books, newEntry(friend.id, 'gift_reward', { points: COINS_FOR_THE_FRIEND }));
  bookEntries(books, newEntry(inviter.id, 'referral', { points: COINS_FOR_THE_INVITER, cash, from: friend.username }));
}
