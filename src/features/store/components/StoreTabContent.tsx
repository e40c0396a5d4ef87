import { VoucherTab } from '#/features/coupons/components/VoucherTab';
import type { ChangeTab, StoreTabId } from '../storeSelectors';
import { STORE_TABS } from '../storeTabs';

type Props = {
  /** Absent when the active tab has left the end of the bar. */
  tabId?: StoreTabId;
  changeActiveTab: ChangeTab;
};

export function StoreTabContent({ tabId, changeActiveTab }: Props) {
  if (!tabId) return <VoucherTab />;
  return STORE_TABS[tabId].draw(changeActiveTab);
}
