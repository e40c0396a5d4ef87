export { BalanceInfoCard } from './BalanceInfoCard';
export { DonationOrgInfo as DonationOrgInfoCard } from './DonationOrgInfo';
export { PendingRewardsCard } from './PendingRewardsCard';
export { RewardsTabHeaderCard } from './RewardsTabHeaderCard';
export { StoreInfoCard } from './StoreInfoCard';
export { VerifyBlockCard } from './VerifyBlockCard';
export { WithdrawCard } from './WithdrawCard';
