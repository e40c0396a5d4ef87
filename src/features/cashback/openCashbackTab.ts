import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';

export const openCashbackTab = () =>
  navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.CASHBACK });
