import type { Ref } from 'react';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ActionModal, type ActionModalHandle } from '#/ui/modal/ActionModal';
import { BottomPopup } from '#/ui/sheet/BottomPopup';
import type { BankAccountShape } from '../bankAccountsSlice';

export const deleteBankAccountModalAnswers = { DELETE: 'delete', CANCEL: 'cancel' } as const;

type Answer = (typeof deleteBankAccountModalAnswers)[keyof typeof deleteBankAccountModalAnswers];

export type ConfirmDeletionHandle = ActionModalHandle<BankAccountShape, Answer>;

type Props = { isVisible: boolean; name?: string; onAnswer: (answer: Answer) => unknown };

export function DeleteBankAccountModal({ isVisible, name = '', onAnswer }: Props) {
  const text = useText();
  const { title, description, buttons } = messages.app.modals.deleteBankAccount;
  return (
    <BottomPopup
      isVisible={isVisible}
      title={text(title)}
      description={text(description, { name })}
      buttonPrimaryText={text(buttons.delete)}
      buttonPrimaryVariant={BUTTON_VARIANTS.WARNING}
      buttonPrimaryTestId={testID.DeleteBankAccountPopup_btn_removeAccount}
      onPrimaryPress={() => onAnswer(deleteBankAccountModalAnswers.DELETE)}
      buttonCloseText={text(messages.app.commons.navigation.cancel)}
      onClosePress={() => onAnswer(deleteBankAccountModalAnswers.CANCEL)}
    />
  );
}

/** Asks whether an account is to be disconnected. */
export const ConfirmDeletion = ({ ref }: { ref: Ref<ConfirmDeletionHandle> }) => (
  <ActionModal ref={ref}>
    {(visible, onAnswer, account) => (
      <DeleteBankAccountModal isVisible={visible} name={account?.name} onAnswer={onAnswer} />
    )}
  </ActionModal>
);

export default ConfirmDeletion;
