import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { back } from '#/core/navigation/navigationService';
import { useRequest } from '#/core/store/useRequest';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ReceiptsActions } from '../../receiptsSlice';
import { DeleteModal, deleteModalAnswers, type DeleteModalHandle } from './DeleteModal';

const { buttons, deleteReceiptModal } = messages.app.receiptForm.summaryBlock;

/** The button that asks, deletes a receipt and leaves its form. */
export function RemoveReceipt({ receiptId, disabled }: { receiptId: string; disabled?: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const deleteReceipt = useRequest(ReceiptsActions.deleteReceipt);
  const confirmation = useRef<DeleteModalHandle>(null);
  const [inProgress, setInProgress] = useState(false);

  function leave() {
    if (navigation.isFocused()) back();
    dispatch(BalanceActions.refresh());
  }

  async function remove() {
    const question = { title: text(deleteReceiptModal.title), description: text(deleteReceiptModal.description) };
    if ((await confirmation.current?.wakeUpModalAsync(question)) !== deleteModalAnswers.DELETE) return;
    setInProgress(true);
    await deleteReceipt({ receiptId }).then(leave, tellRefusal(dispatch));
    setInProgress(false);
  }

  return (
    <>
      <Button variant={BUTTON_VARIANTS.DESTRUCTIVE} disabled={disabled} inProgress={inProgress} onPress={remove}>
        {text(buttons.deleteReceipt)}
      </Button>
      <DeleteModal ref={confirmation} />
    </>
  );
}
