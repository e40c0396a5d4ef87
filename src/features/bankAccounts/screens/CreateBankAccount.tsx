import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import messages, { useText } from '#/i18n/messages';
import { IntercomService } from '#/services/chat/IntercomService';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { HeaderInfo } from '#/ui/header/HeaderInfo';
import { Popup } from '#/ui/modal/Popup';
import { CreateBankAccountManualTrustly } from '../forms/CreateBankAccountManualTrustly';
import { CreateBankAccountPaypal } from '../forms/CreateBankAccountPaypal';
import { VyBankAccountsCreateAccountManually } from '../forms/VyBankAccountsCreateAccountManually';
import { Trustly } from '../trustly/Trustly';

const { trustlyInfo } = messages.app.bankAccount.trustly;

/** Adds a payout account, in the way that `type` names. */
export function CreateBankAccount({ type }: { type?: string }) {
  const text = useText();
  const navigation = useNavigation();
  const [isVisible, setIsVisible] = useState(false);

  useLayoutEffect(() => {
    function help() {
      if (type === 'trustly') setIsVisible(true);
      else if (type === 'manual_trustly') void IntercomService.openManualTrustlyAccountHelp();
      else void IntercomService.openAddBankAccountHelp();
    }
    navigation.setOptions({ headerRight: () => <HeaderInfo onPress={help} /> });
  }, [navigation, type]);

  if (type === 'manual_trustly') return <CreateBankAccountManualTrustly />;
  if (type === 'paypal') return <CreateBankAccountPaypal />;
  if (type !== 'trustly') return <VyBankAccountsCreateAccountManually />;
  return (
    <>
      <Trustly />
      <Popup
        isVisible={isVisible}
        title={text(trustlyInfo.title)}
        description={text(trustlyInfo.body)}
        buttonPrimaryText={text(trustlyInfo.email)}
        buttonPrimaryVariant={BUTTON_VARIANTS.TRANSPARENT}
        buttonCloseText={text(messages.app.commons.navigation.close)}
        onClosePress={() => setIsVisible(false)}
      />
    </>
  );
}
