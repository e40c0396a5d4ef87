import { useIsFocused, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EmptyBasket } from '#/assets/illustrations/listDrawings';
import { selectIsShoppingProductTooltipsSeen } from '#/core/appSettings/appSettingsSelectors';
import { useOnMount } from '#/core/components/useOnMount';
import { navigate, replace } from '#/core/navigation/navigationService';
import { SHOPPING_LIST, SHOPPING_LIST_ADD_FROM_HISTORY } from '#/core/routes';
import { selectRequestStatus } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { keyboard } from '#/platform/keyboard';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useDeferredWhilePressing } from '#/ui/layout/useDeferredWhilePressing';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { colors } from '#/ui/theme/theme';
import { useRequest } from '#/ui/useRequest';
import { useStableCallback } from '#/ui/useStableCallback';
import { AddProductBottomSheet } from '../components/AddProductBottomSheet';
import { GroupedProducts } from '../components/GroupedProducts';
import { ListFooter } from '../components/ListFooter';
import { EmptyListState } from '../components/EmptyListState';
import { ProductRow } from '../components/ProductRow';
import { InputPointerEvents } from '../components/RowField';
import { SaveBar } from '../components/SaveBar';
import { screenStyles } from '../components/screenStyles';
import { ShoppingListErrorPopup } from '../components/ShoppingListErrorPopup';
import { isListLost } from '../isListLost';
import { productsIn } from '../productGroups';
import {
  selectCurrentShoppingListProducts,
  selectInputPointerEvents,
  selectIsAddProductModal,
} from '../shoppingListSelectors';
import { ShoppingListActions } from '../shoppingListSlice';
import type { ProductGroup } from '../ShoppingListState';
import { useListHeader } from '../useListHeader';
import { useFetchedList } from '../useFetchedList';
import { useProductEdits } from '../useProductEdits';
import { useProductEntry } from '../useProductEntry';

const texts = messages.app.shoppingList;
const NONE: ProductGroup[] = [];

type Known = { shoppingListName?: string; updatedAt?: string };

/** The products of one list. Opened without a list, it gives way to the overview. */
export function ShoppingProductList({ _id, shoppingListName, updatedAt }: Known & { _id: string | undefined }) {
  const inputPointerEvents = useSelect(selectInputPointerEvents);
  useOnMount(() => _id || replace(SHOPPING_LIST));
  return (
    !!_id && (
      <InputPointerEvents value={inputPointerEvents}>
        <ProductList key={_id} shoppingListId={_id} shoppingListName={shoppingListName} updatedAt={updatedAt} />
      </InputPointerEvents>
    )
  );
}

