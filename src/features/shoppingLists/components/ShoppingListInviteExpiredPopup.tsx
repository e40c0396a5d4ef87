import { useDispatch } from 'react-redux';
import messages, { useText } from '#/i18n/messages';
import { RefusalSheet } from '#/ui/sharing/RefusalSheet';
import { ShoppingListActions } from '../shoppingListSlice';

const { title, desc } = messages.app.shoppingListInvite.expired;

export function ShoppingListInviteExpiredPopup({ isVisible }: { isVisible: boolean }) {
  const text = useText();
  const dispatch = useDispatch();
  return (
    <RefusalSheet
      isVisible={isVisible}
      title={text(title)}
      description={text(desc)}
      closeButtonText={text(messages.app.commons.navigation.close)}
      close={() => {
        dispatch(ShoppingListActions.setShoppingListInviteDetails(null));
        dispatch(ShoppingListActions.setIsVisibleErrorInvitingPopup(false));
      }}
    />
  );
}
