import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { IntercomService } from '#/services/chat/IntercomService';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { VyHeaderBackButton } from '#/ui/header/VyHeaderBackButton';
import { BankAccounts } from '../components/BankAccounts';
import type { WithdrawalMode } from '../components/HeaderComponent';

const openWithdrawTab = () =>
  navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab: StoreTabIndex.TRANSFER });

/** The payout accounts outside the store. */
export function BankAccountsScreen({ navMode }: { navMode?: WithdrawalMode }) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <VyHeaderBackButton onPress={openWithdrawTab} />,
      headerRight: () => <HeaderInfo onPress={() => IntercomService.openBankArticle()} />,
    });
  }, [navigation]);
  return <BankAccounts type={navMode} />;
}
