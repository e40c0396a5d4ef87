import type { ReactNode } from 'react';
import { StoreTabIndex } from '#/core/routeTabs';
import { WithdrawTab } from '#/features/bankAccounts/components/WithdrawTab';
import { PartnersTab } from '#/features/brands/components/PartnersTab';
import { Cashback } from '#/features/cashback/components/Cashback';
import { ChallengesTab } from '#/features/challenges/components/ChallengesTab';
import { VyDonations } from '#/features/charities/components/VyDonations';
import { MoneyVouchers } from '#/features/coupons/components/MoneyVouchers';
import { VoucherTab } from '#/features/coupons/components/VoucherTab';
import messages, { type TextDescriptor } from '#/i18n/messages';
import type { IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';
import { ExploreTab } from './explore/ExploreTab';
import type { ChangeTab, StoreTabId } from './storeSelectors';

type StoreTab = {
  label: TextDescriptor;
  icon: IconName;
  color: string;
  draw: (changeActiveTab: ChangeTab) => ReactNode;
};

const { tabs } = messages.app.rewards;

/** How each tab looks in the bar, and what it shows. `storeSelectors` tells which of them a user gets. */
export const STORE_TABS: Record<StoreTabId, StoreTab> = {
  [StoreTabIndex.EXPLORE]: {
    label: tabs.explore.title,
    icon: 'explore',
    color: colors.MAIN_GREEN_300,
    draw: (changeActiveTab) => <ExploreTab onViewAllPress={changeActiveTab} />,
  },
  [StoreTabIndex.CASHBACK]: {
    label: tabs.cashback.title,
    icon: 'receipt',
    color: colors.MAIN_BLUE_300,
    draw: (changeActiveTab) => <Cashback isInfoShow onChangeTab={changeActiveTab} />,
  },
  [StoreTabIndex.COUPONS]: {
    label: tabs.coupons.title,
    icon: 'coupon',
    color: colors.MAIN_PURPLE_300,
    draw: (changeActiveTab) => <VoucherTab onChangeTab={changeActiveTab} />,
  },
  [StoreTabIndex.DONATE]: {
    label: tabs.donate.title,
    icon: 'donation',
    color: colors.MAIN_RED_300,
    draw: () => <VyDonations />,
  },
  [StoreTabIndex.PARTNERS]: {
    label: tabs.partners.title,
    icon: 'partners',
    color: colors.MAIN_BEIGE_300,
    draw: () => <PartnersTab />,
  },
  [StoreTabIndex.CHALLENGES]: {
    label: tabs.challenges.title,
    icon: 'challenge',
    color: colors.BRAND_RED_400,
    draw: () => <ChallengesTab />,
  },
  [StoreTabIndex.MONEY]: {
    label: tabs.money.title,
    icon: 'money',
    color: colors.MAIN_YELLOW_300,
    draw: () => <MoneyVouchers />,
  },
  [StoreTabIndex.TRANSFER]: {
    label: tabs.withdraw.title,
    icon: 'withdraw',
    color: colors.MAIN_GREEN_400,
    draw: () => <WithdrawTab />,
  },
};
