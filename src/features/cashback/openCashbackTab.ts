import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, StoreTabIndex } from '#/core/routes';

export const openCashbackTab = () =>
  navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.CASHBACK });
