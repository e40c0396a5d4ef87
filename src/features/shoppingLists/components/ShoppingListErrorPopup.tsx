import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_LIST } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { RefusalSheet } from '#/ui/sharing/RefusalSheet';

const { title, desc, button } = messages.app.shoppingList.addItemError;

/** Tells that the list is no longer the user's, and leads to the overview however it is closed. */
export function ShoppingListErrorPopup({ isVisible, close }: { isVisible: boolean; close: () => void }) {
  const text = useText();
  return (
    <RefusalSheet
      isVisible={isVisible}
      title={text(title)}
      description={text(desc)}
      closeButtonText={text(button)}
      close={() => {
        close();
        navigate(SHOPPING_LIST);
      }}
    />
  );
}
