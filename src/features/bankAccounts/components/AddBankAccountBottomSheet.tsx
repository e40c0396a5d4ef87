import { StyleSheet } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { BANK_ACCOUNTS_ADD } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { Heading } from '#/ui/text/Text';
import { useOfferedAccountTypes } from '../useOfferedAccountTypes';
import { OptionRow } from './OptionRow';

type Props = { isOpen: boolean; onClose: () => void };

export function AddBankAccountBottomSheet({ isOpen, onClose }: Props) {
  const text = useText();
  const options = useOfferedAccountTypes();
  const heading = text(messages.app.withdrawMoney.addBankAccount);

  function choose(type: string) {
    onClose();
    navigate(BANK_ACCOUNTS_ADD, { type });
  }

  return (
    <DynamicModal
      isVisible={isOpen}
      onClose={onClose}
      backdropOpacity={0.6}
      showCloseButtonHeader
      onCloseButtonPress={onClose}
      handleComponent={() => <Heading style={styles.heading}>{heading}</Heading>}
      styleContainer={styles.options}
    >
      {options.map(({ id, type, title, icon }) => (
        <OptionRow key={id} icon={icon} title={text(title)} arrowSize={24} line="above" onPress={() => choose(type)} />
      ))}
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  heading: { paddingVertical: 20, paddingHorizontal: 56, textAlign: 'center' },
  options: { paddingTop: 0, paddingBottom: 0 },
});
