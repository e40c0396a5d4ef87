import { useState } from 'react';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { nameOrCode } from '#/core/text/nameOrCode';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRequest } from '#/ui/useRequest';
import { isListLost } from './isListLost';
import { areValid, isValidAmount, type ProductValues } from './productValues';
import { ShoppingListActions } from './shoppingListSlice';

type Sent = ProductValues & { completed: boolean };
type ById<Value> = Record<string, Value | undefined>;

/** Lays what the user has typed, and what is on its way, over the stored products. All else follows the store. */
export function useProductEdits(shoppingListId: string, products: ShoppingListProduct[]) {
  const update = useRequest(ShoppingListActions.updateProduct);
  const [edits, setEdits] = useState<ById<Partial<ProductValues>>>({});
  const [sent, setSent] = useState<ById<Sent>>({});

  const settled = ({ _id, data }: ShoppingListProduct): Sent =>
    sent[_id] ?? {
      name: nameOrCode(data) ?? data.name ?? '',
      amount: data.amount ?? 1,
      completed: Boolean(data.completed),
    };
  const shown = (product: ShoppingListProduct): Sent => ({ ...settled(product), ...edits[product._id] });
  const edited = products.filter(({ _id }) => edits[_id]);

  async function send(productId: string, values: Sent) {
    const edit = edits[productId];
    setEdits((all) => ({ ...all, [productId]: undefined }));
    setSent((all) => ({ ...all, [productId]: values }));
    const isDone = await update.send({ shoppingListId, productId, ...values }, isListLost);
    setSent((all) => (all[productId] === values ? { ...all, [productId]: undefined } : all));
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
        const values = shown(product);
        const event = { packageName: values.name, packageId: product._id };
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_EDIT_ITEM_AMOUNT, event);
        void send(product._id, values);
      }
    },

    /** Takes the row's valid edits along. One tick of a product is on its way at a time, so they arrive in order. */
    toggle(product: ShoppingListProduct) {
      const [before, { name, amount }] = [settled(product), shown(product)];
      if (before.completed !== Boolean(product.data.completed)) return;
      const completed = !before.completed;
      const event = { type: completed ? 'checked' : 'unchecked' };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_MARK_ITEM, event);
      void send(product._id, {
        name: name || before.name,
        amount: isValidAmount(amount) ? amount : before.amount,
        completed,
      });
    },
  };
}
