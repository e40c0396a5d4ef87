import { useState } from 'react';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRequest } from '#/ui/useRequest';
import { isListLost } from './isListLost';
import { areValid, isValidAmount, valuesOf, type ProductValues, type WholeProduct } from './productValues';
import { ShoppingListActions } from './shoppingListSlice';

/** Lays what the user has typed over the products of the store. */
export function useProductEdits(shoppingListId: string, products: ShoppingListProduct[], isShared: boolean) {
  const update = useRequest(ShoppingListActions.updateProduct);
  const [edits, setEdits] = useState<Record<string, Partial<ProductValues> | undefined>>({});

  const shown = ({ _id, data }: ShoppingListProduct): WholeProduct => ({ ...valuesOf(data), ...edits[_id] });
  const edited = products.filter(({ _id }) => edits[_id]);

  async function send(productId: string, changes: Partial<WholeProduct>) {
    const edit = edits[productId];
    setEdits((all) => ({ ...all, [productId]: undefined }));
    const data = { shoppingListId, productId, moment: Date.now(), isShared, ...changes };
    const isDone = await update.send(data, isListLost);
    if (edit && !isDone) setEdits((all) => ({ ...all, [productId]: { ...edit, ...all[productId] } }));
  }

  return {
    shown,
    hasEdits: edited.length > 0,
    canSave: edited.length > 0 && edited.map(shown).every(areValid),
    edit: (id: string, change: Partial<ProductValues>) =>
      setEdits((all) => ({ ...all, [id]: { ...all[id], ...change } })),
    discard: () => setEdits({}),

    save() {
      for (const product of edited) {
        const event = { packageName: shown(product).name, packageId: product._id };
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_EDIT_ITEM_AMOUNT, event);
        void send(product._id, edits[product._id]!);
      }
    },

    /** Takes the row's valid edits along. Who ticks the wrong row takes it back at once, also on a slow network. */
    toggle(id: string) {
      const product = products.find(({ _id }) => _id === id);
      if (!product) return;
      const completed = !product.data.completed;
      const { name, amount = 0 } = edits[id] ?? {};
      const event = { type: completed ? 'checked' : 'unchecked' };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_MARK_ITEM, event);
      void send(id, { completed, ...(name && { name }), ...(isValidAmount(amount) && { amount }) });
    },
  };
}
