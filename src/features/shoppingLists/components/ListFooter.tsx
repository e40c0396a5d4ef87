import { useSelect } from '#/core/store/useSelect';
import { selectIsHiddenByAge } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { useKeyboardHeight } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { useRequest } from '#/ui/useRequest';
import { isListLost } from '../isListLost';
import { productsIn } from '../productGroups';
import { ShoppingListActions } from '../shoppingListSlice';
import type { ProductGroup } from '../ShoppingListState';
import { useListConfirmation } from '../useListConfirmation';
import { Footer } from './Footer';

const { clearList, addProduct } = messages.app.shoppingList;

type Props = { shoppingListId: string; groups: ProductGroup[]; isAdding: boolean; onAdd: () => void };

/** Clears a list of what the user sees, and leads to a new product. While something is typed it makes room. */
export function ListFooter({ shoppingListId, groups, isAdding, onAdd }: Props) {
  const text = useText();
  const confirm = useListConfirmation();
  const cleaning = useRequest(ShoppingListActions.cleanShoppingList);
  const isHiddenByAge = useSelect(selectIsHiddenByAge);
  const hasKeyboard = useKeyboardHeight() > 0;
  const seen = productsIn(groups)
    .filter(({ data }) => !isHiddenByAge(data))
    .map(({ _id }) => _id);

  async function clear() {
    if (!(await confirm('cleanList'))) return;
    void cleaning.send({ shoppingListId, seen }, isListLost);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_CLEAR_LIST);
  }

  if (isAdding || hasKeyboard) return null;
  return (
    <Footer>
      <Button
        isVisible={seen.length > 0}
        variant={BUTTON_VARIANTS.WARNING}
        inProgress={cleaning.isRunning}
        onPress={() => void clear()}
      >
        {text(clearList)}
      </Button>
      <Button iconLeft="plus" onPress={onAdd}>
        {text(addProduct)}
      </Button>
    </Footer>
  );
}
