import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRequest } from '#/ui/useRequest';
import { isListLost } from './isListLost';
import { areValid, type ProductValues } from './productValues';
import { ShoppingListActions } from './shoppingListSlice';

const EMPTY: ProductValues = { name: '', amount: 1 };

/**
 * The row in which a new product is typed. Products that don't arrive come back into it, one after the other. Once the
 * list has been left, a notice names them.
 */
export function useProductEntry(shoppingListId: string, onAdded: () => void) {
  const text = useText();
  const dispatch = useDispatch();
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);
  const addition = useRequest(ShoppingListActions.addProductManually);
  const [drafts, setDrafts] = useState<ProductValues[]>([]);
  const [draft, ...waiting] = drafts;
  const [saved, setSaved] = useState(0);

  function tellLost(title: string, refusal: unknown) {
    const { isCancelled, message } = readRefusal(refusal);
    const notice = { title, message: message || text(messages.app.scanner.addPackage.error.notSent) };
    if (!isCancelled) dispatch(AppNotificationActions.addNotification(notice));
    return true;
  }

  return {
    draft,
    isSaving: addition.isRunning,
    /** Changes with every saved product, so that the next row takes the focus anew. */
    rowKey: saved,
    canSave: Boolean(draft && areValid(draft)),
    open: () => setDrafts((all) => (all.length ? all : [EMPTY])),
    close: () => setDrafts([]),
    edit: (change: Partial<ProductValues>) =>
      setDrafts(([typed = EMPTY, ...rest]) => [{ ...typed, ...change }, ...rest]),

    async save({ goesOn }: { goesOn: boolean }) {
      if (!draft) return;
      setDrafts(goesOn && !waiting.length ? [EMPTY] : waiting);
      setSaved(saved + 1);
      const event = { type: 'manually', packageName: draft.name };
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_ADD_ITEM, event);
      const isDone = await addition.send({ shoppingListId, products: [draft] }, (refusal) =>
        isLeft.current ? tellLost(draft.name, refusal) : isListLost(refusal),
      );
      if (isDone) onAdded();
      else setDrafts((all) => [...all.filter(({ name }) => name), draft]);
    },
  };
}
