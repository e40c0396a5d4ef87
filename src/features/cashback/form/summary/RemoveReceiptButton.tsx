import { useRef } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { useRequest } from '#/ui/useRequest';
import { ReceiptsActions } from '../../receiptsSlice';
import { DeleteModal, deleteModalAnswers, type DeleteModalHandle } from './DeleteModal';

const { buttons, deleteReceiptModal } = messages.app.receiptForm.summaryBlock;

/** Asks, deletes a receipt and leaves its form. */
export function RemoveReceiptButton({ receiptId, disabled }: { receiptId: string; disabled?: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const deleteReceipt = useRequest(ReceiptsActions.deleteReceipt);
  const confirmation = useRef<DeleteModalHandle>(null);

  async function remove() {
    const question = { title: text(deleteReceiptModal.title), description: text(deleteReceiptModal.description) };
    if ((await confirmation.current?.wakeUpModalAsync(question)) !== deleteModalAnswers.DELETE) return;
    await deleteReceipt.run({ receiptId }).then(() => back(), tellRefusal(dispatch));
  }

  return (
    <>
      <Button
        variant={BUTTON_VARIANTS.DESTRUCTIVE}
        disabled={disabled}
        inProgress={deleteReceipt.isRunning}
        onPress={remove}
      >
        {text(buttons.deleteReceipt)}
      </Button>
      <DeleteModal ref={confirmation} />
    </>
  );
}