function ProductList({ shoppingListId, shoppingListName, updatedAt }: Known & { shoppingListId: string }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  useListHeader({ shoppingListId, shoppingListName, updatedAt });

  const { list, isLost, phase, fetchList } = useFetchedList(shoppingListId);
  const shown = useSelect(selectCurrentShoppingListProducts);
  const latest = (list && shown) ?? NONE;
  const products = productsIn(latest);
  const edits = useProductEdits(shoppingListId, products, (list?.data.members?.length ?? 0) > 1);
  // The workflow fetches again only a list that has arrived before. By now, another one may be open.
  const entry = useProductEntry(shoppingListId, () => list || (navigation.isFocused() && fetchList()));
  const isAdding = Boolean(entry.draft);
  const groups = useDeferredGroups(latest, isAdding);

  const isChoosing = useSelect(selectIsAddProductModal);
  const setIsChoosing = (value: boolean) => dispatch(ShoppingListActions.setIsAddProductModal(value));
  const walkthrough = useWalkthrough(groups, isFocused && !isAdding && !isChoosing);

  function stopEditing() {
    dispatch(ShoppingListActions.setInputPointerEvents('none'));
    keyboard.hide();
    entry.close();
  }

  function refresh() {
    stopEditing();
    edits.discard();
    fetchList();
  }
  const isFetching = useSelector(selectRequestStatus(ShoppingListActions.getShoppingListById)) === 'asked';
  const { refreshControl } = usePullToRefresh(isFetching, refresh, colors.BRAND_GREEN_MEDIUM);

  function saveEdits() {
    if (!edits.canSave) return;
    edits.save();
    stopEditing();
  }

  function saveProduct() {
    if (!entry.canSave) return;
    saveEdits();
    void entry.save({ goesOn: walkthrough.isSeen && !edits.canSave });
  }
  // The row for the next product opens by itself, and must not keep edits of the others from being saved.
  const savesEntry = Boolean(entry.draft && (entry.draft.name || !edits.hasEdits));

  const byId = new Map(products.map((product) => [product._id, product]));
  const handlers = {
    onChange: useStableCallback(edits.edit),
    onComplete: useStableCallback(edits.toggle),
    onDelete: useStableCallback(useProductDeletion(shoppingListId)),
    onSubmit: useStableCallback(saveEdits),
  };
  function rowOf(id: string) {
    const product = byId.get(id);
    const hasWalkthrough = id === walkthrough.row;
    return product && { ...handlers, ...edits.shown(product), id, image: product.data.image, hasWalkthrough };
  }

  return (
    <View style={screenStyles.screen}>
      {entry.draft && (
        <ProductRow
          key={entry.rowKey}
          isEntry
          {...entry.draft}
          onChange={entry.edit}
          handleSubmitEditing={saveProduct}
        />
      )}
      <GroupedProducts
        groups={groups}
        rowOf={rowOf}
        refreshControl={refreshControl}
        ListEmptyComponent={
          <ListPlaceholder phase={entry.isSaving && !isAdding ? 'awaited' : phase} onRetry={fetchList}>
            {!isAdding && (
              <EmptyListState
                picture={<EmptyBasket />}
                title={text(texts.NoProductsAdded)}
                text={text(texts.PacksShowHere)}
              />
            )}
          </ListPlaceholder>
        }
      />
      <ListFooter
        shoppingListId={shoppingListId}
        groups={groups}
        isAdding={isAdding}
        onAdd={() => setIsChoosing(true)}
      />
      <SaveBar
        isNeeded={isAdding || edits.hasEdits}
        saveText={text(savesEntry ? texts.saveProduct : texts.save)}
        canSave={savesEntry ? entry.canSave : edits.canSave}
        onSave={savesEntry ? saveProduct : saveEdits}
        onCancel={refresh}
      />
      <AddProductBottomSheet
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        handleAddManually={() => {
          entry.open();
          setIsChoosing(false);
        }}
        addFromHistory={() => {
          navigate(SHOPPING_LIST_ADD_FROM_HISTORY, { shoppingListId, onGoBack: refresh });
          setIsChoosing(false);
        }}
      />
      <ShoppingListErrorPopup
        // A screen above has its own word for it.
        isVisible={isLost && isFocused}
        close={() => {
          stopEditing();
          dispatch(ShoppingListActions.getAllShoppingLists());
        }}
      />
    </View>
  );
}

/**
 * What anybody ticks off, removes or adds moves the rows after a moment. What is typed here, and an emptied list, show at
 * once.
 */
function useDeferredGroups(latest: ProductGroup[], isAdding: boolean) {
  return useDeferredWhilePressing(latest, (shown) => {
    const products = productsIn(latest);
    const ids = new Set(productsIn(shown).map(({ _id }) => _id));
    const hasNew = products.some(({ _id }) => !ids.has(_id));
    return products.length > 0 && ids.size > 0 && !(hasNew && isAdding);
  });
}

/** It runs on the first open row, once on a phone, and waits until nothing else is in front. */
function useWalkthrough(groups: ProductGroup[], isFree: boolean) {
  const isSeen = useSelect(selectIsShoppingProductTooltipsSeen);
  const firstOpen = groups.find(({ completed }) => !completed)?.data[0]?._id;
  return { isSeen, row: isFree && !isSeen ? firstOpen : undefined };
}

function useProductDeletion(shoppingListId: string) {
  const deletion = useRequest(ShoppingListActions.deleteProduct);
  return (productId: string) => {
    void deletion.send({ shoppingListId, productId }, isListLost);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SHOPPING_LIST_DELETE_ITEM, { type: 'ShoppingList' });
  };
}
